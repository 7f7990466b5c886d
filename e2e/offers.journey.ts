/*
 * Checks how rewards, deals and codes change a cart, and that the price shown there is still the
 * price at checkout and on the confirmation. The member's journey swaps a redeemed reward for a
 * deal whose dish is missing, adds the dish, and carries the total read in the cart through the
 * later steps. The guest's journey enters codes instead and exists for pomelin only.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addDish, fillCart, openMenu, otherSides, sides } from './cart.ts';
import { press, waitForFocus } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';

/** The total on the button, such as "$4.10". */
const totalOn = async (page: Page, button: RegExp) => {
  const name = (await page.getByRole('button', { name: button }).getAttribute('aria-label')) ?? '';
  // A label ending in "$4.10" gives 4.1. A label without a dollar sign gives NaN, which no later
  // price can match.
  return Number(name.split('$')[1]);
};

for (const brand of brands) {
  test(`${brand}: a member replaces a reward by a deal, adds its dish, and pays the displayed price`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand, path: '/?link=diravedovuvoz://signin' });
    await signIn(page);
    await waitForGreeting(page);
    await page.getByTestId(brand === 'pomelin' ? 'menu' : 'Menu').click();
    const [category, side] = sides[brand];
    // The cart gets the other side, not the deal's dish, so that the deal is refused at first.
    await fillCart(page, category, otherSides[brand]);

    await press(page, /^free side, 200 pts/i);
    await page.getByText('Reward Redeemed', { exact: true }).waitFor();
    // The member starts with 1,250 points, and the reward takes 200.
    await page.getByText('You have 1,050 points available.').waitFor();
    await checkPage('cart-reward');

    // the first offer stays until the guest confirms the second one
    const deal = page.getByRole('button', { name: /^free side, (.*, )?expires/i });
    await deal.click();
    await checkPage('cart-replace');
    await press(page, /^yes, /i);
    await page.getByText(/^This (offer|deal) is not eligible with your current order/).waitFor();
    // the prices follow a moment after the notice
    await page.getByText(/You saved/).waitFor({ state: 'hidden' });
    // While the deal is not eligible, the button is disabled and its name ends without a price.
    await page.getByRole('button', { name: /^checkout, total$/i, disabled: true }).waitFor();
    await checkPage('cart-deal-refused');

    await press(page, /^add more items/i);
    await addDish(page, side);
    await press(page, /^cart icon 2 item/);
    // The total may be read only once the saving is displayed, because prices lag behind other
    // changes.
    await page.getByText(/You saved \$2\.50/).waitFor();
    const total = await totalOn(page, /^checkout, total \$/i);
    await checkPage('cart-deal');

    await press(page, /^checkout, total \$/i);
    // the default tip is added
    await page.getByRole('radio', { name: /no tip/i }).click();
    // `toFixed` restores the zero that the number has lost: 4.1 becomes "4.10" again.
    await page.getByRole('button', { name: `place order $${total.toFixed(2)}` }).waitFor();
    await press(page, /^select payment/i);
    await press(page, /^use this payment/i);
    await checkPage('checkout-deal');
    await press(page, /^place order/i);
    await page.getByRole('heading', { name: /your order$/ }).waitFor();
    await page.getByText(/You saved \$2\.50/).waitFor();
    assert.equal(await page.getByTestId('qelPrice/cart-Total-Amount').last().innerText(), `$${total.toFixed(2)}`);
    await checkPage('confirmation-deal');
    // the replaced reward has cost no points
    const earned = Number.parseInt(await page.getByTestId('rewardsCard/earnedpts').innerText(), 10);
    // With 40 points earned, 210 are missing to 1,500. Had the reward still been charged, it would
    // be 410.
    await page.getByText(`You’re only ${1500 - 1250 - earned} pts away`).waitFor();
  });
}

test('pomelin: a guest enters a code, which stays when another one is refused', async (t) => {
  const { page, checkPage } = await openMenu(t, 'pomelin');
  await fillCart(page, ...sides.pomelin);
  const enter = async (code: string) => {
    await field(page, 'Code').fill(code);
    await press(page, /^add to order/i);
  };
  await press(page, /^add code/i);
  await enter('SAVE2');
  await page.getByText(/^Offer applied! You saved \$2\.00, join/).waitFor();
  await checkPage('cart-code');
  await press(page, /^add code/i);
  // The applied code is given up only after this question, and the field for the new one follows
  // it.
  await press(page, /^yes, /i);
  await enter('OLDCODE');
  await page.getByText('This code has expired.').waitFor();
  await checkPage('cart-code-refused');
  await page.getByRole('dialog').getByRole('button', { name: 'close' }).click();
  // The refused code must leave the first saving in place.
  await page.getByText(/You saved \$2\.00/).waitFor();
  await press(page, /^remove: offer/i);
  await page.getByText('Offer code has been removed').waitFor();
  await page.getByText(/You saved/).waitFor({ state: 'hidden' });
  await waitForFocus(page, 'heading', /^1 item/i);
});
