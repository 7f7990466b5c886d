/*
 * Signs a member in and times a chain of taps, each of which starts on the screen that the one
 * before it left open. The two lists are lengthened by intercepting the gateway's answers in the
 * browser, so the gateway's own data stays as it is.
 */
import type { Browser, Page } from 'playwright-core';
import { signIn, waitForGreeting } from '../e2e/member.ts';
import { startAtMenu, tap } from './menu.ts';
import { openPhone, slowDown } from './phone.ts';

/** A member with fifty rewards and thirty orders looks at their code, rewards and account. */
export const visitAccount = async (browser: Browser) => {
  const { server, page, close } = await openPhone(browser, { brand: 'pomelin' });
  // Both routes must be in place before the app first loads, or it could receive a short list.
  await lengthenList(page, /\/rewards\?event_filter=rewards/, 'id', 50);
  await lengthenList(page, /\/order\/history/, 'orderId', 30);
  await startAtMenu(page, server.origin);
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('qv:link', { detail: 'diravedovuvoz://signin' })));
  await signIn(page);
  await waitForGreeting(page);
  await page.waitForTimeout(4000);
  await slowDown(page);

  const showCode = await tap(page, '[data-testid="scan"]', '[aria-label^="your member code"]');
  const openRewards = await tap(page, '[data-testid="rewards"]', REWARD);
  const openReward = await tap(page, REWARD, '[role="dialog"]');
  // The open dialog would cover the account menu, so it is closed first and gets time to
  // disappear.
  await page.keyboard.press('Escape');
  await page.waitForTimeout(1500);
  const openAccount = await tap(page, '[aria-label="account menu"]', '[role="link"], [role="button"]');
  await page.getByRole('button', { name: /^your account/i }).click();
  const openHistory = await tap(page, 'role=button[name=/^order history/i]', '[data-testid^="orderhistorycard/"]');
  await close();
  return { showCode, openRewards, openReward, openAccount, openHistory };
};

const REWARD = '[aria-label^="free side" i]';

/** Repeats the entries of an answered list until there are `count`, each with its own id. */
const lengthenList = (page: Page, url: RegExp, id: string, count: number) =>
  page.route(url, async (route) => {
    const response = await route.fetch();
    const body = await response.json();
    const entries = body.data;
    // With three entries, index 3 repeats the first one under the ID 1003, or "a3" if its ID is
    // the text "a". The original entries keep their IDs. The answer needs at least one entry: with
    // none, there is nothing to copy and reading the ID throws.
    const data = Array.from({ length: count }, (_, index) => {
      const entry = entries[index % entries.length];
      return index < entries.length
        ? entry
        : { ...entry, [id]: typeof entry[id] === 'number' ? 1000 + index : `${entry[id]}${index}` };
    });
    // Keeps the status and headers of the real answer and replaces only its body, where `count`
    // has to agree with the new length.
    await route.fulfill({ response, json: { ...body, data, count } });
  });
