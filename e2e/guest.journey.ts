/*
 * Leads guests without an account from the first screen to a menu, along ways that differ in what
 * the phone knows: a position that is shared, refused, far from everything or known from the
 * start. The last two tests set the clock to a time when the restaurant is closed and order for
 * the next day. Each test opens a phone of its own, and the moment at which a position is set
 * decides which pages the guest gets to see.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fillCart, sides } from './cart.ts';
import { press, waitForAnnouncement, waitForFocus } from './controls.ts';
import { brands, openPhone } from './phone.ts';

/**
 * The search has to find Larkfield Central from here. The type of this constant is also the
 * parameter type of setPosition.
 */
const LARKFIELD = { latitude: 41, longitude: -99 };
/** A thousand miles from any restaurant. */
const AT_SEA = { latitude: 36, longitude: -40 };

/** Gives the phone a position and the permission to use it. */
const setPosition = async (page: Page, position: typeof LARKFIELD) => {
  // The position comes before the permission, so the page is never allowed to ask while there is
  // nothing to tell.
  await page.context().setGeolocation(position);
  await page.context().grantPermissions(['geolocation']);
};

/**
 * The restaurant's name becomes part of a pattern without escaping, so it may hold only plain
 * letters and spaces.
 */
const waitForMenuOf = (page: Page, restaurant: string) =>
  page.getByRole('button', { name: new RegExp(`^pickup at ${restaurant}`, 'i') }).waitFor();

for (const brand of brands) {
  // The three are continue as guest, enable location services and select location. The later press
  // on the pickup button only opens the order info.
  test(`${brand}: three presses lead a new guest to the menu of the nearest restaurant`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand });
    await page.getByRole('button', { name: /continue as guest/i }).waitFor();
    await checkPage('welcome');
    await press(page, /continue as guest/i);
    await page.getByRole('heading', { name: /set a location/i }).waitFor();
    await waitForFocus(page, 'heading', /^select location/i);
    assert.match(await page.title(), /^select location/i);
    await checkPage('search-start');
    // Set only now, since with a position known from the start the guest would not see the page
    // that asks for one.
    await setPosition(page, LARKFIELD);
    await press(page, /enable location services/i);
    await page.getByText('Larkfield Central').waitFor();
    await checkPage('search-nearby');
    await press(page, /^select location$/i);
    await waitForMenuOf(page, 'Larkfield Central');
    await waitForFocus(page, 'heading', /^menu$/i);
    await press(page, /^pickup at/i);
    await waitForFocus(page, 'heading', /^order info/i);
    await checkPage('order-info');
    await page.keyboard.press('Escape');
    // Closing with Escape gives the focus back to the button that opened the order info, so a
    // keyboard user goes on from the same place.
    await waitForFocus(page, 'button', /^pickup at/i);
  });

  // No permission is granted in this test, so the request for the position fails and the page has
  // to offer typing instead.
  test(`${brand}: a guest who does not share their position types a place`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand });
    await press(page, /continue as guest/i);
    await press(page, /enable location services/i);
    await page.getByRole('heading', { name: /share failed/i }).waitFor();
    await checkPage('search-refused');
    await press(page, /enter address manually/i);
    // Types into whatever has the focus. This works only if the page puts the focus in the text
    // field by itself after the press.
    await page.keyboard.type('12 alder street, larkfield');
    await page.getByRole('heading', { name: /share failed/i }).waitFor({ state: 'hidden' });
    // Matches "1 result" as well as "3 results". The count is announced, so a screen reader user
    // learns of the results too.
    await waitForAnnouncement(page, /^\d+ results?$/i);
    await press(page, /^12 Alder Street/);
    await waitForFocus(page, 'heading', /^select location/i);
    await page.getByText('Larkfield Central').waitFor();
    await checkPage('search-place');
    await press(page, /^select location$/i);
    await waitForMenuOf(page, 'Larkfield Central');
  });

  test(`${brand}: without restaurants nearby, without an answer and without a network there is a way on`, async (t) => {
    const { page, gateway, checkPage } = await openPhone(t, { brand });
    // Position and permission are there before the first press, so the search runs at once and
    // comes back empty.
    await setPosition(page, AT_SEA);
    await press(page, /continue as guest/i);
    await page.getByRole('heading', { name: /no locations/i }).waitFor();
    await checkPage('search-none');
    await press(page, /^switch to map view$/i);
    await page.getByRole('region', { name: /^map of/i }).waitFor();
    await checkPage('search-none-map');
    await press(page, /list view$/i);

    await press(page, /enter address manually/i);
    // The failure has to be in place before a result is chosen, because choosing one asks for the
    // restaurants nearby. The press on try again then gets the normal answer.
    gateway.control.answer({ method: 'GET', path: 'location/nearby', status: 500 });
    await page.keyboard.type('larkfield central');
    // the second tap of a double tap does not press the tab that appears under the finger
    await page.getByRole('button', { name: /^Larkfield Central/ }).dblclick();
    await press(page, /try again/i);
    await page.getByText('Larkfield North').waitFor();

    // After the network returns, the list must still be usable: the next press selects a
    // restaurant without a new search.
    await page.context().setOffline(true);
    await page.getByTestId('offline-screen').waitFor();
    await page.context().setOffline(false);
    await press(page, /^select location$/i);
    await waitForMenuOf(page, 'Larkfield Central');
  });
}

