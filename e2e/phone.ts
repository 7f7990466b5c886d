import { mkdirSync } from 'node:fs';
import { after, type TestContext } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import { serveGateway } from '../gateway/serve.ts';
import { browserPath } from '../scripts/chromium.ts';
import { barriers, inspector } from './accessibility.ts';
import { trace } from './traces.ts';

export type Brand = 'pomelin' | 'doviks';
export const brands: readonly Brand[] = ['pomelin', 'doviks'];

/** A Wednesday noon at the restaurants. */
const NOON = '2025-01-08T18:00:00.000Z';

let running: Promise<Browser> | undefined;
const browser = () => {
  running ??= chromium.launch({ executablePath: browserPath() });
  return running;
};
after(async () => (await running)?.close());

/** Keeps a picture of the page when SHOTS names a folder for them. */
const keepShot = async (page: Page, name: string) => {
  const folder = process.env.SHOTS;
  if (!folder) return;
  mkdirSync(folder, { recursive: true });
  // pictures fade in
  await page.waitForTimeout(300);
  await page.screenshot({ path: `${folder}/${name}.png` });
};

/** Journeys press faster than people do: only `dblclick` is a double tap, and always so. Runs in the page. */
const takeTime = () => {
  let presses = 0;
  const date = (event: MouseEvent) => {
    if (event.detail < 2) presses += 1;
    Object.defineProperty(event, 'timeStamp', { value: presses * 1000 });
  };
  window.addEventListener('click', date, { capture: true });
};

/** Node.js has `passed`, its types don't. */
type Journey = TestContext & { readonly passed?: boolean };

interface PhoneOptions {
  brand: Brand;
  now?: string;
  path?: string;
  /** The home page's campaign, which opens by itself, has not been seen yet. */
  isCampaignNew?: boolean;
  /** Another phone's gateway, so that the two can meet. */
  gateway?: Awaited<ReturnType<typeof serveGateway>>;
}

/**
 * A phone with the app of this brand, at noon, and a gateway of its own. Its window is that of the design, where sizes
 * are as drawn, or WIDTH points wide. Ends with the test `t`, which fails when the page met an error.
 */
export const openPhone = async (
  t: Journey,
  { brand, now = NOON, path = '/', isCampaignNew = false, gateway: shared }: PhoneOptions,
) => {
  const late = Number(process.env.LATE ?? 0);
  const gateway = shared ?? (await serveGateway({ port: 0, app: process.env.APP ?? 'dist/web', now, late }));
  const context = await (await browser()).newContext({
    viewport: { width: Number(process.env.WIDTH ?? 360), height: 865 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    timezoneId: 'America/Chicago',
    // the clock stands still, and so would every movement
    reducedMotion: 'reduce',
  });
  // a busy machine takes its time
  context.setDefaultTimeout(20_000);
  await context.addInitScript(inspector);
  await context.addInitScript(takeTime);
  await context.addInitScript((key) => localStorage.setItem('brand', key), brand);
  // it is as old as the gateway's first morning
  const campaign = `${now.slice(0, 10)}T06:00:00.000Z`;
  if (!isCampaignNew)
    await context.addInitScript((seen) => localStorage.setItem('lastPromoModalUpdated', seen), campaign);
  const endTrace = await trace(t, context);
  const page = await context.newPage();
  await page.clock.setFixedTime(now);

  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  t.after(async () => {
    // else a press that was never answered does not tell whether the app or the browser is at fault
    const answers = page.evaluate(() => true).catch(() => true);
    if (!(await Promise.race([answers, setTimeout(2000, false, { ref: false })]))) errors.push('It stands still');
    await endTrace(t.passed === true && errors.length === 0);
    // an answer may still be on its way
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.close();
    if (!shared) await gateway.close();
    if (errors.length) throw new Error(`The page failed:\n${errors.join('\n')}`);
  });

  await page.goto(gateway.origin + path);
  const tell = (name: string, detail: unknown) =>
    page.evaluate(([event, data]) => window.dispatchEvent(new CustomEvent(`qv:${event}`, { detail: data })), [
      name,
      detail,
    ] as const);
  const shot = async (name: string) => {
    await keepShot(page, `${brand}-${name}`);
    let found = await barriers(page);
    // what is still fading in is pale: only what lasts counts
    for (const end = Date.now() + 3000; found.length && Date.now() < end; found = await barriers(page))
      await setTimeout(200);
    if (found.length) throw new Error(`${name} shuts people out:\n${found.join('\n')}`);
  };
  return {
    page,
    gateway,
    /** Keeps a picture of what is shown, and fails when somebody could not see, read or use it. */
    shot,
    /** The same for a sheet that a button opens, and a key closes again: whoever uses keys is back at the button. */
    peek: async (button: RegExp, name: string) => {
      const opener = page.getByRole('button', { name: button }).first();
      await opener.click();
      await page.getByRole('dialog').waitFor();
      await shot(name);
      await page.keyboard.press('Escape');
      await opener.and(page.locator(':focus')).waitFor();
    },
    /** Sends what the phone would tell the app: a "link", a message ("push"), a pressed notification ("push-open"). */
    tell,
    /** What the phone answers from now on, by the names that `fedAnswer` is asked for. */
    answer: (name: string, value: unknown) => tell('answer', { name, value }),
  };
};
