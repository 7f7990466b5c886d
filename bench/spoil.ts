/**
 * Damages one field after another in the services' answers while a guest orders, and reports which ones stop the order or
 * break a screen. `npm run spoil -- doviks null products` limits it to a brand, a fault and fields whose path contains a
 * text. Variables: EVERY=10 tests only each tenth field, WORKERS is the number of parallel orders, APP the built app
 * (`dist/web`), and SHOTS a folder for pictures of the failures.
 */
import { mkdirSync } from 'node:fs';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { needed, stepsOf } from '../e2e/guestOrder.ts';
import type { Brand } from '../e2e/phone.ts';
import { serveGateway } from '../gateway/serve.ts';
import { browserPath } from '../scripts/chromium.ts';
import { type Fault, type Field, faults, fieldsOf, spoil } from '../src/testing/spoil.ts';

const brands: readonly Brand[] = ['pomelin', 'doviks'];
/** Noon on a Wednesday at most of the gateway's restaurants. */
const NOON = '2025-01-08T18:00:00.000Z';
/** How long, in milliseconds, a guest looks for the next button, and how long a screen may stay busy. */
const TIMEOUT = 25_000;

interface Spot {
  /** The call whose answers are damaged. Without it, all answers that have this field. */
  call?: string;
  field: Field;
  fault: Fault;
}

interface Answer {
  /** Such as "GET /v1/menu/:id/categories". */
  call: string;
  body: unknown;
}

declare global {
  interface Window {
    answers: Answer[];
  }
}

/** Runs in the page before the app starts: damages the services' answers and records them. */
const intercept = (spots: Spot[]) => {
  const send = window.fetch;
  window.answers = [];
  window.fetch = async (input, init) => {
    const answer = await send(input, init);
    const path = new URL(String(input), location.href).pathname.replace(/\/[^/]*\d{2}[^/]*/g, '/:id');
    const call = `${init?.method ?? 'GET'} ${path}`;
    try {
      const body = JSON.parse(await answer.clone().text());
      for (const spot of spots) if (!spot.call || spot.call === call) spoil(body, spot.field, spot.fault);
      window.answers.push({ call, body });
      return new Response(JSON.stringify(body), answer);
    } catch {
      return answer;
    }
  };
};

/** Whether the page shows that something is loading. */
const isBusy = () =>
  [...document.querySelectorAll('[aria-busy=true], [data-testid*=shimmer], [data-testid*=activity-indicator]')].some(
    (sign) => sign.checkVisibility({ visibilityProperty: true }),
  );

const openContext = async (browser: Browser, brand: Brand) => {
  const context = await browser.newContext({
    viewport: { width: 360, height: 865 },
    isMobile: true,
    hasTouch: true,
    timezoneId: 'America/Chicago',
    reducedMotion: 'reduce',
    geolocation: { latitude: 41, longitude: -99 },
  });
  context.setDefaultTimeout(TIMEOUT);
  await context.addInitScript((key) => {
    localStorage.clear();
    localStorage.setItem('brand', key);
  }, brand);
  return context;
};

/**
 * Orders as a guest while `spots` are damaged. Returns the step that failed, if any, and the faults that must never happen:
 * uncaught errors, an empty page, or a screen that stays busy.
 */
const playOrder = async (context: BrowserContext, brand: Brand, spots: Spot[]) => {
  await context.clearPermissions();
  const page = await context.newPage();
  const errors = new Set<string>();
  page.on('pageerror', (error) => errors.add(`unhandled: ${firstLine(error.message)}`));
  // React logs the errors that an error boundary catches
  page.on('console', (message) => {
    if (message.type() === 'error' && !message.text().startsWith('Failed to load'))
      errors.add(`broken: ${firstLine(message.text())}`);
  });
  await page.addInitScript({ content: `{ const spoil = ${spoil}; (${intercept})(${JSON.stringify(spots)}); }` });
  await page.clock.setFixedTime(NOON);
  await page.goto(server.origin, { timeout: 0 });

  const failedStep = await playSteps(page, brand);
  await page.waitForFunction(`!(${isBusy})()`).catch(() => errors.add('busy'));
  const text = (await page.locator('body').innerText()).replace(/\s+/g, ' ').trim();
  if (!text) errors.add('blank');
  const answers = await page.evaluate(() => window.answers);
  const [spot, ...others] = spots;
  if (process.env.SHOTS && spot && !others.length && (failedStep || errors.size)) {
    mkdirSync(process.env.SHOTS, { recursive: true });
    const path = `${process.env.SHOTS}/${brand} ${nameOf(spot).replaceAll('/', '|')}.png`;
    await page.screenshot({ path }).catch(() => undefined);
  }
  await page.close();
  return { answers, failedStep, errors: [...errors], text };
};

