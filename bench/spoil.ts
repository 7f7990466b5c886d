/**
 * Spoils the services' answers, one field at a time, while a guest orders, and tells what that has cost the guest.
 * `npm run spoil -- doviks null products` takes one brand, one way to spoil and the fields whose name contains a text; what
 * is left out is gone through. EVERY=10 takes each tenth of them, WORKERS says how many guests order side by side, APP names
 * another built app than `dist/web`, and SHOTS a folder for pictures of where they got stuck.
 */
import { mkdirSync } from 'node:fs';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { needed, stepsOf } from '../e2e/guestOrder.ts';
import type { Brand } from '../e2e/phone.ts';
import { serveGateway } from '../gateway/serve.ts';
import { browserPath } from '../scripts/chromium.ts';
import { type Fault, type Field, faults, fieldsOf, spoil } from '../src/testing/spoil.ts';

const brands: readonly Brand[] = ['pomelin', 'doviks'];
/** A Wednesday noon at the restaurants. */
const NOON = '2025-01-08T18:00:00.000Z';
/** So long, in milliseconds, a guest looks for the next button, and a button may be busy. */
const PATIENCE = 25_000;

interface Spot {
  /** The one call whose answers are spoiled; without it, all that have this field. */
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

/** Runs in the page, before the app: spoils what comes from the services, and keeps it. */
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

/** Whether something still works, or says so. */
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
  context.setDefaultTimeout(PATIENCE);
  await context.addInitScript((key) => {
    localStorage.clear();
    localStorage.setItem('brand', key);
  }, brand);
  return context;
};

/** One guest's order. `harm` is what nobody may meet: an empty page, a screen that cannot be drawn, one that stays busy. */
const order = async (context: BrowserContext, brand: Brand, spots: Spot[]) => {
  await context.clearPermissions();
  const page = await context.newPage();
  const harm = new Set<string>();
  page.on('pageerror', (error) => harm.add(`unhandled: ${firstLine(error.message)}`));
  // what a boundary catches is told here
  page.on('console', (said) => {
    if (said.type() === 'error' && !said.text().startsWith('Failed to load'))
      harm.add(`broken: ${firstLine(said.text())}`);
  });
  await page.addInitScript({ content: `{ const spoil = ${spoil}; (${intercept})(${JSON.stringify(spots)}); }` });
  await page.clock.setFixedTime(NOON);
  await page.goto(server.origin, { timeout: 0 });

  const end = await walk(page, brand);
  await page.waitForFunction(`!(${isBusy})()`).catch(() => harm.add('busy'));
  const seen = (await page.locator('body').innerText()).replace(/\s+/g, ' ').trim();
  if (!seen) harm.add('blank');
  const answers = await page.evaluate(() => window.answers);
  const [spot, ...others] = spots;
  if (process.env.SHOTS && spot && !others.length && (end || harm.size)) {
    mkdirSync(process.env.SHOTS, { recursive: true });
    const path = `${process.env.SHOTS}/${brand} ${nameOf(spot).replaceAll('/', '|')}.png`;
    await page.screenshot({ path }).catch(() => undefined);
  }
  await page.close();
  return { answers, end, harm: [...harm], seen };
};

const firstLine = (text: string) => text.split('\n')[0]?.slice(0, 160) ?? '';
const nameOf = ({ call = '', field, fault }: Spot) => `${call} ${field.join('.')} ${fault}`.trim();

/** Goes as far as it leads; gives the step that does not. */
const walk = async (page: Page, brand: Brand) => {
  for (const [name, step] of stepsOf(brand)) {
    const isDone = await step(page).then(
      () => true,
      () => false,
    );
    if (!isDone) return name;
  }
  return '';
};

/** What can be spoiled of these answers. What all of them have is spoiled in one call at a time. */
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

/** So many fields are spoiled for one guest, as long as that does no harm. */
const TOGETHER = 12;

/** What an order needs is spoiled alone; the others in groups of fields that stand far apart. */
const togetherIn = (spots: Spot[]) => {
  const isNeeded = ({ field }: Spot) => needed.includes(field.at(-1) ?? '');
  const others = spots.filter((spot) => !isNeeded(spot));
  const groups = Math.ceil(others.length / TOGETHER);
  return [
    ...spots.filter(isNeeded).map((spot) => [spot]),
    ...Array.from({ length: groups }, (_, group) => others.filter((_, place) => place % groups === group)),
  ];
};

const words = process.argv.slice(2);
const chosen = <Name extends string>(names: readonly Name[]) => {
  const named = names.filter((name) => words.includes(name));
  return named.length ? named : names;
};
const parts = words.filter((word) => ![...brands, ...faults].some((name) => name === word));

const browser = await chromium.launch({ executablePath: browserPath() });
const server = await serveGateway({ port: 0, app: process.env.APP ?? 'dist/web', now: NOON });

for (const brand of chosen(brands)) {
  const first = await openContext(browser, brand);
  const { answers, ...whole } = await order(first, brand, []);
  if (whole.end || whole.harm.length) throw new Error(`Unspoiled, the order fails: ${JSON.stringify(whole)}`);
  await first.close();
  const every = Number(process.env.EVERY ?? 1);
  const spots = spotsIn(answers).filter((_, place) => place % every === 0);
  const waiting = togetherIn(spots);
  const count = { spoiled: spots.length, 'not ordered': 0, harmed: 0 };
  const work = async () => {
    const context = await openContext(browser, brand);
    for (let group = waiting.shift(); group; group = waiting.shift()) {
      let run = await order(context, brand, group);
      if (!run.end && !run.harm.length) continue;
      if (group.length > 1) {
        // one of them it was
        const half = group.length / 2;
        waiting.push(group.slice(0, half), group.slice(half));
        continue;
      }
      // a busy machine can hold up a guest, too
      run = await order(context, brand, group);
      if (run.end) count['not ordered']++;
      if (run.harm.length) count.harmed++;
      const told = [run.end && `stops at ${run.end}`, ...run.harm].filter(Boolean);
      if (told.length) console.log([brand, ...group.map(nameOf), ...told, run.seen.slice(0, 80)].join(' | '));
    }
    await context.close();
  };
  await Promise.all(Array.from({ length: Number(process.env.WORKERS ?? 4) }, work));
  console.log(brand, count);
}
await browser.close();
await server.close();
