import type { Page } from 'playwright-core';
import { press } from './controls.ts';

/** In the middle of the restaurants. */
const LARKFIELD = { latitude: 41, longitude: -99 };

/** Puts the app away and takes it up again. */
export const comeBack = async (page: Page) => {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }, state);
  }
};

/** Somebody without a restaurant comes back to the app, which then selects the nearest open one: Larkfield Central. */
export const findRestaurant = async (page: Page) => {
  await page.context().setGeolocation(LARKFIELD);
  await page.context().grantPermissions(['geolocation']);
  await comeBack(page);
};

/** Orders for the day after the tests' own, from the sheet that the order-setup bar opens. */
export const orderForTomorrow = async (page: Page) => {
  await press(page, /^pickup at/i);
  for (const choice of [/^later/i, 'Thursday, January 9', /^0?9:00 AM/i])
    await page.getByRole('radio', { name: choice }).first().click();
  await press(page, /^confirm$/i);
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
};