const firstLine = (text: string) => text.split('\n')[0]?.slice(0, 160) ?? '';
const nameOf = ({ call = '', field, fault }: Spot) => `${call} ${field.join('.')} ${fault}`.trim();

/** Returns the name of the first step that fails, or an empty text. */
const playSteps = async (page: Page, brand: Brand) => {
  for (const [name, step] of stepsOf(brand)) {
    try {
      await step(page);
    } catch {
      return name;
    }
  }
  return '';
};

/** All fields of these answers with each fault. Top-level fields, such as `data`, are damaged in one call at a time. */
const spotsIn = (answers: Answer[]) => {
  const spots = new Map<string, Spot>();
  for (const { call, body } of answers)
    for (const field of fieldsOf(body))
      for (const fault of chosen(faults)) {
        const spot = { ...(field.length === 1 && { call }), field, fault };
        spots.set(nameOf(spot), spot);
      }
  return [...spots].flatMap(([name, spot]) => (parts.every((part) => name.includes(part)) ? spot : []));
};

const GROUP_SIZE = 12;

/**
 * To save time, an order tests several fields at once, taken from different parts of the answers. Fields that an order
 * needs are tested alone.
 */
const groupSpots = (spots: Spot[]) => {
  const isNeeded = ({ field }: Spot) => needed.includes(field.at(-1) ?? '');
  const others = spots.filter((spot) => !isNeeded(spot));
  const groups = Math.ceil(others.length / GROUP_SIZE);
  return [
    ...spots.filter(isNeeded).map((spot) => [spot]),
    ...Array.from({ length: groups }, (_, group) => others.filter((_, index) => index % groups === group)),
  ];
};

const words = process.argv.slice(2);
/** The names that the command line selects, or all of them. */
const chosen = <Name extends string>(names: readonly Name[]) => {
  const named = names.filter((name) => words.includes(name));
  return named.length ? named : names;
};
const parts = words.filter((word) => ![...brands, ...faults].some((name) => name === word));

const browser = await chromium.launch({ executablePath: browserPath() });
const server = await serveGateway({ port: 0, app: process.env.APP ?? 'dist/web', now: NOON });

for (const brand of chosen(brands)) {
  const first = await openContext(browser, brand);
  const { answers, ...result } = await playOrder(first, brand, []);
  if (result.failedStep || result.errors.length)
    throw new Error(`The order fails without any damage: ${JSON.stringify(result)}`);
  await first.close();
  const every = Number(process.env.EVERY ?? 1);
  const spots = spotsIn(answers).filter((_, index) => index % every === 0);
  const waiting = groupSpots(spots);
  const count = { fields: spots.length, 'failed orders': 0, 'broken screens': 0 };
  const work = async () => {
    const context = await openContext(browser, brand);
    for (let group = waiting.shift(); group; group = waiting.shift()) {
      let run = await playOrder(context, brand, group);
      if (!run.failedStep && !run.errors.length) continue;
      if (group.length > 1) {
        // halve the group until the responsible field is found
        const half = group.length / 2;
        waiting.push(group.slice(0, half), group.slice(half));
        continue;
      }
      // try again, since an order can also time out on a busy machine
      run = await playOrder(context, brand, group);
      if (run.failedStep) count['failed orders']++;
      if (run.errors.length) count['broken screens']++;
      const faults = [run.failedStep && `stops at ${run.failedStep}`, ...run.errors].filter(Boolean);
      if (faults.length) console.log([brand, ...group.map(nameOf), ...faults, run.text.slice(0, 80)].join(' | '));
    }
    await context.close();
  };
  await Promise.all(Array.from({ length: Number(process.env.WORKERS ?? 4) }, work));
  console.log(brand, count);
}
await browser.close();
await server.close();
