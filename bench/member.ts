import type { Browser } from 'playwright-core';
import { greeted, signIn } from '../e2e/member.ts';
import { serveGateway } from '../gateway/serve.ts';
import { startAtMenu, tap } from './menu.ts';

/** A member looks at what is theirs, on a processor slowed so many times. */
export const lookAround = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app });
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  await context.addInitScript(() => localStorage.setItem('brand', 'pomelin'));
  const page = await context.newPage();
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
  await context.close();
  await server.close();
  return { showCode, openRewards, openReward, openAccount };
};

const REWARD = '[aria-label^="free side" i]';
