import { createGateway, type Gateway } from '../gateway/gateway.ts';
import { startApp } from './native/app.ts';
import { createClock } from './native/clock.ts';
import { createStorage, storedKeys } from './native/database.ts';
import { type Device, deviceOf, type System, type Width } from './native/device.ts';
import { createCamera } from './screen/camera.ts';
import { faultsOf } from './screen/faults.ts';
import { paint } from './screen/painting.ts';
import { createUserInput } from './screen/userInput.ts';
import { isField, isSheet, isText } from './screen/view.ts';
import { controlsOf, nameOf, type ShownView, windowsOf } from './screen/windows.ts';

/** The phones that each errand runs on. */
export const phones = (['android', 'ios'] as const).flatMap((system) =>
  (['pomelin', 'doviks'] as const).map((brand) => ({ system, brand })),
);

/** A Wednesday noon at the restaurants, which are in the phones' time zone. */
export const NOON = '2025-01-08T18:00:00.000Z';
process.env.TZ = 'America/Chicago';

/** `run.mjs` runs each errand with and without it. */
const hasFullAnswers = Boolean(process.env.FULL);

interface PhoneOptions {
  system: System;
  brand: 'pomelin' | 'doviks';
  /** In points. WIDTH sets another one for all phones. */
  width?: Width;
  /** Answers the app instead of a new gateway. */
  gateway?: Gateway;
  /** Receives the app's errors. The screens are then not checked or painted, which is much faster. */
  onError?: (error: unknown) => void;
}
type Name = string | RegExp;

/**
 * A phone with the app of this brand, switched on at noon near the restaurants. Each step of an errand waits until the
 * app is ready for it, and then checks the screen. The test `t` fails with all faults that were found.
 */
export const openPhone = async (
  t: { name: string; after: (end: () => void) => void },
  { system, brand, width = 393, gateway = createGateway({ now: NOON, hasFullAnswers }), onError }: PhoneOptions,
) => {
  let step = 'start';
  let steps = 0;
  /** The faults found so far, each with the step after which it appeared. */
  const faults = new Map<string, string>();
  const addFault = (fault: string) => void (faults.has(fault) || faults.set(fault, step));
  const failure = () => new Error([...faults].map(([fault, step]) => `${step}: ${fault}`).join('\n'));
  /** Ends the errand. A test shows only its first error, so this one lists the earlier faults too. */
  const fail = (reason: string) => {
    addFault(reason);
    throw failure();
  };
  t.after(() => {
    if (faults.size) throw failure();
  });

  const report = onError ?? ((error: unknown) => addFault(String((error as Error | undefined)?.stack ?? error)));
  const clock = createClock(NOON, report);
  const size = deviceOf(system, (Number(process.env.WIDTH) || width) as Width);
  const device: Device = { ...size, fonts: new Map(), clock, report };
  // the home page's campaign, which opens by itself, was seen this morning
  const storage = createStorage({ brand, lastPromoModalUpdated: '2025-01-08T06:00:00.000Z' });
  const { screen, sendEvent, sendModuleEvent } = startApp(device, gateway, storage);
  const input = createUserInput(screen, device, sendEvent);
  const takePicture = createCamera(device, gateway);

  const frontWindow = () => windowsOf(screen.roots(), system).at(-1) ?? { views: [] };
  const screenState = () => ({ screen, device, keyboard: input.keyboard() });
  /** Saves a picture of the screen if SHOTS names a folder. */
  const saveScreenshot = (name: string) =>
    takePicture(
      name
        .toLowerCase()
        .replace(/[^a-z0-9]+/g, '-')
        .slice(0, 100),
      () => paint(screenState()),
    );
  const findFaults = () => {
    const sheets = windowsOf(screen.roots(), system).filter(({ root }) => root && isSheet(root));
    const isOneHidden = system === 'ios' && sheets.length > 1;
    return [
      ...faultsOf(frontWindow(), screenState()),
      ...(isOneHidden ? ['An iPhone shows only the first of the open sheets'] : []),
    ];
  };
  const check = async () => {
    await clock.advance(700);
    if (onError) return;
    const first = findFaults();
    if (first.length) {
      // only faults that last count
      await clock.advance(2500);
      const later = findFaults();
      for (const fault of first) if (later.includes(fault)) addFault(fault);
    }
    await saveScreenshot([t.name, device.width, String(++steps).padStart(2, '0'), step].join(' '));
  };

  /** Waits until one of these views has the name. */
  const waitFor = async (name: Name, listViews: () => ShownView[]) => {
    const matches = (text: string) => (typeof name === 'string' ? text === name : name.test(text));
    for (let tries = 0; tries < 50; tries++) {
      const seen = listViews().find(({ view }) => matches(nameOf(view)));
      if (seen) return seen;
      await clock.advance(250);
    }
    const others = listViews().map(({ view }) => nameOf(view));
    return fail(`there is no ${name}, only: ${others.join(' | ')}`);
  };

  const touch = async (name: Name, isTwice: boolean) => {
    step = `press ${name}`;
    const button = await waitFor(name, () => controlsOf(frontWindow()).filter(({ view }) => !isField(view)));
    step = `press ${nameOf(button.view)}${isTwice ? ' twice' : ''}`;
    const cover = await input.touch(button, isTwice);
    if (cover) fail(`${cover} lies over it`);
    await check();
  };
  /** Taps the first button with this name. */
  const press = (name: Name) => touch(name, false);
  /** Taps twice at the same place. The second tap may press something that has just appeared there. */
  const pressTwice = (name: Name) => touch(name, true);
  /** Types into the field with this name. */
  const type = async (name: Name, text: string) => {
    step = `type into ${name}`;
    const field = await waitFor(name, () => controlsOf(frontWindow()).filter(({ view }) => isField(view)));
    await input.type(field, text);
    await check();
    await input.done(field, text);
  };
  /** Types each text into the field of its name. */
  const fill = async (form: Record<string, string>) => {
    for (const [name, text] of Object.entries(form)) await type(name, text);
  };
  /** Waits until a text is visible in the front window. */
  const waitForText = (text: Name) => waitFor(text, () => frontWindow().views.filter(({ view }) => isText(view)));

  /** Taps a push message that opens this page of the app. */
  const pressMessage = async (page: string) => {
    step = `press a message that leads to ${page}`;
    const data = { deepLink: `diravedovuvoz://${page}`, payload: 'New' };
    const trigger = { type: 'push', payload: data, remoteMessage: { data } };
    const content = { title: 'News', body: 'For you', data };
    sendModuleEvent('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', {
      actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
      notification: { date: clock.now(), request: { identifier: `message ${steps}`, content, trigger } },
    });
    await check();
  };

  await check();
  return {
    press,
    pressTwice,
    type,
    fill,
    waitForText,
    pressMessage,
    frontWindow,
    saveScreenshot,
    /** The keys under which the app has stored something on the phone. */
    storedKeys: () => storedKeys(storage),
    advance: clock.advance,
  };
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;
