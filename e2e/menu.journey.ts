/*
 * Drives a phone-sized page through the menu: a guest chooses a restaurant, browses categories,
 * adds and searches dishes, recovers from failed answers and closes sheets. Journeys that need a
 * working menu start from `openMenu`, which leaves the page at the category list. The one about a
 * failed load calls `openPhone` itself, because its error must be prepared before a restaurant is
 * chosen. Steps wait for what the page shows next, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addDish, sides } from './cart.ts';
import { press, waitForAnnouncement } from './controls.ts';
import { type Brand, brands, openPhone } from './phone.ts';
import { findRestaurant } from './restaurant.ts';

const MENU = '/?link=diravedovuvoz://menu';

/**
 * The link opens the menu before a restaurant is known, and that state is gone after
 * `findRestaurant`, so its page check comes first. The wait for Bowls, a category in both brands,
 * shows that the categories have arrived.
 */
const openMenu = async (t: Parameters<typeof openPhone>[0], brand: Brand) => {
  const phone = await openPhone(t, { brand, path: MENU });
  const { page } = phone;
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await phone.checkPage('menu-without-restaurant');
  await findRestaurant(page);
  await page.getByRole('button', { name: 'Bowls category' }).waitFor();
  return phone;
};

const bowls = {
  pomelin: { dish: 'Copper Field Bowl', choice: 'Mango blend' },
  doviks: { dish: 'Smoke Road Bowl', choice: 'Charred steak' },
};

const openCategory = (page: Page, name: string) => page.getByRole('button', { name: `${name} category` }).click();
/**
 * A name must start with the product and a comma, then hold a price and calories, so a heading or
 * button named just "Amber Tide" doesn't count. The product name goes into the pattern unescaped.
 */
