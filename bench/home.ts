import type { Browser } from 'playwright-core';
import { serveGateway } from '../gateway/serve.ts';
import { CATEGORY, startAtMenu, tap } from './menu.ts';

/** A guest who has a restaurant opens the app again, on a processor slowed so many times, and goes on to the menu. */
export const comeBackHome = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app });
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  // the campaign would lie over the page
  const seen = `${new Date().toISOString().slice(0, 10)}T06:00:00.000Z`;
  await context.addInitScript((stamp) => {
    localStorage.setItem('brand', 'pomelin');
    localStorage.setItem('lastPromoModalUpdated', stamp);
  }, seen);
  const first = await context.newPage();
  await startAtMenu(first, server.origin);
  // it is kept, and so is the app's code
  await first.waitForTimeout(3000);
  await first.close();

  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  await page.goto(server.origin, { waitUntil: 'commit' });
  const start = await page.evaluate(untilPressable, START);
  // the menu is loaded meanwhile
  await page.waitForTimeout(4000);
  const openMenu = await tap(page, START, CATEGORY);
  await context.close();
  await server.close();
  return { start, openMenu };
};

const START = '[aria-label="start order" i]';

/** Runs in the page: the milliseconds from its opening until a press would reach the button. */
const untilPressable = (button: string) =>
  new Promise<number>((done) => {
    const look = () => {
      const place = document.querySelector(button)?.getBoundingClientRect();
      const there = place && document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2);
      if (there?.closest(button)) done(performance.now());
      else requestAnimationFrame(look);
    };
    look();
  });