// The counterpart to the three presses above: the phone knows its position beforehand and the
// nearest restaurant is open, so neither the search nor the selection is shown.
test('with a known position one press is enough', async (t) => {
  const { page } = await openPhone(t, { brand: 'pomelin' });
  await setPosition(page, LARKFIELD);
  await press(page, /continue as guest/i);
  await waitForMenuOf(page, 'Larkfield Central');
});

test('at night a guest orders for the next day', async (t) => {
  // In UTC the ninth has begun, but at the restaurant it is still the evening before: six hours
  // behind, for example, it is 23:50 on the eighth. The next day is therefore Jan 09, as the
  // button says at the end.
  const { page, checkPage } = await openPhone(t, { brand: 'doviks', now: '2025-01-09T05:50:00.000Z' });
  await setPosition(page, LARKFIELD);
  await press(page, /continue as guest/i);
  await press(page, /^select location$/i);
  await checkPage('closed-tonight');
  await press(page, /order for later/i);
  await page.getByRole('dialog', { name: /order ahead/i }).waitFor();
  await checkPage('times');
  // with the keyboard, the previous hour is one row up
  await page.getByRole('radio', { name: /^0?9:00 AM/ }).click();
  // From 9:00 the key has to land on 8:00, which the name of the pickup button confirms below.
  await page.keyboard.press('ArrowUp');
  await press(page, /^confirm$/i);
  await page
    .getByRole('button', { name: /^pickup at Larkfield Central, Scheduled for Jan 09 at 0?8:00 AM/i })
    .waitFor();
  await checkPage('ordered-ahead');
});

test('on its closing day a restaurant takes orders for the next day', async (t) => {
  // A Monday. The order is for Jan 14, the Tuesday after it.
  const { page, checkPage } = await openPhone(t, { brand: 'doviks', now: '2025-01-13T18:00:00.000Z' });
  await press(page, /continue as guest/i);
  await page.getByRole('textbox').fill('stonebrook hill');
  await press(page, /^Stonebrook Hill/);
  await press(page, /^select location$/i);
  await press(page, /order for later/i);
  await page.getByRole('radio', { name: '11:15 AM' }).click();
  await press(page, /^confirm$/i);
  await page.getByRole('button', { name: /^pickup at Stonebrook Hill, Scheduled for Jan 14 at 11:15 AM/i }).waitFor();
  await fillCart(page, ...sides.doviks);
  await press(page, /^checkout, total/i);
  // The order is not placed; that the button appears shows that the checkout accepts the chosen
  // time.
  await page.getByRole('button', { name: /^place order/i }).waitFor();
  await checkPage('ordered-for-tuesday');
});
