import { mkdirSync } from 'node:fs';
import { after, type TestContext } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { type Browser, chromium, type Page, type Request } from 'playwright-core';
import { serveGateway } from '../gateway/serve.ts';
import { browserPath } from '../scripts/chromium.ts';
import { axeScript, findBarriers } from './accessibility.ts';
import { recordToasts } from './toasts.ts';
import { startTrace } from './traces.ts';

export type Brand = 'pomelin' | 'doviks';
export const brands: readonly Brand[] = ['pomelin', 'doviks'];

/** Noon on a Wednesday, at the restaurants. */
const NOON = '2025-01-08T18:00:00.000Z';

let running: Promise<Browser> | undefined;
const browser = () => {
  running ??= chromium.launch({ executablePath: browserPath() });
  return running;
};
after(async () => (await running)?.close());

/** Saves a screenshot if SHOTS names a folder. */
const saveScreenshot = async (page: Page, name: string) => {
  const folder = process.env.SHOTS;
  if (!folder) return;
  mkdirSync(folder, { recursive: true });
  // pictures fade in
  await page.waitForTimeout(300);
  await page.screenshot({ path: `${folder}/${name}.png` });
};

/** Journeys press faster than people do. This makes only `dblclick` count as a double tap. Runs in the page. */
const separatePresses = () => {
  let pressCount = 0;
  const setTimeStamp = (event: MouseEvent) => {
    if (event.detail < 2) pressCount += 1;
    Object.defineProperty(event, 'timeStamp', { value: pressCount * 1000 });
  };
  window.addEventListener('click', setTimeStamp, { capture: true });
};

/** Node.js has `passed`, but its types don't. */
type Journey = TestContext & { readonly passed?: boolean };

interface PhoneOptions {
  brand: Brand;
  now?: string;
  path?: string;
  /** The home page's campaign opens by itself, as at a first visit. */
  isCampaignNew?: boolean;
  /** Feature flags that differ from the gateway's when the app starts. */
  flags?: Record<string, unknown>;
  /** Use another phone's gateway to let both phones share their data. */
  gateway?: Awaited<ReturnType<typeof serveGateway>>;
}

/**
 * Opens the app of this brand at noon on a phone with its own gateway. The window has the size of the design, or is
 * WIDTH points wide. It closes with the test `t`, which fails if the page had an error.
 */
export const openPhone = async (
  t: Journey,
  { brand, now = NOON, path = '/', isCampaignNew = false, flags = {}, gateway: shared }: PhoneOptions,
) => {
  const { LATE, FULL, APP = 'dist/web' } = process.env;
  const options = { port: 0, app: APP, now, maxDelay: Number(LATE ?? 0), hasFullAnswers: Boolean(FULL) };
  const gateway = shared ?? (await serveGateway(options));
  gateway.control.flags(flags);
  const context = await (await browser()).newContext({
    viewport: { width: Number(process.env.WIDTH ?? 360), height: 865 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    timezoneId: 'America/Chicago',
    // the app's texts are English on a German phone too
    locale: 'de-DE',
    // animations would never end, because the clock stands still
    reducedMotion: 'reduce',
  });
  // a busy machine is slow
  context.setDefaultTimeout(20_000);
  await context.addInitScript(axeScript);
  await context.addInitScript(separatePresses);
  await recordToasts(context);
  await context.addInitScript((key) => localStorage.setItem('brand', key), brand);
  // the campaign is as old as the gateway's first morning
  const campaign = `${now.slice(0, 10)}T06:00:00.000Z`;
  if (!isCampaignNew)
    await context.addInitScript(
      (campaignDate) => localStorage.setItem('lastPromoModalUpdated', campaignDate),
      campaign,
    );
  const endTrace = await startTrace(t, context);
  const page = await context.newPage();
  await page.clock.setFixedTime(now);

  // the app asks for its flags every second
  const runningRequests = new Set<Request>();
  page.on('request', (request) => !request.url().endsWith('/flags') && runningRequests.add(request));
  page.on('requestfinished', (request) => runningRequests.delete(request));
  page.on('requestfailed', (request) => runningRequests.delete(request));

  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  t.after(async () => {
    // tells whether the page itself hangs or only the app did not react
    const isResponsive = page.evaluate(() => true).catch(() => true);
    if (!(await Promise.race([isResponsive, setTimeout(20_000, false, { ref: false })]))) errors.push('The page hangs');
    await endTrace(t.passed === true && errors.length === 0);
    // a request may still be running
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.close();
    if (!shared) await gateway.close();
    if (errors.length) throw new Error(`The page failed:\n${errors.join('\n')}`);
  });

  await page.goto(gateway.origin + path);
  const sendEvent = (name: string, detail: unknown) =>
    page.evaluate(([event, data]) => window.dispatchEvent(new CustomEvent(`qv:${event}`, { detail: data })), [
      name,
      detail,
    ] as const);
  const checkPage = async (name: string) => {
    await saveScreenshot(page, `${brand}-${name}`);
    let barriers = await findBarriers(page);
    // elements that are fading in have little contrast, so only lasting problems count
    for (const end = Date.now() + 3000; barriers.length && Date.now() < end; barriers = await findBarriers(page))
      await setTimeout(200);
    if (barriers.length) throw new Error(`${name} has accessibility problems:\n${barriers.join('\n')}`);
  };
  /**
   * Waits until the app has all its answers and asks for nothing more. Then none of its earlier calls can get the
   * answer that the journey prepares next.
   */
  const settled = async () => {
    for (let quietChecks = 0; quietChecks < 5; quietChecks = runningRequests.size ? 0 : quietChecks + 1) {
      await setTimeout(50);
      // a busy page may be about to ask
      await page.evaluate(() => {});
    }
  };
  return {
    page,
    gateway,
    settled,
    /** Saves a screenshot and fails if the page has accessibility problems. */
    checkPage,
    /** `checkPage` for a sheet. It opens with a button; Escape closes it and must return the focus to the button. */
    checkSheet: async (button: RegExp, name: string) => {
      const opener = page.getByRole('button', { name: button }).first();
      await opener.click();
      await page.getByRole('dialog').waitFor();
      await checkPage(name);
      await page.keyboard.press('Escape');
      await opener.and(page.locator(':focus')).waitFor();
    },
    /** Sends the app what a phone would: a "link", a message ("push"), or a pressed notification ("push-open"). */
    sendEvent,
    /** Sets the phone's answers, by the names that `simulatedAnswer` uses. */
    setPhoneAnswer: (name: string, value: unknown) => sendEvent('answer', { name, value }),
  };
};
