import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { callAs, openMenu } from './cart.ts';
import { press } from './controls.ts';
import { brands } from './phone.ts';
import { openAfterOrder } from './placedOrder.ts';

/** Not sold at Larkfield Mill. */
const packs = { pomelin: ['pro-131', 'Trio Pack'], doviks: ['pro-222', 'Red Pot Dip'] } as const;

const goHome = (page: Page) => page.getByRole('tab', { name: /^home$/i }).click();
const startOrder = (page: Page) => press(page, /^start order$/i);
const atMenuOf = (page: Page, restaurant: string) =>
  page.getByRole('button', { name: new RegExp(`^pickup at ${restaurant}.*(change|CHANGE)`, 'i') }).waitFor();

for (const brand of brands) {
  test(`${brand}: while an order is under way the next one begins, elsewhere when the restaurant has closed`, async (t) => {
    const phone = await openAfterOrder(t, brand);
    const { page, gateway, shot } = phone;
    await goHome(page);
    await page.getByRole('button', { name: /^current order.*view$/i }).waitFor();
    await startOrder(page);
    const question = page.getByRole('dialog', { name: /^confirm order type$/i });
    await shot('home-question');
    await press(page, /^close$/i);
    await question.waitFor({ state: 'hidden' });
    await startOrder(page);
    await press(page, /^confirm$/i);
    await atMenuOf(page, 'Larkfield Central');

    const [pack, name] = packs[brand];
    await (await callAs(phone, brand)).fill(pack);
    for (const locationId of ['0001', '0002'])
      gateway.control.store({
        locationId: `${brand === 'pomelin' ? 1 : 2}${locationId}`,
        set: { temporarilyClosed: true },
      });
    await page.goto(`${gateway.origin}/?link=diravedovuvoz://menu`);
    await page.getByRole('dialog', { name: /temporarily closed$/i }).waitFor();
    await page.getByText('Larkfield Mill').waitFor();
    await shot('home-closed');
    await press(page, /^pickup here$/i);
    await page.getByText(name).waitFor();
    await shot('home-closed-loss');
    await press(page, /^ok$/i);
    await atMenuOf(page, 'Larkfield Mill');
    await goHome(page);
    await page.getByRole('button', { name: /^current order.*view$/i }).waitFor();
  });

  test(`${brand}: a guest who comes back meets the campaign once, and is in the menu after one press`, async (t) => {
    const { page, gateway, shot } = await openMenu(t, brand, { isCampaignNew: true });
    // the restaurant is kept
    await page.waitForFunction(() => localStorage.getItem('root/cartReducer')?.includes('Larkfield'));
    await page.goto(gateway.origin);
    await page.getByRole('button', { name: /^close$/i }).waitFor();
    await shot('campaign');
    await press(page, /menu$/i);
    await atMenuOf(page, 'Larkfield Central');

    await page.goto(gateway.origin);
    await startOrder(page);
    await atMenuOf(page, 'Larkfield Central');
    await goHome(page);
    await page.waitForTimeout(1500);
    assert.equal(await page.getByRole('button', { name: /^close$/i }).count(), 0);
    await shot('home');
  });
}
