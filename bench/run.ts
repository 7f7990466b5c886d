/**
 * Measures the built app in the browser, the processor slowed four times, beside an empty app of the same stack.
 * Each row is the median of several runs.
 */
import type { Browser, Page } from 'playwright-core';
import { chromium } from 'playwright-core';
import { serveGateway } from '../gateway/serve.ts';
import { bundle } from '../scripts/bundle.ts';
import { browserPath } from '../scripts/chromium.ts';
import { hostThirty } from './group.ts';
import { comeBackHome } from './home.ts';
import { lookAtMap } from './map.ts';
import { lookAround } from './member.ts';
import { type Tap, walkThroughMenu } from './menu.ts';
import { makeTacos } from './tacos.ts';

const RUNS = 5;
const SLOWED = 4;

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

interface FirstScreen {
  /** Kilobytes of script that were loaded until then, uncompressed. */
  script: number;
  milliseconds: number;
}

const browser = await chromium.launch({ executablePath: browserPath() });

/** Opens the app anew and waits until `isUsable`. */
const openFirstScreen = async (origin: string, isUsable: (page: Page) => Promise<unknown>): Promise<FirstScreen> => {
  const context = await browser.newContext({ viewport: { width: 360, height: 865 }, isMobile: true, hasTouch: true });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  let script = 0;
  page.on('response', async (answer) => {
    if (answer.request().resourceType() === 'script')
      script += (await answer.body().catch(() => Buffer.alloc(0))).length;
  });
  const started = performance.now();
  await page.goto(origin);
  await isUsable(page);
  const result = { script: script / 1000, milliseconds: performance.now() - started };
  await context.close();
  return result;
};

const measure = async (app: string, isUsable: (page: Page) => Promise<unknown>) => {
  const server = await serveGateway({ port: 0, app });
  const runs: FirstScreen[] = [];
  for (let run = 0; run < RUNS; run++) runs.push(await openFirstScreen(server.origin, isUsable));
  await server.close();
  return { script: median(runs.map((r) => r.script)), milliseconds: median(runs.map((r) => r.milliseconds)) };
};

await bundle('web', 'dist/web');
await bundle('web', 'dist/empty', { APP_ROOT: 'bench/EmptyApp' });

const app = await measure('dist/web', (page) => page.click('[aria-label="continue as guest" i]'));
const empty = await measure('dist/empty', (page) => page.click('[data-testid=ready]'));
const repeat = async <Result>(look: (browser: Browser, app: string, slowed: number) => Promise<Result>) => {
  const results: Result[] = [];
  for (let run = 0; run < RUNS; run++) results.push(await look(browser, 'dist/web', SLOWED));
  return results;
};
const walks = await repeat(walkThroughMenu);
const returns = await repeat(comeBackHome);
const looks = await repeat(lookAround);
const maps = await repeat(lookAtMap);
const hosts = await repeat(hostThirty);
const packs = await repeat(makeTacos);
await browser.close();

const kilobytes = (value: number) => `${value.toFixed(0)} kB`;
const time = (value: number) => `${value.toFixed(0)} ms`;
/** Until the screen answers the tap, and until it is complete. */
const taps = (all: Tap[]) =>
  `${time(median(all.map(({ answer }) => answer)))}, complete after ${time(median(all.map(({ complete }) => complete)))}`;
const tap = (name: 'openCategory' | 'openProduct' | 'addToCart' | 'openCart' | 'changeQuantity') =>
  taps(walks.map((walk) => walk[name]));
console.table({
  'script loaded for the first screen': { app: kilobytes(app.script), 'empty app': kilobytes(empty.script) },
  'time until it can be used': { app: time(app.milliseconds), 'empty app': time(empty.milliseconds) },
  'until a returning guest can start an order': { app: time(median(returns.map(({ start }) => start))) },
  'open the menu from home': { app: taps(returns.map(({ openMenu }) => openMenu)) },
  'open a category': { app: tap('openCategory') },
  'open a product': { app: tap('openProduct') },
  'ask how the next taco is made': { app: taps(packs.map(({ askForTaco }) => askForTaco)) },
  'show another taco': { app: taps(packs.map(({ showTaco }) => showTaco)) },
  'add it to the cart': { app: tap('addToCart') },
  'open the cart': { app: tap('openCart') },
  'change a quantity in the cart': { app: tap('changeQuantity') },
  'open what one of thirty people has chosen': { app: taps(hosts.map(({ openMember }) => openMember)) },
  'change a quantity among their 84 dishes': { app: taps(hosts.map(({ changeQuantity }) => changeQuantity)) },
  'show the code for the till': { app: taps(looks.map(({ showCode }) => showCode)) },
  'open fifty rewards': { app: taps(looks.map(({ openRewards }) => openRewards)) },
  'open a reward': { app: taps(looks.map(({ openReward }) => openReward)) },
  'open the account menu': { app: taps(looks.map(({ openAccount }) => openAccount)) },
  'open thirty past orders': { app: taps(looks.map(({ openHistory }) => openHistory)) },
  'slowest frame while a category is scrolled': { app: time(median(walks.map((walk) => walk.slowestFrame))) },
  'slowest frame on the map of 500 restaurants': { app: time(median(maps.map((map) => map.slowestFrame))) },
  'longest task there, of its own processor time': { app: time(median(maps.map((map) => map.longestTask))) },
});
