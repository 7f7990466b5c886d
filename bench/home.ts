import type { Browser } from 'playwright-core';
import { CATEGORY, startAtMenu, tap } from './menu.ts';
import { openPhone, slowDown } from './phone.ts';

/** A guest who has chosen a restaurant opens the app again and goes to the menu. */
export const returnHome = async (browser: Browser) => {
  const { server, context, page: firstVisit, close } = await openPhone(browser, { brand: 'pomelin' });
  // marks the campaign as seen, which would otherwise cover the page
  const campaignDate = `${new Date().toISOString().slice(0, 10)}T06:00:00.000Z`;
  await context.addInitScript((date) => localStorage.setItem('lastPromoModalUpdated', date), campaignDate);
  await startAtMenu(firstVisit, server.origin);
  // the app saves its state, and the browser caches the app's code
  await firstVisit.waitForTimeout(3000);
  await firstVisit.close();

  const page = await context.newPage();
  await slowDown(page);
  await page.goto(server.origin, { waitUntil: 'commit' });
  const start = await page.evaluate(timeUntilPressable, START);
  // the app loads the menu
  await page.waitForTimeout(4000);
  const openMenu = await tap(page, START, CATEGORY);
  await close();
  return { start, openMenu };
};

const START = '[aria-label="start order" i]';

/** Runs in the page: the milliseconds since the page was opened until a tap reaches the button. */
const timeUntilPressable = (button: string) =>
  new Promise<number>((done) => {
    const check = () => {
      const box = document.querySelector(button)?.getBoundingClientRect();
      const topElement = box && document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2);
      if (topElement?.closest(button)) done(performance.now());
      else requestAnimationFrame(check);
    };
    check();
  });
