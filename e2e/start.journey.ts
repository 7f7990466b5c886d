/*
 * Journeys for what a user meets when the app starts, and for what can block it: maintenance, a
 * required update and a missing network. Each test opens its own phone and moves on only when an
 * awaited element appears, so the waits set the pace. The first test changes flags through
 * gateway.control while the page stays open; the other two switch the whole browser context
 * offline and online. The absence checks with count() do not wait, so each follows a wait for the
 * screen that takes over.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { press, waitForFocus } from './controls.ts';
import { brands, openPhone } from './phone.ts';

/**
 * Test ids match by exact case, so the brands cannot share one spelling.
 */
const tabs = { pomelin: { home: 'home', menu: 'menu' }, doviks: { home: 'Home', menu: 'Menu' } };
const welcome = (page: Page) => page.getByRole('button', { name: /continue as guest/i });

for (const brand of brands) {
  test(`${brand}: the app shows its tabs, waits during maintenance, and stops for a required update`, async (t) => {
    const { page, gateway, checkPage } = await openPhone(t, { brand, path: '/?link=diravedovuvoz://menu' });
    const { home, menu } = tabs[brand];
    const locationHeading = page.getByRole('heading', { name: /set a location/i });
    await locationHeading.waitFor();
    await page.getByTestId(home).click();
    // The link leads to the menu, which asks for a location first; the home tab must take that
    // question away, and opening the menu tab below brings it back.
    await locationHeading.waitFor({ state: 'hidden' });
    await page.getByRole('button', { name: /^start order$/i }).waitFor();
    await waitForFocus(page, 'heading', /^home$/i);
    await checkPage('home');
    await press(page, /order together/i);
    await page.getByRole('button', { name: /^sign in/i }).waitFor();
    await checkPage('group-welcome');
    await press(page, /^back$|^close$/i);
    await press(page, /^account menu$/i);
    await waitForFocus(page, 'heading', /^account menu$/i);
    await checkPage('account-menu-guest');
    await press(page, /^developer menu$/i);
    await checkPage('developer-menu');
    for (const tool of ['environment', 'network']) {
      await press(page, new RegExp(tool, 'i'));
      await page.getByRole('heading', { name: new RegExp(tool, 'i') }).waitFor();
      await checkPage(tool);
      await press(page, /^back$/i);
    }
    // Two steps back are needed: the first leaves the developer menu, the second the account menu.
    await press(page, /^back$/i);
    await press(page, /^back$|^close$/i);
    await waitForFocus(page, 'heading', /^home$/i);
    await page.getByTestId(menu).click();
    await locationHeading.waitFor();
    await waitForFocus(page, 'heading', /^menu$/i);

    gateway.control.flags({ maintenanceMode: true });
    await page.getByTestId('maintenance-container').waitFor();
    await checkPage('maintenance');
    gateway.control.flags({ maintenanceMode: false });
    // After maintenance the app begins again at the welcome screen, not at the menu where it was
    // interrupted.
    await welcome(page).waitFor();
    assert.equal(await page.getByTestId('maintenance-container').count(), 0);

    // The required update comes last because nothing after it could use the app.
    gateway.control.flags({ forceupdate: [{ appVersion: '1.0.0.1', platform: 'ios', updatetype: 'force' }] });
    await page.getByTestId('qelupdate/update-app').waitFor();
    await checkPage('update');
  });

  test(`${brand}: the app says that there is no network, and continues when it is back`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand });
    await welcome(page).waitFor();
    await page.context().setOffline(true);
    await page.getByTestId('offline-screen').waitFor();
    await checkPage('offline');
    await page.context().setOffline(false);
    await welcome(page).waitFor();
    assert.equal(await page.getByTestId('offline-screen').count(), 0);
  });
}

test('an app that starts without a network waits for it', async (t) => {
  const { page } = await openPhone(t, { brand: 'doviks' });
  await welcome(page).waitFor();
  // on a phone the app's own files are always there
  await page.route('**/*', async (route) =>
    route.request().resourceType() === 'fetch' ? route.continue() : route.fulfill({ response: await route.fetch() }),
  );
  // With the route in place only requests of type fetch meet the dead network. Documents and
  // scripts are fetched by Playwright outside the page and handed over, so the reload can still
  // start the app.
  await page.context().setOffline(true);
  await page.reload();
  await page.getByTestId('offline-screen').waitFor();
  assert.equal(await welcome(page).count(), 0);
  await page.context().setOffline(false);
  await welcome(page).waitFor();
});
