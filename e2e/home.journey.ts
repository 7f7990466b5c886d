/*
 * Tests the home page as the place where orders start: without a restaurant, after the chosen one
 * has closed, during a running order, for a returning guest and for a member. Loading an address
 * again restarts the app, which then knows only what the phone has stored, so some steps wait for
 * the storage before they load. Closed restaurants, flags and prepared answers are set at the
 * gateway before the load or press that has to meet them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { createPhoneClient, openMenu } from './cart.ts';
import { closeSheet, press } from './controls.ts';
import { signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';
import { openAfterOrder, ordered } from './placedOrder.ts';
import { findRestaurant } from './restaurant.ts';

/** Larkfield Mill does not sell it. */
const notSoldAtMill = { pomelin: ['pro-131', 'Trio Pack'], doviks: ['pro-222', 'Red Pot Dip'] } as const;

/** A dish without choices, which one press adds. */
const suggested = { pomelin: /^Seed Cracker add/i, doviks: /^Corn Chips add/i } as const;

const goHome = (page: Page) => page.getByRole('tab', { name: /^home$/i }).click();
const startOrder = (page: Page) => press(page, /^start order$/i);
/**
 * Asks for the word change after the restaurant's name, so a button with the name alone doesn't
 * count as the menu.
 */
const waitForMenuOf = (page: Page, restaurant: string) =>
  page.getByRole('button', { name: new RegExp(`^pickup at ${restaurant}.*(change|CHANGE)`, 'i') }).waitFor();

