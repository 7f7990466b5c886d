/*
 * Journeys for a pack of three tacos that are made one after the other. The first test builds the
 * tacos differently, tries to leave halfway, and edits the pack in the cart; the second makes all
 * three the same, then meets a refusal and a lost answer while adding them. The helpers wait for
 * the selected tab and for checked choices, because moving to another taco replaces the choices on
 * the page. Prices and the cart icon show that the pack was counted correctly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openMenu } from './cart.ts';
import { press } from './controls.ts';

/** On the front page. */
const choice = (page: Page, name: string) =>
  page
    .getByLabel(new RegExp(`^${name}\\b`))
    .filter({ visible: true })
    .first();

/**
 * Ends when the tab of the first taco is there, so callers can choose at once.
 */
const openPack = async (page: Page) => {
  await press(page, /^Ember Trio, /);
  await page.getByRole('tab', { name: 'Taco 1' }).waitFor();
};
/**
 * The first visible element with each name must itself be checked; a checked one further down does
 * not count.
 */
const waitForChoices = (page: Page, ...names: string[]) =>
  Promise.all(names.map((name) => choice(page, name).and(page.locator('[aria-checked="true"]')).first().waitFor()));
const waitForTaco = (page: Page, taco: number) =>
  page.getByRole('tab', { name: `Taco ${taco}`, selected: true }).waitFor();
const line = (page: Page) => page.getByRole('group', { name: 'Ember Trio' });

test('a guest makes three tacos, one of them like another, and changes them in the cart', async (t) => {
  const { page, checkPage, sendEvent } = await openMenu(t, 'doviks');
  await press(page, 'Tacos category');
  await openPack(page);
  await checkPage('taco-1');
  // Taco 1 gets steak so that a copy of it can later be told from a new taco, which starts with
  // pork.
  await choice(page, 'Charred steak').click();
  await press(page, /^add second protein/i);
  await page
    .getByRole('group', { name: /^add second protein/i })
    .and(page.locator(':focus'))
    .waitFor();
  // A second protein was asked for but not chosen, so the app has to stay on this taco and say
  // what is missing.
  await press(page, /^next taco/i);
  await page.getByRole('alert').getByText('Please choose an option').waitFor();
  await checkPage('taco-missing');
  await page
    .getByRole('radiogroup', { name: 'Second protein' })
    .getByLabel(/^Black beans/)
    .click();

  await press(page, /^next taco/i);
  await page.getByRole('heading', { name: /taco #2/i }).waitFor();
  await checkPage('taco-question');
  // Closing the question decides nothing: taco 1 stays selected and the tab of taco 2 stays
  // locked.
  await press(page, 'close');
  await waitForTaco(page, 1);
  assert.equal(await page.getByRole('tab', { name: 'Taco 2' }).isDisabled(), true);
  await press(page, /^next taco/i);
  await press(page, /^build from scratch/i);
  await waitForTaco(page, 2);
  await waitForChoices(page, 'Ember pork');
  await choice(page, 'Avocado').click();
  await checkPage('taco-2');

  // opening the cart loses nothing
  await press(page, /^cart$/);
  // Leaving from the cart has to ask first, since the pack is unfinished; the cancel returns to
  // taco 2.
  await press(page, /^order now/i);
  await page.getByRole('heading', { name: /want to go back/i }).waitFor();
  await checkPage('taco-leaving');
  await press(page, /^no, cancel/i);
  await waitForTaco(page, 2);
  // a message that leads to another tab loses nothing either
  await sendEvent('link', 'diravedovuvoz://home');
  await press(page, /^no, cancel/i);
  await waitForTaco(page, 2);

  await press(page, /^next taco/i);
  await checkPage('taco-question-next');
  await press(page, /^duplicate taco #1/i);
  await waitForTaco(page, 3);
  // Steak comes from taco 1. A copy of taco 2 would show pork.
  await waitForChoices(page, 'Charred steak');
  await checkPage('taco-3');
  await press(page, /^add to cart, \$17.75/i);
  await press(page, /^cart icon 1 item/);
  await line(page).getByText('$17.75').waitFor();
  await checkPage('taco-cart');

  // The price of one pack times its quantity: 2 x 17.75 = 35.50 and 3 x 17.75 = 53.25.
  for (const total of ['$35.50', '$53.25']) {
    await press(page, /^plus Ember Trio/i);
    await line(page).getByText(total).waitFor();
  }
  await press(page, /^edit.* Ember Trio/i);
  await waitForTaco(page, 3);
  await page.getByRole('tab', { name: 'Taco 2' }).click();
  await waitForChoices(page, 'Avocado');
  // Avocado is already chosen on taco 2, so this click takes it off. One pack falls from $17.75 to
  // $16.50, and the line with three packs to 3 x 16.50 = 49.50.
  await choice(page, 'Avocado').click();
  await press(page, /^update cart, \$16.50/i);
  await page.getByText('Item updated!').waitFor();
  await line(page).getByText('$49.50').waitFor();
});

test('three identical tacos are reviewed, changed together and added once', async (t) => {
  const { page, gateway, checkPage } = await openMenu(t, 'doviks');
  await press(page, 'Tacos category');
  await openPack(page);
  await choice(page, 'Charred steak').click();
  await press(page, /^next taco/i);
  await press(page, /^make all tacos the same/i);
  await page.getByRole('heading', { name: /^review/i }).waitFor();
  await checkPage('taco-review');
  // Choices made in the review belong to all three tacos, so taco 2 must show them too once the
  // tabs are back.
  await choice(page, 'Hot').click();
  await choice(page, 'Avocado').click();
  await press(page, /^edit tacos/i);
  await waitForTaco(page, 3);
  await page.getByRole('tab', { name: 'Taco 2' }).click();
  await waitForChoices(page, 'Hot', 'Avocado');
  await checkPage('taco-same');
  await press(page, /^nutritional info/i);
  // The dialog opens on the taco that was being edited, not on the first.
  await page.getByRole('dialog').getByRole('tab', { name: 'Taco 2', selected: true }).waitFor();
  await checkPage('taco-nutrition');
  await press(page, 'close');
  await press(page, /^back$/);
  // Gives up this pack, so the next one starts without its choices.
  await press(page, /^yes, go back/i);

  // a retry after a lost answer adds the pack once
  await openPack(page);
  await press(page, /^next taco/i);
  await press(page, /^make all tacos the same/i);
  await page.getByRole('heading', { name: /^review/i }).waitFor();
  await choice(page, 'Avocado').click();
  const refusal = { code: '400.20', errors: [{ message: 'The grill is off.' }] };
  gateway.control.answer({ method: 'POST', path: '/product', body: refusal });
  await press(page, /^add to cart, \$13.25/i);
  await page.getByRole('alert').getByText('The grill is off.').waitFor();
  // After the refusal the app leaves the review and shows the last taco, where the same button can
  // be pressed again.
  await waitForTaco(page, 3);
  await checkPage('taco-refused');
  // The request reaches the server, but the page gets a 500 in place of the answer. It happens
  // once, so a further attempt passes through.
  await page.route(
    /\/product$/,
    async (route) => {
      await route.fetch();
      await route.fulfill({ status: 500, json: {} });
    },
    { times: 1 },
  );
  // No second press follows: the app has to recover by itself, and the cart must hold one pack at
  // $13.25, not two.
  await press(page, /^add to cart, \$13.25/i);
  await press(page, /^cart icon 1 item/);
  await line(page).getByText('$13.25').waitFor();
});
