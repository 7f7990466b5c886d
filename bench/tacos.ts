/*
 * Plays one run through the taco builder of doviks in the given browser and returns what `tap`
 * gave for two of its presses. Both tab helpers count from 0, so `tab(0)` is the first taco and
 * `selectedTab(1)` matches only while the second is selected.
 */
import type { Browser } from 'playwright-core';
import { startAtMenu, tap } from './menu.ts';
import { openPhone, slowDown } from './phone.ts';

/** A guest builds two tacos of a pack and goes back to the first. */
export const buildTacos = async (browser: Browser) => {
  const { server, page, close } = await openPhone(browser, { brand: 'doviks' });
  await startAtMenu(page, server.origin, TACOS);
  await page.waitForTimeout(3000);
  await page.click(TACOS);
  await slowDown(page);

  await tap(page, '[aria-label^="Ember Trio, "]', selectedTab(0));
  const startNextTaco = await tap(page, '[aria-label="next taco" i]', '[role="dialog"]');
  await tap(page, '[aria-label="build from scratch" i]', selectedTab(1));
  const showTaco = await tap(page, tab(0), selectedTab(0));
  await close();
  return { startNextTaco, showTaco };
};

/**
 * Read only when `buildTacos` runs, so it may stand below the function.
 */
const TACOS = '[aria-label="Tacos category"]';
const tab = (taco: number) => `[data-testid="qelhorizontaltabs/tab_${taco}"]`;
const selectedTab = (taco: number) => `${tab(taco)}[aria-selected="true"]`;