for (const brand of brands) {
  test(`${brand}: without a restaurant every press leads to one, and home finds the nearest by itself`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand, path: '/?link=diravedovuvoz://home' });
    // A dish can't be added without a restaurant, so the press has to open the search instead.
    await press(page, suggested[brand]);
    await page.getByTestId('qelstoresearch/container').waitFor();
    await checkPage('home-search');
    await press(page, /^back$/i);
    await findRestaurant(page);
    await page.getByRole('button', { name: /^pickup at Larkfield Central/i }).waitFor();
  });

  test(`${brand}: when the restaurant closes, a delivery for the evening stays one for the evening`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    await press(page, /^pickup at/i);
    // The time is chosen before the switch to delivery, so the switch has to keep it.
    for (const choice of [/^later/i, /^0?6:00 pm/i, /^delivery/i])
      await page.getByRole('radio', { name: choice }).click();
    await press(page, /^enter address/i);
    await press(page, /deliver here/i);
    await page.getByRole('button', { name: /^deliver to 12 Alder Street.* 0?6:00 pm/i }).waitFor();
    // Closes 10001 for pomelin and 20001 for doviks while the app still has that restaurant
    // selected. The app learns of it at the next start.
    gateway.control.store({ locationId: `${brand === 'pomelin' ? 1 : 2}0001`, set: { temporarilyClosed: true } });
    // the phone stores the selection a moment later, and the time last
    await page.waitForFunction(() => localStorage.getItem('root/cartReducer')?.includes('"date":"2025-01-08T18:00"'));
    await page.goto(`${gateway.origin}/?link=diravedovuvoz://menu`);
    await page.getByText(/^delivery 0?6:00 pm to$/i).waitFor();
    await checkPage('home-other-restaurant');
    await press(page, /^confirm$/i);
    await page
      .getByRole('button', { name: /category$/ })
      .first()
      .waitFor();
    // Only the restaurant has changed: address and time are the ones chosen before the restart.
    await page.getByRole('button', { name: /^deliver to 12 Alder Street.* 0?6:00 pm/i }).waitFor();
  });

  test(`${brand}: during an order the next one can start, at another restaurant if the first has closed`, async (t) => {
    const phone = await openAfterOrder(t, brand);
    const { page, gateway, checkPage } = phone;
    await goHome(page);
    await page.getByRole('button', { name: /^current order.*view$/i }).waitFor();
    await startOrder(page);
    const question = page.getByRole('dialog', { name: /^confirm order type$/i });
    await question.waitFor();
    await checkPage('home-question');
    // Closing the question is not an answer, so it has to come up again at the next press.
    await closeSheet(page);
    await question.waitFor({ state: 'hidden' });
    // the press continues after the answer
    await press(page, suggested[brand]);
    await press(page, /^confirm$/i);
    await page.getByRole('button', { name: /^cart icon 1 item/ }).waitFor();
    // The question was answered when the dish was added, so this press goes straight to the menu.
    await startOrder(page);
    await waitForMenuOf(page, 'Larkfield Central');

    const [productId, name] = notSoldAtMill[brand];
    // Fills the cart through the gateway with a dish that the next restaurant lacks. Without it
    // there would be no loss to report after the change.
    await (await createPhoneClient(phone, brand)).fill(productId);
    // Two restaurants have to close, for pomelin 10001 and 10002, before Larkfield Mill is the one
    // on offer.
    for (const idEnd of ['0001', '0002'])
      gateway.control.store({
        locationId: `${brand === 'pomelin' ? 1 : 2}${idEnd}`,
        set: { temporarilyClosed: true },
      });
    await page.goto(`${gateway.origin}/?link=diravedovuvoz://menu`);
    await page.getByRole('heading', { name: /temporarily closed$/i }).waitFor();
    await page.getByText('Larkfield Mill').waitFor();
    await checkPage('home-closed');
    await press(page, /^pickup here$/i);
    // The guest has to read which dish is lost before the menu of the other restaurant opens.
    await page.getByText(name).waitFor();
    await checkPage('home-closed-loss');
    await press(page, /^ok$/i);
    await waitForMenuOf(page, 'Larkfield Mill');
    await goHome(page);
    // Changing the restaurant for the next order must leave the running one in place.
    await page.getByRole('button', { name: /^current order.*view$/i }).waitFor();
  });

  test(`${brand}: a returning guest sees the notice about a newer app and the campaign once each, and orders with one press`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand, { isCampaignNew: true });
    // the confirmed restaurant is stored
    await page.waitForFunction(() => localStorage.getItem('root/cartReducer')?.includes('"pickup":{"store":{'));
    // Set after the first start, so the notice belongs to the restart below.
    gateway.control.flags({ forceupdate: [{ appVersion: '1.0.0.1', platform: 'web', updatetype: 'info' }] });
    // Holds back the content of the home page until loadHome is called. That fixes the order of
    // events: the notice is open first and the campaign arrives second.
    const { promise: noticeOpen, resolve: loadHome } = Promise.withResolvers<void>();
    gateway.control.answer({ method: 'GET', path: 'content/template/homepage?', until: noticeOpen });
    await page.goto(gateway.origin);
    await page.getByRole('button', { name: /^update now$/i }).waitFor();
    // the page with the campaign comes later, and must not replace the notice
    loadHome();
    // That something does not happen can't be waited for. The pause gives the campaign time to
    // replace the notice, and the check of the page then shows that it did not.
    await page.waitForTimeout(1500);
    await checkPage('home-update');
    await press(page, /^update now$/i);
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    // This button belongs to the campaign, which had to wait until the notice was closed.
    await page.getByRole('button', { name: /^close$/i }).waitFor();
    await checkPage('campaign');
    // the page below has a button for the account menu
    await press(page, /(?<!account )menu$/i);
    await waitForMenuOf(page, 'Larkfield Central');

    // The second restart shows neither notice nor campaign, so the first press already reaches the
    // page.
    await page.goto(gateway.origin);
    await startOrder(page);
    await waitForMenuOf(page, 'Larkfield Central');
    await press(page, /category$/);
    await goHome(page);
    await page.waitForTimeout(1500);
    // Counting doesn't wait as a locator's waitFor does; without the pause before it, a campaign
    // that opens late would go unnoticed.
    assert.equal(await page.getByRole('button', { name: /^close$/i }).count(), 0);
    await checkPage('home');
    await press(page, suggested[brand]);
    await page.getByRole('button', { name: /^cart icon 1 item/ }).waitFor();
    await startOrder(page);
    await page
      .getByRole('button', { name: /category$/ })
      .first()
      .waitFor();
  });

  test(`${brand}: a member orders a dish again, and sees what their points and a deal are worth`, async (t) => {
    const { page, gateway, checkPage } = await openPhone(t, { brand, path: '/?link=diravedovuvoz://signin' });
    await signIn(page);
    await waitForGreeting(page);
    await goHome(page);
    // Searched within the group of the dish, because other dishes can have a button of the same
    // kind.
    const reorderButton = page.getByRole('group', { name: ordered[brand][1] }).getByRole('button');
    // Makes the first attempt fail with a message from the gateway, which the page has to show
    // word for word. The second attempt gets the normal answer.
    gateway.control.answer({ method: 'POST', path: '/product', body: { code: '400.20', message: 'It has sold out.' } });
    await reorderButton.click();
    await press(page, /^confirm$/i);
    await page.getByText('It has sold out.').waitFor();
    // The order type was confirmed during the failed attempt and is not asked for again.
    await reorderButton.click();
    await page.getByText('Item added!').waitFor();
    await page.getByRole('button', { name: /^cart icon 1 item/ }).waitFor();
    await checkPage('home-member');

    await press(page, /^use deal$/i);
    await page.getByRole('dialog', { name: /^\$2 off$/i }).waitFor();
    await checkPage('home-deal');
    await press(page, /^close$/i);
    // The next press opens another dialog, so this one has to be gone before the points below it
    // are used.
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    await page.getByText('You have 1,250 points available.').waitFor();
    await press(page, /^free side/i);
    await page.getByRole('dialog', { name: /^free side$/i }).waitFor();
    await checkPage('home-reward');
  });
}
