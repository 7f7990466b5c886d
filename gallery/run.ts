/**
 * Builds the gallery and serves it. `SHOTS=folder npm run gallery -- kit fields` instead saves pictures of these pages,
 * or without names of all pages, in both brands, and reports accessibility problems.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { axeScript, findBarriers } from '../e2e/accessibility.ts';
import { serveGateway } from '../gateway/serve.ts';
import { bundle } from '../scripts/bundle.ts';
import { browserPath } from '../scripts/chromium.ts';

/**
 * The process id keeps runs at the same time from overwriting each other's build.
 */
const folder = `dist/gallery-${process.pid}`;
// An exit handler cannot wait for asynchronous work, hence the synchronous removal.
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
// By default these signals end Node without an 'exit' event. Calling `process.exit` raises it, so
// the folder is removed then too.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

await bundle('web', folder, { APP_ROOT: 'gallery/Gallery' });
/**
 * Port 0 lets the system pick a free port, which is why the address is read from `server.origin`.
 */
const server = await serveGateway({ port: Number(process.env.PORT ?? 0), app: folder });

const shots = process.env.SHOTS;
if (shots) {
  mkdirSync(shots, { recursive: true });
  const browser = await chromium.launch({ executablePath: browserPath() });
  for (const brand of ['pomelin', 'doviks']) {
    const context = await browser.newContext({ viewport: { width: 360, height: 865 }, deviceScaleFactor: 2 });
    await context.addInitScript(axeScript);
    // Runs before the page's own scripts at every navigation, so the app finds the brand when it
    // starts.
    await context.addInitScript((key) => localStorage.setItem('brand', key), brand);
    const page = await context.newPage();
    page.on('pageerror', (error) => console.error(brand, String(error)));
    await page.goto(server.origin);
    await page.locator('a').first().waitFor();
    const names = process.argv.length > 2 ? process.argv.slice(2) : await page.locator('a').allInnerTexts();
    for (const name of names) {
      await page.goto(`${server.origin}/?page=${name}`);
      await page.waitForLoadState('networkidle');
      // Takes the tallest content of any element, since a page may scroll inside an inner
      // container rather than in the document.
      const height = await page.evaluate(() =>
        Math.max(...[...document.querySelectorAll('*')].map((element) => element.scrollHeight)),
      );
      await page.setViewportSize({ width: 360, height: Math.max(865, height) });
      await page.waitForTimeout(300);
      await page.screenshot({ path: `${shots}/${name}-${brand}.png` });
      for (const barrier of await findBarriers(page)) console.error(brand, name, barrier);
      // An element's `scrollHeight` is at least its visible height, so a window left at 2000 would
      // make the next, shorter page measure 2000 as well.
      await page.setViewportSize({ width: 360, height: 865 });
    }
    await context.close();
  }
  await browser.close();
  await server.close();
} else {
  console.log(`The gallery is at ${server.origin}`);
}
