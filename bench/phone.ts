import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import { recordToasts } from '../e2e/toasts.ts';
import { type ServeOptions, serveGateway } from '../gateway/serve.ts';

/** How many times slower than this machine the measured processor is. */
const SLOWDOWN = 4;

interface PhoneOptions extends Partial<ServeOptions> {
  brand?: 'pomelin' | 'doviks';
  geolocation?: BrowserContextOptions['geolocation'];
}

/** Opens a page of a phone's size, with a new gateway that also serves the built app. */
export const openPhone = async (browser: Browser, { brand, geolocation, ...options }: PhoneOptions = {}) => {
  const server = await serveGateway({ port: 0, app: 'dist/web', ...options });
  const context = await browser.newContext({
    viewport: { width: 360, height: 865 },
    isMobile: true,
    hasTouch: true,
    geolocation,
  });
  await recordToasts(context);
  if (brand) await context.addInitScript((key) => localStorage.setItem('brand', key), brand);
  return {
    server,
    context,
    page: await context.newPage(),
    close: async () => {
      await context.close();
      await server.close();
    },
  };
};

/** Slows the processor down for this page, to that of a cheap phone. */
export const slowDown = async (page: Page) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return devtools;
};
