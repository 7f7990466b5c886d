/*
 * Checks that links and pressed notifications lead to the right screen, both when they start the
 * app and when they reach it running. The start tests pass them in the address of the page, the
 * last test sends them as events.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone } from './phone.ts';

/**
 * No restaurant is chosen in these tests, so this button tells that the menu is open.
 */
const menuWithoutRestaurant = (page: Page) => page.getByRole('button', { name: 'Select Restaurant' });

const MENU = 'diravedovuvoz://menu';

for (const start of [`/?link=${MENU}`, `/?push=${JSON.stringify({ deepLink: MENU })}`]) {
  test(`${start} starts the app at the menu, and a restart doesn’t lead there again`, async (t) => {
    const { page } = await openPhone(t, { brand: 'doviks', path: start });
    await menuWithoutRestaurant(page).waitFor();
    await page.reload();
    await page.getByRole('button', { name: 'Continue as Guest' }).waitFor();
  });
}

test('a link and a pressed notification open a screen; one that comes during maintenance waits', async (t) => {
  const { page, gateway, sendEvent } = await openPhone(t, { brand: 'doviks' });
  await page.getByRole('button', { name: 'Continue as Guest' }).waitFor();
  await sendEvent('link', MENU);
  await menuWithoutRestaurant(page).waitFor();
  await sendEvent('push-open', { deepLink: 'diravedovuvoz://nowhere' });
  await menuWithoutRestaurant(page).waitFor({ state: 'hidden' });

  gateway.control.flags({ maintenanceMode: true });
  await page.getByTestId('maintenance-container').waitFor();
  await sendEvent('link', MENU);
  // `isVisible` answers at once instead of waiting. The same link must open the menu after
  // maintenance without being sent again.
  assert.equal(await menuWithoutRestaurant(page).isVisible(), false);
  gateway.control.flags({ maintenanceMode: false });
  await menuWithoutRestaurant(page).waitFor();
});
