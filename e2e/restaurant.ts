import type { Page } from 'playwright-core';
import { press } from './controls.ts';

/** The position in the middle of the restaurants. */
const LARKFIELD = { latitude: 41, longitude: -99 };

/** Sends the app to the background and opens it again. */
export const reopenApp = async (page: Page) => {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }, state);
  }
};

/** Returns to the app without a restaurant; it then selects the nearest open one, Larkfield Central. */
export const findRestaurant = async (page: Page) => {
  await page.context().setGeolocation(LARKFIELD);
  await page.context().grantPermissions(['geolocation']);
  await reopenApp(page);
};

/** Schedules the order for the next day in the order sheet. */
export const orderForTomorrow = async (page: Page) => {
  await press(page, /^pickup at/i);
  for (const choice of [/^later/i, 'Thursday, January 9', /^0?9:00 AM/i])
    await page.getByRole('radio', { name: choice }).first().click();
  await press(page, /^confirm$/i);
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
};
