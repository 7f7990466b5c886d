import type { Browser, CDPSession, Page } from 'playwright-core';
import { findRestaurant } from '../e2e/restaurant.ts';
import { slowestFrame } from './frames.ts';
import { openPhone, slowDown } from './phone.ts';

export interface Tap {
  /** Milliseconds until the first change on the screen. */
  response: number;
  /** Milliseconds until the expected content is there. */
  complete: number;
}

/** A guest orders from a menu of four hundred products. */
export const orderFromMenu = async (browser: Browser) => {
  const { server, page, close } = await openPhone(browser, { brand: 'pomelin', menuSize: 400 });
  await startAtMenu(page, server.origin);
  // the app loads the code of the other screens
  await page.waitForTimeout(3000);
  const devtools = await slowDown(page);

  const openCategory = await tap(page, CATEGORY, DISH);
  const slowestFrame = await scrollList(page, devtools);
  const openProduct = await tap(page, DISH, ADD);
  const addToCart = await tap(page, ADD, ONE_IN_CART);
  const openCart = await tap(page, ONE_IN_CART, MORE);
  const changeQuantity = await tap(page, MORE, TWO_IN_CART);
  await close();
  return { openCategory, openProduct, addToCart, openCart, changeQuantity, slowestFrame };
};

/** Opens the app for the first time, chooses a restaurant and waits for its menu. */
export const startAtMenu = async (page: Page, origin: string, category = CATEGORY) => {
  await page.goto(`${origin}/?link=diravedovuvoz://menu`);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await findRestaurant(page);
  await page.waitForSelector(category);
};

export const CATEGORY = '[aria-label="Smoothies category"]';
const DISH = '[aria-label^="Amber Tide, "]';
/** This button is enabled once all choices of the dish are loaded. */
const ADD = '[aria-label^="add to cart"]:not([aria-disabled="true"])';
const ONE_IN_CART = '[aria-label^="cart icon 1 "]';
const MORE = '[data-testid="increase"]';
const TWO_IN_CART = '[aria-label^="cart icon 2 "]';

/** Taps `button`, waits for `expected`, and returns how long both took. */
export const tap = async (page: Page, button: string, expected: string): Promise<Tap> => {
  await page.waitForTimeout(500);
  const box = await page.locator(`${button} >> visible=true`).first().boundingBox();
  if (!box) throw new Error(`${button} is not visible`);
  const times = await page.evaluateHandle(measureTap, expected);
  await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
  return times.evaluate(async ({ response, complete }) => ({ response: await response, complete: await complete }));
};

/** Measures inside the page, because polling from outside would slow it down. */
const measureTap = (expected: string) => {
  const response = new Promise<number>((done) => {
    new PerformanceObserver((list) => {
      for (const { name, duration } of list.getEntries()) if (name === 'click') done(duration);
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });
  const complete = new Promise<number>((done) => {
    let tapped = 0;
    addEventListener('click', ({ timeStamp }) => (tapped = timeStamp), { capture: true, once: true });
    const observer = new MutationObserver(() => {
      if (!document.querySelector(expected)) return;
      observer.disconnect();
      // after the next frame is drawn
      requestAnimationFrame(() => setTimeout(() => done(performance.now() - tapped)));
    });
    observer.observe(document.body, { subtree: true, childList: true, attributes: true });
  });
  return { response, complete };
};

/** Scrolls far down the list and back. Returns the longest time between two frames. */
const scrollList = async (page: Page, devtools: CDPSession) => {
  const slowest = slowestFrame(page, 4000);
  // synthetic touches do not scroll here
  const wheel = { x: 180, y: 600, gestureSourceType: 'mouse', speed: 3000 } as const;
  await devtools.send('Input.synthesizeScrollGesture', { ...wheel, yDistance: -5000 });
  if (await page.locator(DISH).count()) throw new Error('The list did not scroll');
  await devtools.send('Input.synthesizeScrollGesture', { ...wheel, yDistance: 6000 });
  return slowest;
};
