import type { Browser, Page } from 'playwright-core';
import { press } from '../e2e/controls.ts';
import { serveGateway } from '../gateway/serve.ts';
import { longestTask, slowestFrame } from './frames.ts';

/** A guest opens the map of five hundred restaurants and moves about on it, on a processor slowed so many times. */
export const lookAtMap = async (browser: Browser, app: string, slowed: number) => {
  const server = await serveGateway({ port: 0, app, storeCount: 500 });
  const context = await browser.newContext({
    viewport: { width: 360, height: 865 },
    isMobile: true,
    hasTouch: true,
    geolocation: { latitude: 41, longitude: -99 },
  });
  await context.addInitScript(() => localStorage.setItem('brand', 'pomelin'));
  const page = await context.newPage();
  await page.goto(server.origin);
  await press(page, /^continue as guest/i);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await context.grantPermissions(['geolocation']);
  await press(page, /^enable location services/i);
  await page.getByText('Larkfield Central').first().waitFor();
  // the other screens' code is fetched meanwhile
  await page.waitForTimeout(3000);

  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  let frame = 0;
  const task = await longestTask(devtools, async () => {
    for (const step of [open, drag, zoomOut, zoomOut, drag, part]) {
      const slowest = slowestFrame(page, 1500);
      await step(page);
      frame = Math.max(frame, await slowest);
    }
  });
  await context.close();
  await server.close();
  return { slowestFrame: frame, longestTask: task };
};

const open = async (page: Page) => {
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
  await page.mouse.move(260, 420, { steps: 30 });
  await page.mouse.up();
};

/** Brings the restaurants of a group nearer. */
const part = async (page: Page) => {
  const group = page.getByRole('button', { name: /^\d\d results/ });
  const count = await group.count();
  await group.first().click();
  if (!count) throw new Error('There are no groups');
};
