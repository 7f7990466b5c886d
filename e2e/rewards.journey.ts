import assert from 'node:assert/strict';
import { test } from 'node:test';
import { press } from './controls.ts';
import { field, greeted, signIn } from './member.ts';
import { brands, openPhone } from './phone.ts';

const texts = {
  pomelin: {
    tab: 'rewards',
    deals: 'offers',
    atTill: /^redeem in store/i,
    addCode: /^add code/i,
    unlocked: /unlocked/,
  },
  doviks: {
    tab: 'Rewards',
    deals: 'Deals',
    atTill: /^redeem in restaurant/i,
    addCode: /^enter promo/i,
    unlocked: /added/,
  },
};

for (const brand of brands) {
  test(`${brand}: a guest joins for the rewards, takes one at the till, unlocks a deal and looks how far gold is`, async (t) => {
    const words = texts[brand];
    const { page, gateway, shot } = await openPhone(t, { brand });
    const tab = (name: string) => page.getByRole('tab', { name }).last();
    await press(page, /^sign in$/i);
    await signIn(page);
    await greeted(page);
    await page.getByRole('button', { name: /^pickup at Larkfield Central/i }).waitFor();
    await page.getByTestId(words.tab).click();
    await page.waitForTimeout(1500);
    await shot('rewards');
    await press(page, /^free side/i);
    await page.waitForTimeout(600);
    await shot('reward');
    await press(page, words.atTill);
    await page.waitForTimeout(900);
    await shot('reward-code');
    await press(page, /^close/i);
    await tab(words.deals).click();
    await page.waitForTimeout(600);
    await shot('deals');
    await press(page, words.addCode);
    await shot('code');
    await press(page, /^close/i);
    await tab('status').click();
    await page.waitForTimeout(600);
    await shot('status');
  });
}
