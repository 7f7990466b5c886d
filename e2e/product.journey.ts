/*
 * Covers a product page from opening to ordering, editing and resetting, with prices that must
 * follow the choices. The keyboard journey runs for both brands from the data in `products`; the
 * other one covers doviks dishes that were changed or are sold out.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openMenu } from './cart.ts';
import { choice, press, waitForMessage } from './controls.ts';
import { brands, openPhone } from './phone.ts';
import { findRestaurant } from './restaurant.ts';

/** A product, its choices, its price with them, and a choice for later. */
const products = {
  pomelin: {
    id: 'pro-101',
    choices: ['Large', 'Turmeric', 'Whey protein'],
    price: '$8.19',
    later: 'Small',
    newPrice: '$6.99',
  },
  doviks: {
    id: 'pro-211',
    choices: ['Charred steak', 'Hot', 'Avocado'],
    price: '$13.24',
    later: 'Black beans',
    newPrice: '$11.24',
  },
};

/** The main button with the price. */
const orderButton = (page: Page, price = '$') =>
  page.getByRole('button', { name: new RegExp(`^(add to|update) cart, \\${price}`, 'i') });
/**
 * Matches the radio or checkbox only in the wanted state, so the wait lasts until the page has
 * caught up.
 */
const waitForChoice = (page: Page, name: string, checked: boolean) =>
  choice(page, name)
    .and(page.locator(`[aria-checked=${checked}]`))
    .waitFor();

for (const brand of brands) {
  test(`${brand}: a guest opens a product by a link, chooses, orders and changes it using only the keyboard`, async (t) => {
    const { id, choices, price, later, newPrice } = products[brand];
    const { page, checkPage, checkSheet, sendEvent } = await openPhone(t, {
      brand,
      path: `/?link=diravedovuvoz://pdp/${id}`,
    });
    await page.getByRole('heading', { name: /set a location/i }).waitFor();
    await findRestaurant(page);
    await orderButton(page).waitFor();
    await checkPage('product');
    for (const name of choices) await choice(page, name).press('Space');
    await checkPage('product-chosen');
    // Runs for doviks only. `checkSheet` closes the sheet with Escape and confirms nothing, so the
    // choices and the price below must be unchanged.
    if (brand === 'doviks') await checkSheet(/^reset to/i, 'product-recipe');
    await orderButton(page, price).press('Enter');
    // The product page has to close before the cart is opened by its link.
    await orderButton(page).waitFor({ state: 'hidden' });
    await waitForMessage(page, /^item added/i);

    await sendEvent('link', 'diravedovuvoz://cart');
    await page.getByText(price).first().waitFor();
    await page.getByRole('button', { name: /^edit/i }).first().press('Enter');
    await orderButton(page, price).waitFor();
    // Editing must start from the ordered choices, not from the product's defaults.
    for (const name of choices) await waitForChoice(page, name, true);
    // Replaces the first choice and lowers the price: Small instead of Large takes $8.19 to $6.99.
    await choice(page, later).press('Space');
    await checkPage('product-edited');
    await orderButton(page, newPrice).press('Enter');
    await page.getByText('Item updated!').waitFor();
    await page.getByText(newPrice).first().waitFor();
  });
}

test('doviks: a changed dish can be reset to its recipe, and a sold-out one leads to the menu', async (t) => {
  const { page, checkPage, checkSheet } = await openMenu(t, 'doviks');
  await press(page, 'Zidozava Rivo category');
  await checkPage('favourites');
  await press(page, /^Smoke Road Bowl, /);
  // This makes the dish differ from its recipe, so that there is something to reset.
  await choice(page, 'Avocado').click();
  await checkSheet(/^nutritional info/i, 'product-nutrition');
  await press(page, /^reset to original/i);
  await checkPage('product-reset');
  await press(page, /^yes, reset/i);
  await waitForChoice(page, 'Avocado', false);

  // The first press leaves the dish and the second its category, which brings back the list of
  // categories.
  for (const _ of ['dish', 'category']) await press(page, /^back$/i);
  await press(page, 'Bowls category');
  await press(page, /^Garden Row Bowl, /);
  await page.getByText('This item is unavailable.').waitFor();
  await checkPage('product-sold-out');
  await press(page, /^explore menu/i);
  // The button leads back to the category of the sold-out dish.
  await page.getByRole('heading', { name: 'Bowls' }).waitFor();
});
