import type { Browser } from 'playwright-core';
import { serveGateway } from '../gateway/serve.ts';
import { startAtMenu, tap } from './menu.ts';

/** A guest makes two tacos of a pack and goes back to the first, on a processor slowed so many times. */
export const makeTacos = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app });
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  await context.addInitScript(() => localStorage.setItem('brand', 'doviks'));
  const page = await context.newPage();
  await startAtMenu(page, server.origin, TACOS);
  await page.waitForTimeout(3000);
  await page.click(TACOS);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });

  await tap(page, '[aria-label^="Ember Trio, "]', inFront(0));
  const askForTaco = await tap(page, '[aria-label="next taco" i]', '[role="dialog"]');
  await tap(page, '[aria-label="build from scratch" i]', inFront(1));
  const showTaco = await tap(page, tab(0), inFront(0));
  await context.close();
  await server.close();
  return { askForTaco, showTaco };
};

const TACOS = '[aria-label="Tacos category"]';
const tab = (taco: number) => `[data-testid="qelhorizontaltabs/tab_${taco}"]`;
const inFront = (taco: number) => `${tab(taco)}[aria-selected="true"]`;
