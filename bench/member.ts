import type { Browser, Page } from 'playwright-core';
import { greeted, signIn } from '../e2e/member.ts';
import { serveGateway } from '../gateway/serve.ts';
import { startAtMenu, tap } from './menu.ts';

/** A member of long standing looks at what is theirs, on a processor slowed so many times. */
export const lookAround = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app });
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  await context.addInitScript(() => localStorage.setItem('brand', 'pomelin'));
  const page = await context.newPage();
  await answerMany(page, /\/rewards\?event_filter=rewards/, 'id', 50);
  await answerMany(page, /\/order\/history/, 'orderId', 30);
  await startAtMenu(page, server.origin);
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('qv:link', { detail: 'diravedovuvoz://signin' })));
  await signIn(page);
  await greeted(page);
  await page.waitForTimeout(4000);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });

  const showCode = await tap(page, '[data-testid="scan"]', '[aria-label^="your member code"]');
  const openRewards = await tap(page, '[data-testid="rewards"]', REWARD);
  const openReward = await tap(page, REWARD, '[role="dialog"]');
  await page.keyboard.press('Escape');
  await page.waitForTimeout(1500);
  const openAccount = await tap(page, '[aria-label="account menu"]', '[role="link"], [role="button"]');
  await page.getByRole('button', { name: /^your account/i }).click();
  const openHistory = await tap(page, 'role=button[name=/^order history/i]', '[data-testid^="orderhistorycard/"]');
  await context.close();
  await server.close();
  return { showCode, openRewards, openReward, openAccount, openHistory };
};

const REWARD = '[aria-label^="free side" i]';

/** Answers a request for a list with so many entries: those that there are, again and again, each with an id of its own. */
const answerMany = (page: Page, url: RegExp, id: string, count: number) =>
  page.route(url, async (route) => {
    const response = await route.fetch();
    const body = await response.json();
    const few = body.data;
    const data = Array.from({ length: count }, (_, place) => {
      const entry = few[place % few.length];
      return place < few.length
        ? entry
        : { ...entry, [id]: typeof entry[id] === 'number' ? 1000 + place : `${entry[id]}${place}` };
    });
    await route.fulfill({ response, json: { ...body, data, count } });
  });
