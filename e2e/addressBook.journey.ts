/*
 * Checks the addresses and vehicles that members keep in their account, and how an order uses
 * them. The address test runs for each brand and ends with a delivery to the address it added. The
 * vehicle test is for doviks alone: a guest types in a car at the checkout, then signs in and
 * picks a saved one for the same cart. Both tests rely on the order of their steps, as later
 * screens show what earlier ones saved.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fillCart, openMenu, sides } from './cart.ts';
import { closeToast, press, waitForMessage } from './controls.ts';
import { field, signIn } from './member.ts';
import { brands } from './phone.ts';

/** Signs in from the menu and opens a page of the account. */
const openAccount = async (page: Page, part: RegExp) => {
  await press(page, /^account menu$/i);
  await press(page, /^sign in$/i);
  await signIn(page);
  await press(page, /^your account/i);
  await press(page, part);
};

/**
 * Presses exactly three times, so it fits only where the menu is three steps back. A screen added
 * to or taken from such a path changes the number.
 */
const backToMenu = async (page: Page) => {
  for (let left = 3; left > 0; left -= 1) await press(page, /^(back|close)$/i);
};

for (const brand of brands) {
  test(`${brand}: a member saves addresses and has an order delivered to one of them`, async (t) => {
    const { page, checkPage, gateway } = await openMenu(t, brand);
    await openAccount(page, /^addresses/i);

    // a new address is saved although the answer is lost
    await press(page, /^add new address/i);
    // Saving the empty form must ask for an address and leave the form open, since the next press
    // is on its address field.
    await press(page, /^save$/i);
    await waitForMessage(page, /enter an address to continue/i);
    await press(page, /^enter address/i);
    // the phone's position comes first
    await page.getByText('12 Alder Street, Larkfield, NE 68001').waitFor();
    await press(page, /^re-enter/i);
    await checkPage('addresses-search');
    await page.getByRole('textbox', { name: /street/i }).fill('main street');
    await press(page, /^12 Main Street/);
    await page.getByRole('textbox', { name: /^apt/i }).fill('4B');
    await checkPage('addresses-question');
    await press(page, /^use address/i);
    await page.getByRole('textbox', { name: /^location name/i }).fill('Mum');
    await page.getByRole('checkbox', { name: /^set as default/i }).click();
    await checkPage('addresses-form');
    const serverError = { status: 500, json: { code: '500', message: 'Internal error' } };
    // Lets the POST reach the server first and only then replaces its answer with the 500, so the
    // address is stored while the app is told of a failure. Other methods pass unchanged, which
    // lets the app load the list and find the new address.
    await page.route(/user\/address$/, (route) =>
      route.request().method() === 'POST' ? route.fetch().then(() => route.fulfill(serverError)) : route.continue(),
    );
    await press(page, /^save$/i);
    await waitForMessage(page, /^address added/i);
    await closeToast(page);
    // Shows both the typed name and the ticked default. The delivery at the end of the test
    // depends on the latter.
    await page.getByText('Mum • Default').waitFor();
    await checkPage('addresses');

    // a changed address asks before its form closes
    await press(page, /^edit, home/i);
    await field(page, 'Apt/Unit/Suite, Company Name, etc.').fill('Floor 2');
    await press(page, /^back$/i);
    await page.getByText(/^save your changes/i).waitFor();
    await checkPage('addresses-leaving');
    await press(page, /^yes$/i);
    await waitForMessage(page, /^address edited/i);
    await page.getByText('12 Alder Street, Floor 2').waitFor();

    // a failed removal says so, and the next one succeeds
    await press(page, /^edit, work/i);
    // With `times: 1` only the first removal fails, so the same presses can succeed right
    // afterwards.
    gateway.control.answer({ method: 'DELETE', path: 'user/address', status: 500, times: 1 });
    await press(page, /^remove this address/i);
    await checkPage('addresses-removal');
    await press(page, /^yes/i);
    await waitForMessage(page, /^something went wrong/i);
    await press(page, /^remove this address/i);
    await press(page, /^yes/i);
    await waitForMessage(page, /^address removed/i);
    await page.getByText(/^work/i).waitFor({ state: 'hidden' });
    await closeToast(page);

    await backToMenu(page);
    await press(page, /^pickup at/i);
    await page.getByRole('radio', { name: /^delivery/i }).click();
    // Nobody picks an address here: the one saved as default above must be filled in by itself.
    await page.getByText('12 Main Street').waitFor();
    await checkPage('addresses-setup');
    await press(page, /^confirm$/i);
    await page.getByRole('button', { name: /4B 12 Main Street/i }).waitFor();
  });
}

test('doviks: the restaurant gets the car of a curbside order, from a guest or a member', async (t) => {
  const { page, checkPage, gateway } = await openMenu(t, 'doviks');
  await fillCart(page, ...sides.doviks);
  await press(page, /^checkout, total/i);
  await page.getByRole('radio', { name: 'curbside' }).click();
  await checkPage('car-none');
  await press(page, /^vehicle information/i);
  await page.getByRole('button', { name: /^add vehicle$/i }).waitFor();
  await checkPage('car-page');
  await press(page, /^add vehicle$/i);
  // Pressed while the fields are still empty, to see how the form reports what is missing.
  await press(page, /^add vehicle info$/i);
  await checkPage('car-missing');
  for (const [name, text] of Object.entries({ Make: 'Brisk', Model: 'Comet', Color: 'Red' }))
    await field(page, name).fill(text);
  await press(page, /^add vehicle info$/i);
  await page.getByText('Brisk, Comet, Red').waitFor();
  await checkPage('car-typed');
  // The car must survive the failed request, since the second press on "submit" follows without
  // typing it again.
  gateway.control.answer({ method: 'PUT', path: 'order/vehicle', status: 500, times: 1 });
  await press(page, /^submit$/i);
  await waitForMessage(page, /^something went wrong/i);
  await press(page, /^submit$/i);
  await page.getByRole('button', { name: /^vehicle information Brisk, Comet, Red/i }).waitFor();
  await checkPage('car-known');
  await backToMenu(page);

  await openAccount(page, /^vehicles/i);
  await press(page, /^edit, wagon/i);
  await field(page, 'Color').fill('Blue');
  await press(page, /^save$/i);
  await page.getByText('Wagon, Hollis, Blue').waitFor();
  await checkPage('cars');
  // The cart filled as a guest is still needed: the member goes on to the checkout with it and
  // adds nothing.
  await backToMenu(page);
  await press(page, /^cart icon/i);
  await press(page, /^checkout, total/i);
  await press(page, /^vehicle information/i);
  // The guest's car is still the chosen one after the sign-in, and pressing it opens the choice of
  // saved vehicles.
  await press(page, /^Brisk, Comet, Red/);
  await page.getByRole('radio', { name: 'Wagon, Hollis, Blue' }).click();
  await checkPage('car-choice');
  await press(page, /^select vehicle$/i);
  await press(page, /^submit$/i);
  // The checkout says "Hollis, Wagon, Blue" where the account and the choice say "Wagon, Hollis,
  // Blue", so the two texts cannot be swapped. Blue is the color changed in the account a moment
  // ago.
  await page.getByRole('button', { name: /^vehicle information Hollis, Wagon, Blue/i }).waitFor();
});
