import type { Browser, CDPSession, Page } from 'playwright-core';
import { findRestaurant } from '../e2e/restaurant.ts';
import { serveGateway } from '../gateway/serve.ts';
import { slowestFrame } from './frames.ts';

export interface Tap {
  /** Milliseconds until the screen has changed. */
  answer: number;
  /** And until everything is there. */
  complete: number;
}

/** One guest's way through a menu of four hundred products, on a processor slowed so many times. */
export const walkThroughMenu = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app, menuSize: 400 });
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  await context.addInitScript(() => localStorage.setItem('brand', 'pomelin'));
  const page = await context.newPage();
  await startAtMenu(page, server.origin);
  // the other screens' code is fetched meanwhile
  await page.waitForTimeout(3000);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });

  const openCategory = await tap(page, CATEGORY, DISH);
  const slowestFrame = await scroll(page, devtools);
  const openProduct = await tap(page, DISH, ORDER);
  const addToCart = await tap(page, ORDER, ONE_IN_CART);
  const openCart = await tap(page, ONE_IN_CART, MORE);
  const changeQuantity = await tap(page, MORE, TWO_IN_CART);
  await context.close();
  await server.close();
  return { openCategory, openProduct, addToCart, openCart, changeQuantity, slowestFrame };
};

/** Opens the app for the first time, at the menu of the restaurant that is chosen on the way. */
export const startAtMenu = async (page: Page, origin: string, category = CATEGORY) => {
  await page.goto(`${origin}/?link=diravedovuvoz://menu`);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await findRestaurant(page);
  await page.waitForSelector(category);
};

export const CATEGORY = '[aria-label="Smoothies category"]';
const DISH = '[aria-label^="Amber Tide, "]';
/** Only then all choices of a dish are there. */
const ORDER = '[aria-label^="add to cart"]:not([aria-disabled="true"])';
const ONE_IN_CART = '[aria-label^="cart icon 1 "]';
const MORE = '[data-testid="increase"]';
const TWO_IN_CART = '[aria-label^="cart icon 2 "]';

/** Taps `button` and waits until `expected` is there. */
export const tap = async (page: Page, button: string, expected: string): Promise<Tap> => {
  await page.waitForTimeout(500);
  const place = await page.locator(`${button} >> visible=true`).first().boundingBox();
  if (!place) throw new Error(`${button} is out of sight`);
  const times = await page.evaluateHandle(watch, expected);
  await page.touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
  return times.evaluate(async ({ answer, complete }) => ({ answer: await answer, complete: await complete }));
};

/** Runs in the page, which every question from outside would keep from its work. */
const watch = (expected: string) => {
  const answer = new Promise<number>((done) => {
    new PerformanceObserver((list) => {
      for (const { name, duration } of list.getEntries()) if (name === 'click') done(duration);
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });
  const complete = new Promise<number>((done) => {
    let tapped = 0;
    addEventListener('click', ({ timeStamp }) => (tapped = timeStamp), { capture: true, once: true });
    const changes = new MutationObserver(() => {
      if (!document.querySelector(expected)) return;
      changes.disconnect();
      // once it is drawn
      requestAnimationFrame(() => setTimeout(() => done(performance.now() - tapped)));
    });
    changes.observe(document.body, { subtree: true, childList: true, attributes: true });
  });
  return { answer, complete };
};

/** Far down the list and back; gives the longest time between two frames. */
const scroll = async (page: Page, devtools: CDPSession) => {
  // a page that has just opened takes no touch yet
  await page.waitForTimeout(500);
  const slowest = slowestFrame(page, 4000);
  // a touch made up in this way moves nothing
  const wheel = { x: 180, y: 600, gestureSourceType: 'mouse', speed: 3000 } as const;
  await devtools.send('Input.synthesizeScrollGesture', { ...wheel, yDistance: -5000 });
  if (await page.locator(DISH).count()) throw new Error('The list has not moved');
  await devtools.send('Input.synthesizeScrollGesture', { ...wheel, yDistance: 6000 });
  return slowest;
};
