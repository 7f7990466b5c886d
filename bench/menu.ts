import type { Browser, CDPSession, Locator, Page } from 'playwright-core';
import { findRestaurant } from '../e2e/restaurant.ts';
import { serveGateway } from '../gateway/serve.ts';

interface Tap {
  /** Milliseconds until the screen has changed. */
  answer: number;
  /** And until everything is there. */
  complete: number;
}

/** One guest's way through a menu of four hundred products, on a processor slowed so many times. */
export const walkThroughMenu = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app, menuSize: 400 });
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  await context.addInitScript(() => {
    localStorage.setItem('brand', 'pomelin');
    new PerformanceObserver((list) => {
      for (const { name, duration } of list.getEntries()) if (name === 'click') document.title = `${duration}`;
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });
  const page = await context.newPage();
  await page.goto(`${server.origin}/?link=diravedovuvoz://menu`);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await findRestaurant(page);
  const category = page.getByRole('button', { name: 'Smoothies category' });
  await category.waitFor();
  // the other screens' code is fetched meanwhile
  await page.waitForTimeout(3000);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });

  const product = page.getByRole('button', { name: /^Amber Tide, / });
  const openCategory = await tap(page, category, product);
  const slowestFrame = await scroll(page, devtools, product);
  const order = page.getByRole('button', { name: /^add to cart/ });
  const openProduct = await tap(page, product, order);
  await order.tap();
  await page
    .getByRole('button', { name: /^cart icon 1 item/ })
    .first()
    .tap();
  const changeQuantity = await tap(page, page.getByTestId('increase'), page.getByText('2 items'));
  await context.close();
  await server.close();
  return { openCategory, openProduct, changeQuantity, slowestFrame };
};

const tap = async (page: Page, button: Locator, expected: Locator): Promise<Tap> => {
  await page.waitForTimeout(500);
  const started = performance.now();
  await button.tap();
  await expected.waitFor();
  const complete = performance.now() - started;
  await page.waitForTimeout(500);
  return { answer: Number(await page.title()), complete };
};

/** Far down the list and back; gives the longest time between two frames. */
const scroll = async (page: Page, devtools: CDPSession, first: Locator) => {
  const slowest = page.evaluate(
    () =>
      new Promise<number>((done) => {
        const started = performance.now();
        let last = started;
        let longest = 0;
        const next = (now: number) => {
          longest = Math.max(longest, now - last);
          last = now;
          if (now < started + 4000) requestAnimationFrame(next);
          else done(longest);
        };
        requestAnimationFrame(next);
      }),
  );
  // a touch made up in this way moves nothing
  const wheel = { x: 180, y: 600, gestureSourceType: 'mouse', speed: 3000 } as const;
  await devtools.send('Input.synthesizeScrollGesture', { ...wheel, yDistance: -5000 });
  if (await first.count()) throw new Error('The list has not moved');
  await devtools.send('Input.synthesizeScrollGesture', { ...wheel, yDistance: 6000 });
  return slowest;
};
