/*
 * Takes a guest to the list of restaurants, then slows the processor and plays six steps on the
 * map. One trace spans all the steps, while the frames are measured anew for each step. The result
 * is the worst value of each kind.
 */
import type { Browser, Page } from 'playwright-core';
import { press } from '../e2e/controls.ts';
import { longestTask, slowestFrame } from './frames.ts';
import { openPhone, slowDown } from './phone.ts';

/** A guest opens the map of five hundred restaurants, drags it and zooms. */
export const exploreMap = async (browser: Browser) => {
  const { server, context, page, close } = await openPhone(browser, {
    brand: 'pomelin',
    geolocation: { latitude: 41, longitude: -99 },
    storeCount: 500,
  });
  await page.goto(server.origin);
  await press(page, /^continue as guest/i);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await context.grantPermissions(['geolocation']);
  await press(page, /^enable location services/i);
  await page.getByText('Larkfield Central').first().waitFor();
  // the app loads the code of the other screens
  await page.waitForTimeout(3000);

  const devtools = await slowDown(page);
  let frame = 0;
  const task = await longestTask(devtools, async () => {
    // The steps build on each other: the map must be open first, and the last step needs a marker
    // with a two-digit count, such as "12 results".
    for (const step of [openMap, drag, zoomOut, zoomOut, drag, openGroup]) {
      // Starts before the step and is awaited after it, so that animations which outlast the step
      // still count, up to 1500 ms from its start.
      const slowest = slowestFrame(page, 1500);
      await step(page);
      frame = Math.max(frame, await slowest);
    }
  });
  await close();
  return { slowestFrame: frame, longestTask: task };
};

const openMap = async (page: Page) => {
  await press(page, 'switch to map view');
  await page
    .getByRole('button', { name: /^\d+ results/ })
    .first()
    .waitFor();
};

const zoomOut = (page: Page) => press(page, 'Zoom out');

const drag = async (page: Page) => {
  await page.mouse.move(100, 500);
  await page.mouse.down();
  // Thirty small moves make a continuous drag, so that the map has to redraw on the way.
  await page.mouse.move(260, 420, { steps: 30 });
  await page.mouse.up();
};

/** Zooms in on a marker that stands for several restaurants. */
const openGroup = (page: Page) =>
  page
    .getByRole('button', { name: /^\d\d results/ })
    .first()
    .click();
