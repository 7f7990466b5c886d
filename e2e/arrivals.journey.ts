import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone } from './phone.ts';

/** The menu without a restaurant. */
const menu = (page: Page) => page.getByRole('button', { name: 'Select Restaurant' });

const MENU = 'diravedovuvoz://menu';

for (const start of [`/?link=${MENU}`, `/?push=${JSON.stringify({ deepLink: MENU })}`]) {
  test(`${start} starts the app at the menu, and a restart doesn’t lead there again`, async (t) => {
    const { page } = await openPhone(t, { brand: 'doviks', path: start });
    await menu(page).waitFor();
    await page.reload();
    await page.getByRole('button', { name: 'Continue as Guest' }).waitFor();
  });
}

test('a link and a pressed notification open a screen; one that comes during maintenance waits', async (t) => {
  const { page, gateway, tell } = await openPhone(t, { brand: 'doviks' });
  await page.getByRole('button', { name: 'Continue as Guest' }).waitFor();
  await tell('link', MENU);
  await menu(page).waitFor();
  await tell('push-open', { deepLink: 'diravedovuvoz://nowhere' });
  await menu(page).waitFor({ state: 'hidden' });

  gateway.control.flags({ maintenanceMode: true });
  await page.getByTestId('maintenance-container').waitFor();
  await tell('link', MENU);
  assert.equal(await menu(page).isVisible(), false);
  gateway.control.flags({ maintenanceMode: false });
  await menu(page).waitFor();
});