const product = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}, .*\\$.* cal`) });
const cartButton = (page: Page, items: number) =>
  page.getByRole('button', { name: `cart icon ${items} item available` });

for (const brand of brands) {
  test(`${brand}: opening the cart does not lose an unfinished dish`, async (t) => {
    const { page, checkPage } = await openMenu(t, brand);
    const [category, side] = sides[brand];
    await checkPage('menu');
    await openCategory(page, category);
    await addDish(page, side);
    await cartButton(page, 1).waitFor();
    await checkPage('menu-added');

    await page.getByRole('button', { name: 'back' }).click();
    await openCategory(page, 'Bowls');
    await checkPage('menu-category');
    const { dish, choice } = bowls[brand];
    await press(page, new RegExp(`^${dish}, `));
    // The locator looks the radio up anew at each use, so it also finds it after the cart has
    // covered the dish and closed again.
    const choiceButton = page.getByRole('radio', { name: new RegExp(`^${choice}`) });
    await choiceButton.click();
    // The count is still 1, because the chosen bowl has not been added to the cart.
    await cartButton(page, 1).click();
    await page.getByRole('group', { name: side }).waitFor();
    await page
      .getByRole('button', { name: /^(close|back)/i })
      .last()
      .click();
    // `isChecked` waits for the radio to exist but not for it to become checked, so a dish that
    // returns without its choice fails here.
    assert.equal(await choiceButton.isChecked(), true);
  });
}

for (const brand of brands) {
  test(`${brand}: the menu leads to its promoted deals, and a guest who wants lists to the sign-up`, async (t) => {
    const { page, checkPage } = await openMenu(t, brand);
    for (const name of [/^recent/i, /^fav/i]) {
      await page.getByRole('tab', { name }).click();
      await page
        .getByRole('button', { name: /^sign up/i })
        .last()
        .waitFor();
      // `slice(1)` drops the caret of the pattern: /^recent/i gives "menu-guest-recent".
      await checkPage(`menu-guest-${name.source.slice(1)}`);
    }
    await press(page, /^sign up/i);
    await page.getByRole('textbox', { name: 'Email' }).waitFor();
    await press(page, /^(back|close)$/i);
    await page.getByRole('tab', { name: /^menu/i }).first().click();
    await page
      .getByTestId(brand === 'doviks' ? 'qelmenupromotion/useDeal' : 'qelsinglecardmodulewrapper/buttonText')
      .click();
    await page.getByRole('heading', { name: /^welcome to .* rewards/i }).waitFor();
    await checkPage('menu-to-deals');
  });
}

test('a smoothie can be found in its tab and by its name, using only the keyboard', async (t) => {
  const { page, gateway, checkPage } = await openMenu(t, 'pomelin');
  await openCategory(page, 'Smoothies');
  await product(page, 'Amber Tide').waitFor();
  await page.getByRole('tab', { name: 'Green' }).press('Enter');
  await product(page, 'Lantern Green').waitFor();
  // Seeing Lantern Green alone would not prove that the tab filters; Amber Tide must also
  // disappear.
  await product(page, 'Amber Tide').waitFor({ state: 'hidden' });

  const field = page.getByRole('textbox', { name: 'Search Menu' }).last();
  await field.fill('no such dish');
  await page.getByRole('heading', { name: 'no results found' }).waitFor();
  // Prepared only after the first search has shown its result, so that the error meets the search
  // for "amber" and not the earlier one.
  gateway.control.answer({ method: 'GET', path: 'typeahead', status: 500 });
  await field.fill('amber');
  await page.getByRole('button', { name: 'try again' }).press('Enter');
  const result = page.getByRole('button', { name: 'Amber Tide' });
  await result.waitFor();
  await waitForAnnouncement(page, /^1 result for "amber"/);
  await checkPage('menu-search');
  await result.press('Enter');
  await page.getByRole('heading', { name: 'Amber Tide' }).waitFor();
  // The medium size must be chosen already. An arrow key in a radio group moves both focus and
  // choice, so the next wait wants one radio that has both.
  await page.getByRole('radio', { name: /^medium/i, checked: true }).press('ArrowRight');
  await page
    .getByRole('radio', { name: /^large/i, checked: true })
    .and(page.locator(':focus'))
    .waitFor();
});

test('a menu that fails to load can be loaded again', async (t) => {
  const { page, gateway, checkPage } = await openPhone(t, { brand: 'doviks', path: MENU });
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  // Must come before `findRestaurant`, since choosing a restaurant makes the app load the
  // categories.
  gateway.control.answer({ method: 'GET', path: '/categories', status: 500 });
  await findRestaurant(page);
  await page.getByRole('button', { name: /try again/i }).click();
  await page.getByRole('button', { name: 'Tacos category' }).waitFor();
  await checkPage('menu-again');
  // Affects only requests made from here on. `openPhone` removes all routes when the test ends.
  await page.route('**/img/**', (route) => route.abort());
  await openCategory(page, 'Bowls');
  await page.getByText('Image Not Available').first().waitFor();
  await checkPage('menu-without-pictures');
});

test('a sheet closes with a press beside it, with Escape, and by dragging it down', async (t) => {
  const { page } = await openMenu(t, 'doviks');
  const sheet = page.getByRole('dialog');
  // Playwright's touchscreen can only tap, so the drag is sent as raw touch events through
  // Chromium's own protocol.
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  const dragDown = async () => {
    await touch('touchStart', { x: 180, y: 100 });
    // Twenty moves of 30 points, from 130 to 700, so the finger ends 600 points below its start at
    // 100.
    for (let y = 130; y <= 700; y += 30) await touch('touchMove', { x: 180, y });
    await touch('touchEnd');
  };
  // The click at y 10 lands above the sheet. Each round opens the sheet again, so it must be
  // hidden before the next one starts.
  for (const closeSheet of [() => page.mouse.click(180, 10), () => page.keyboard.press('Escape'), dragDown]) {
    await press(page, /^pickup at/i);
    await sheet.waitFor();
    await closeSheet();
    await sheet.waitFor({ state: 'hidden' });
  }
});
