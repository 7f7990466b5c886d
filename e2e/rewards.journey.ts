/*
 * Plays a guest's way through the rewards for both brands, then a short visit by a member while
 * the programme is paused. The first journey is one long chain in which the steps build on earlier
 * ones: signing in gives the balance of 1250, the balance opens a reward, and the reward gives a
 * code that must match its QR picture. The test steers the app from outside through prepared
 * gateway answers, flags, a fixed clock and deep links. Locators prove what the member sees, and
 * the gateway's request log proves how often something was sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openMenu } from './cart.ts';
import { closeSheet, press } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';
import { scanQrCode } from './qrCode.ts';
import { reopenApp } from './restaurant.ts';

/**
 * The tab and home values are used as test ids, where capitals count, so 'rewards' does not find
 * the tab of the other brand.
 */
const texts = {
  pomelin: { tab: 'rewards', addCode: /^add code/i, code: 'Code', home: 'home' },
  doviks: { tab: 'Rewards', addCode: /^enter promo/i, code: 'Promo Code', home: 'Home' },
};

for (const brand of brands) {
  test(`${brand}: a guest signs up for the rewards, uses one at the till, unlocks a deal and sees their status`, async (t) => {
    const brandTexts = texts[brand];
    const { page, gateway, checkPage, checkSheet, sendEvent } = await openMenu(t, brand);
    const tab = (name: string | RegExp) => page.getByRole('tab', { name });
    // Reads the log anew at the call, so it must run after the interface has shown the result of
    // the last press.
    const countUnlocks = () => gateway.control.requests().filter(({ path }) => path.endsWith('rewards/unlock')).length;

    await page.getByTestId(brandTexts.tab).click();
    await page.getByRole('heading', { name: /^welcome to/i }).waitFor();
    await checkPage('rewards-guest');
    await press(page, /^sign up now/i);
    await page.getByRole('link', { name: /sign in$/i }).click();
    await signIn(page);
    await waitForGreeting(page);
    // The balance may be text or an image with that name. waitFor is strict, so just one of the
    // two may match.
    await page
      .getByText('1250')
      .or(page.getByRole('img', { name: '1250' }))
      .waitFor();
    await page.getByRole('button', { name: /^a whole meal/i, disabled: true }).waitFor();
    await checkPage('rewards');
    if (brand === 'doviks') await checkSheet(/^refer a friend/i, 'rewards-friend');
    if (brand === 'doviks') {
      await press(page, /^refer a friend$/i);
      await press(page, /^copy/i);
      await page.getByText(/copied/i).waitFor();
      await checkPage('refer-friend');
      await press(page, /^close/i);
    }

    // Prepared before the reward is opened, so that a request from there on can meet the error;
    // the steps to the cashier's code have to work all the same.
    gateway.control.answer({ method: 'POST', path: 'rewards/redeemable', status: 500 });
    await press(page, /^free side/i);
    await checkPage('reward');
    await press(page, /^redeem in (store|restaurant)/i);
    await page.getByText(/see your cashier/i).waitFor();
    await press(page, /^view details/i);
    await press(page, /^redeem in (store|restaurant)/i);
    // A locator is resolved at each use, so this one finds the first ten-digit code here and its
    // replacement after the app is reopened.
    const code = page.getByText(/^\d{10}$/);
    const firstCode = await code.innerText();
    assert.equal(await scanQrCode(page.getByTestId(/qr-code$/)), firstCode);
    await checkPage('reward-code');
    // the phone was in the background, and the code has expired
    await page.clock.setFixedTime('2025-01-08T18:10:00.000Z');
    await reopenApp(page);
    // Finds nothing while the old digits are shown, so the wait ends only when a different
    // ten-digit code appears.
    await code.filter({ hasNotText: firstCode }).waitFor();
    await closeSheet(page);

    await sendEvent('link', 'diravedovuvoz://deal');
    await page.getByRole('button', { name: /^\$2 off, expires/i }).waitFor();
    // the header no longer shows the previous page's points
    await page.getByText(/^1,250 pts$/i).waitFor({ state: 'hidden' });
    await checkPage('deals');
    await press(page, brandTexts.addCode);
    await field(page, brandTexts.code).fill('WRONG');
    await press(page, /^add$/i);
    await page.getByText(/valid code|correct promo code/i).waitFor();
    await checkPage('deal-code');
    await field(page, brandTexts.code).fill('UNLOCK 1');
    // The second click comes at once and must not send the code a second time.
    await page.getByRole('button', { name: /^add$/i }).dblclick();
    await page
      .getByRole('alert')
      .filter({ hasText: /unlocked|added/ })
      .waitFor();
    // One request for WRONG and one for the double click make 2; a double click that sent both
    // would make 3.
    assert.equal(countUnlocks(), 2);
    await press(page, /^\$3 off, just for you/i);
    await checkPage('deal');
    await closeSheet(page);

    await tab(/^status/i).click();
    await page.getByText('500 points to Gold Member').waitFor();
    await checkPage('status');
    // the title is above the pattern, not below it
    if (brand === 'doviks') await page.getByRole('img', { name: /^super awesome/i }).click({ trial: true });
    await press(page, /^learn more/i);
    await press(page, /^back$/i);
    await page.getByText('500 points to Gold Member').waitFor();
    // The status was open last, but after a visit to the home tab the rewards must open with the
    // points to spend.
    await page.getByTestId(brandTexts.home).click();
    await page.getByTestId(brandTexts.tab).click();
    await page.getByText(/^points to spend/i).waitFor();
  });
}

test('while the rewards programme is paused, a member reads why there are no points', async (t) => {
  const { page, gateway, checkPage } = await openPhone(t, { brand: 'doviks', path: '/?link=diravedovuvoz://signin' });
  await signIn(page);
  await waitForGreeting(page);
  // The flags change while the app is running and the member is signed in. The date 03/09/2025 is
  // expected as 3/9/25, without leading zeros and with a short year.
  gateway.control.flags({ maintenanceLoyalty: true, loyaltyMaintenanceDate: '03/09/2025' });
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByText(/^maintenance alert.* on 3\/9\/25!/i).waitFor();
  await press(page, /^account menu$/i);
  await page.getByText(/^dovik rewards is temporarily unavailable/i).waitFor();
  // This state also counts as reached when the element does not exist. Waiting for the notice
  // first keeps the check from passing before the menu is drawn.
  await page.getByText('1250').waitFor({ state: 'hidden' });
  await checkPage('account-menu-paused');
});
