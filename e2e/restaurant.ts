import type { Page } from 'playwright-core';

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
