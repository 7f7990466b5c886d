/**
 * Measures the built app in Chromium with a slowed down processor, and compares its start with an empty app of the same
 * libraries. Each row is the median of several runs.
 */
import { type Browser, chromium, type Page } from 'playwright-core';
import { bundle } from '../scripts/bundle.ts';
import { browserPath } from '../scripts/chromium.ts';
import { hostLargeGroup } from './group.ts';
import { returnHome } from './home.ts';
import { exploreMap } from './map.ts';
import { visitAccount } from './member.ts';
import { orderFromMenu, type Tap } from './menu.ts';
import { openPhone, slowDown } from './phone.ts';
import { buildTacos } from './tacos.ts';

/**
 * An odd number, so that the median is a value that was really measured.
 */
const RUNS = 5;

/**
 * All runs share this browser, but `openPhone` gives each one a new context, which starts without
 * stored data or cached code.
 */
const browser = await chromium.launch({ executablePath: browserPath() });

const repeat = async <Result>(measure: (browser: Browser) => Promise<Result>) => {
  const results: Result[] = [];
  // One run after the other, because parallel runs would compete for the processor and distort
  // each other's times.
  for (let run = 0; run < RUNS; run++) results.push(await measure(browser));
  return results;
};

/** Loads an app for the first time and waits until `waitUntilReady` succeeds. */
const start = (app: string, waitUntilReady: (page: Page) => Promise<unknown>) =>
  repeat(async () => {
    // `app` replaces the default folder of `openPhone`, so the same steps measure both bundles.
    const { server, page, close } = await openPhone(browser, { app });
    await slowDown(page);
    let scriptBytes = 0;
    // Must be registered before the page is opened, or the first scripts would be missed. A script
    // whose body cannot be read counts as zero bytes instead of ending the benchmark.
    page.on('response', async (response) => {
      if (response.request().resourceType() === 'script')
        scriptBytes += (await response.body().catch(() => Buffer.alloc(0))).length;
    });
    // This clock runs outside the page, so the time includes the navigation and the click that
    // ends the wait.
    const started = performance.now();
    await page.goto(server.origin);
    await waitUntilReady(page);
    const milliseconds = performance.now() - started;
    await close();
    return { scriptBytes, milliseconds };
  });

// Both bundles must be complete before the first run, since the gateway serves them from these
// folders.
await bundle('web', 'dist/web');
await bundle('web', 'dist/empty', { APP_ROOT: 'bench/EmptyApp' });

/**
 * Playwright's `click` waits until the button is visible, has stopped moving and is not covered.
 * Its success therefore marks the moment when the app can be used.
 */
const app = await start('dist/web', (page) => page.click('[aria-label="continue as guest" i]'));
const empty = await start('dist/empty', (page) => page.click('[data-testid=ready]'));
const menu = await repeat(orderFromMenu);
const home = await repeat(returnHome);
const member = await repeat(visitAccount);
const map = await repeat(exploreMap);
const group = await repeat(hostLargeGroup);
const tacos = await repeat(buildTacos);
await browser.close();

/**
 * Sorts a copy by number, as the default order compares texts and puts 1000 before 90. For 310,
 * 290, 300, 500 and 295 it takes index 2 of the sorted values, which is 300, so the slow run has
 * no influence. An empty list gives NaN.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
const kilobytes = (runs: { scriptBytes: number }[]) =>
  `${(median(runs.map(({ scriptBytes }) => scriptBytes)) / 1000).toFixed(0)} kB`;
const time = (values: number[]) => `${median(values).toFixed(0)} ms`;
const startTime = (runs: { milliseconds: number }[]) => time(runs.map(({ milliseconds }) => milliseconds));
/**
 * Takes the two medians separately, so they can come from different runs.
 */
const tap = (taps: Tap[]) =>
  `${time(taps.map(({ response }) => response))}, complete after ${time(taps.map(({ complete }) => complete))}`;

// Only the first two rows have a value for the empty app. The others need screens that it does not
// have.
console.table({
  'script loaded for the first screen': { app: kilobytes(app), 'empty app': kilobytes(empty) },
  'time until it can be used': { app: startTime(app), 'empty app': startTime(empty) },
  'time until a returning guest can start an order': { app: time(home.map((run) => run.start)) },
  'open the menu from home': { app: tap(home.map((run) => run.openMenu)) },
  'open a category': { app: tap(menu.map((run) => run.openCategory)) },
  'open a product': { app: tap(menu.map((run) => run.openProduct)) },
  'start the next taco of a pack': { app: tap(tacos.map((run) => run.startNextTaco)) },
  'show another taco': { app: tap(tacos.map((run) => run.showTaco)) },
  'add a product to the cart': { app: tap(menu.map((run) => run.addToCart)) },
  'open the cart': { app: tap(menu.map((run) => run.openCart)) },
  'change a quantity in the cart': { app: tap(menu.map((run) => run.changeQuantity)) },
  'expand one of thirty members of a group order': { app: tap(group.map((run) => run.openMember)) },
  'change a quantity among their 84 dishes': { app: tap(group.map((run) => run.changeQuantity)) },
  'show the member code': { app: tap(member.map((run) => run.showCode)) },
  'open fifty rewards': { app: tap(member.map((run) => run.openRewards)) },
  'open a reward': { app: tap(member.map((run) => run.openReward)) },
  'open the account menu': { app: tap(member.map((run) => run.openAccount)) },
  'open thirty past orders': { app: tap(member.map((run) => run.openHistory)) },
  'slowest frame while scrolling a category': { app: time(menu.map((run) => run.slowestFrame)) },
  'slowest frame on the map of 500 restaurants': { app: time(map.map((run) => run.slowestFrame)) },
  'longest task on that map, in processor time': { app: time(map.map((run) => run.longestTask)) },
});
