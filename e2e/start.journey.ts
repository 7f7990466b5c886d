import assert from 'node:assert/strict';
import { test } from 'node:test';
import { brands, openPhone } from './phone.ts';

const titles = { pomelin: { home: 'home', menu: 'menu' }, doviks: { home: 'Home', menu: 'Menu' } };

for (const brand of brands) {
  test(`${brand}: the app starts, changes tabs, lets maintenance pass, and stops at a forced update`, async (t) => {
    const { page, gateway, shot } = await openPhone(t, { brand });
    const { home, menu } = titles[brand];

    await page.getByRole('heading').waitFor();
    await shot('home');
    await page.getByTestId(menu).click();
    await page.getByRole('heading', { name: menu, exact: true }).waitFor();
    await shot('menu');

    gateway.control.flags({ maintenanceMode: true });
    await page.getByTestId('maintenance-container').waitFor();
    await shot('maintenance');
    gateway.control.flags({ maintenanceMode: false });
    await page.getByTestId(home).waitFor();
    await page.getByRole('heading').waitFor();
    assert.equal(await page.getByTestId('maintenance-container').count(), 0);

    gateway.control.flags({ forceupdate: [{ appVersion: '1.0.0.1', platform: 'ios', updatetype: 'force' }] });
    await page.getByTestId('status-container').waitFor();
    await shot('update');
  });

  test(`${brand}: without a network the app says so, and goes on when it is back`, async (t) => {
    const { page, shot } = await openPhone(t, { brand });
    await page.getByTestId(titles[brand].menu).click();

    await page.context().setOffline(true);
    await page.getByTestId('offline-screen').waitFor();
    await shot('offline');
    await page.context().setOffline(false);
    await page.getByRole('heading', { name: titles[brand].menu, exact: true }).waitFor();
    assert.equal(await page.getByTestId('offline-screen').count(), 0);
  });
}

test('started without a network the app waits for it', async (t) => {
  const { page } = await openPhone(t, { brand: 'doviks' });
  await page.getByTestId('Home').waitFor();
  // a phone has the app's own files
  await page.route('**/*', async (route) =>
    route.request().resourceType() === 'fetch' ? route.continue() : route.fulfill({ response: await route.fetch() }),
  );
  await page.context().setOffline(true);
  await page.reload();
  await page.getByTestId('offline-screen').waitFor();
  assert.equal(await page.getByTestId('Home').count(), 0);
  await page.context().setOffline(false);
  await page.getByTestId('Home').waitFor();
});
