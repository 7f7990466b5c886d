import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone } from './phone.ts';

/** Sends what the phone would tell the app. */
const tell = (page: Page, name: string, detail: unknown) =>
  page.evaluate(([event, data]) => window.dispatchEvent(new CustomEvent(`${event}`, { detail: data })), [name, detail]);

/** The menu of somebody who has no restaurant yet. */
const menu = (page: Page) => page.getByRole('button', { name: 'Select Restaurant' });

const MENU = 'diravedovuvoz://menu';

for (const start of [`/?link=${MENU}`, `/?push=${JSON.stringify({ deepLink: MENU })}`]) {
  test(`${start} starts the app at the menu`, async (t) => {
    const { page } = await openPhone(t, { brand: 'doviks', path: start });
    await menu(page).waitFor();
  });
}

test('a link and a pressed notification change the screen; one that comes during maintenance waits', async (t) => {
  const { page, gateway } = await openPhone(t, { brand: 'doviks' });
  await page.getByRole('button', { name: 'Continue as Guest' }).waitFor();
  await tell(page, 'qv:link', MENU);
  await menu(page).waitFor();
  await tell(page, 'qv:push-open', { deepLink: 'diravedovuvoz://nowhere' });
  await menu(page).waitFor({ state: 'hidden' });

  gateway.control.flags({ maintenanceMode: true });
  await page.getByTestId('maintenance-container').waitFor();
  await tell(page, 'qv:link', MENU);
  assert.equal(await menu(page).isVisible(), false);
  gateway.control.flags({ maintenanceMode: false });
  await menu(page).waitFor();
});
