import { createGateway } from '../gateway/gateway.ts';
import { startApp } from './native/app.ts';
import { createClock } from './native/clock.ts';
import { type Device, deviceOf, type System, type Width } from './native/device.ts';
import { faultsOf } from './screen/faults.ts';
import { scrollIntoView, touchedAt } from './screen/finger.ts';
import { paint } from './screen/painting.ts';
import { createCamera } from './screen/picture.ts';
import { allViews, isField, isText, type View } from './screen/view.ts';
import { controlsOf, nameOf, type Seen, textOf, windowsOf } from './screen/windows.ts';

type Brand = 'pomelin' | 'doviks';
type Name = string | RegExp;

/** The phones that each errand is run on. */
export const phones = (['android', 'ios'] as const).flatMap((system) =>
  (['pomelin', 'doviks'] as const).map((brand) => ({ system, brand })),
);

/** A Wednesday noon at the restaurants. */
const NOON = '2025-01-08T18:00:00.000Z';

interface PhoneOptions {
  system: System;
  brand: Brand;
  /** In points. WIDTH names another one for all phones. */
  width?: Width;
}

/** So long, in milliseconds, a finger rests on a button. */
const PRESS = 140;

const fits = (name: Name, text = '') => (typeof name === 'string' ? text === name : name.test(text));
const fileName = (...words: unknown[]) =>
  words
    .join(' ')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .slice(0, 100);

/**
 * A phone with the app of this brand, switched on at noon in the middle of the restaurants. Each step of an errand waits
 * until the app is ready for it, and then checks the screen. The test `t` fails with all that was found.
 */
export const openPhone = async (
  t: { name: string; after: (end: () => void) => void },
  { system, brand, width = 393 }: PhoneOptions,
) => {
  /** What is wrong, and the step after which that was seen first. */
  const faults = new Map<string, string>();
  let step = 'start';
  let steps = 0;
  const note = (fault: string) => void (faults.has(fault) || faults.set(fault, step));
  const findings = () => new Error([...faults].map(([fault, step]) => `${step}: ${fault}`).join('\n'));
  /** Ends the errand. What was found before is named with it, because a test shows only its first error. */
  const fail = (why: string) => {
    note(why);
    return findings();
  };
  const report = (error: unknown) => note(String((error instanceof Error && error.stack) || error));
  const clock = createClock(NOON, report);
  const size = deviceOf(system, (Number(process.env.WIDTH) || width) as Width);
  const device: Device = { ...size, fonts: new Map(), clock, report };

  process.on('unhandledRejection', report);
  t.after(() => {
    process.off('unhandledRejection', report);
    if (faults.size) throw findings();
  });

  const gateway = createGateway({ now: NOON });
  // the home page's campaign, which opens by itself, was seen this morning
  const kept = { brand, lastPromoModalUpdated: '2025-01-08T06:00:00.000Z' };
  const { screen, sendEvent, sendModuleEvent } = startApp(device, gateway, kept);
  const keepPicture = createCamera(device, gateway);
  let keyboard = 0;

  const windows = () => windowsOf(screen.roots(), system);
  const front = () => windows().at(-1) ?? { seen: [] };

  /** Only what lasts is a fault. */
  const check = async () => {
    await clock.pass(700);
    const look = () => faultsOf(front(), { screen, device, keyboard });
    const first = look();
    if (first.length) {
      await clock.pass(2500);
      const later = look();
      for (const fault of first) if (later.includes(fault)) note(fault);
    }
    const number = String(++steps).padStart(2, '0');
    await keepPicture(fileName(t.name, device.width, number, step), () => paint({ screen, device, keyboard }));
  };

  const waitFor = async <Found>(what: Name, find: () => Found | undefined) => {
    for (let tries = 0; tries < 50; tries++) {
      const it = find();
      if (it) return it;
      await clock.pass(250);
    }
    const texts = front().seen.flatMap(({ view }) => (isText(view) ? [textOf(view)] : []));
    throw fail(`there is no ${what} on the screen, but: ${texts.join(' | ')}`);
  };
  const find = (name: Name, kind: (view: View) => boolean) =>
    waitFor(name, () => controlsOf(front()).find(({ view }) => kind(view) && fits(name, nameOf(view))));

  const touch = async (control: Seen) => {
    scrollIntoView(screen, control, device.height - keyboard);
    await clock.pass(50);
    const place = screen.placeOf(control.view);
    if (!place) throw fail('it has gone');
    const [pageX, pageY] = [place.x + place.width / 2, place.y + place.height / 2];
    const target = touchedAt(screen, windows(), pageX, pageY);
    if (!target || !allViews([control.view]).some(({ tag }) => tag === target.tag))
      throw fail(`"${target ? nameOf(target) : 'nothing'}" lies over it`);
    await tap(target, pageX, pageY);
    return [pageX, pageY] as const;
  };
  const tap = async (target: View, pageX: number, pageY: number) => {
    const point = () => ({ identifier: 0, pageX, pageY, target: target.tag, timestamp: clock.passed() });
    const send = (event: string, touches: object[]) =>
      screen.send(target, event, { ...point(), touches, changedTouches: [point()], targetTouches: touches });
    send('topTouchStart', [point()]);
    await clock.pass(PRESS);
    send('topTouchEnd', []);
  };

  /** The keyboard comes or goes. */
  const raiseKeyboard = async (height: number) => {
    keyboard = height;
    const endCoordinates = { screenX: 0, screenY: device.height - height, width: device.width, height };
    const event = { duration: 250, easing: 'keyboard', endCoordinates, isEventFromThisApp: true };
    const change = height ? 'Show' : 'Hide';
    if (system === 'ios')
      for (const name of [`keyboardWill${change}`, 'keyboardWillChangeFrame']) sendEvent(name, event);
    sendEvent(`keyboardDid${change}`, event);
    await clock.pass(350);
  };
  let typed = 0;
  const type = async (name: Name, text: string) => {
    step = `type into ${name}`;
    const { view } = await find(name, isField);
    step = `type into ${nameOf(view)}`;
    screen.send(view, 'topFocus', { target: view.tag });
    await raiseKeyboard(device.keyboardHeight);
    const field = await find(name, ({ tag }) => tag === view.tag);
    scrollIntoView(screen, field, device.height - keyboard);
    screen.send(field.view, 'topChange', { text, eventCount: ++typed, target: view.tag });
    await check();
    screen.send(view, 'topBlur', { target: view.tag, text });
    await raiseKeyboard(0);
  };

  await check();
  return {
    control: gateway.control,
    /** Touches the first button of this name. */
    press: async (name: Name) => {
      step = `press ${name}`;
      const control = await find(name, (view) => !isField(view));
      step = `press ${nameOf(control.view)}`;
      await touch(control);
      await check();
    },
    /** Touches a button twice, as people do who are used to a mouse: the second time whatever has come close to that place. */
    pressTwice: async (name: Name) => {
      step = `press ${name} twice`;
      const [x, y] = await touch(await find(name, (view) => !isField(view)));
      await clock.pass(100);
      const target = touchedAt(screen, windows(), x, y - 12);
      if (target) await tap(target, x, y - 12);
      await check();
    },
    /** Types into the field of this name. */
    type,
    /** Types each text into the field of its name. */
    fill: async (form: Record<string, string>) => {
      for (const [name, text] of Object.entries(form)) await type(name, text);
    },
    /** Waits until a text can be read in front of everything else. */
    sees: (text: Name) =>
      waitFor(text, () => front().seen.find(({ view }) => isText(view) && fits(text, textOf(view)))),
    /** Presses a message that leads to this page of the app, wherever the guest is. */
    pressMessage: async (page: string) => {
      step = `press a message that leads to ${page}`;
      const data = { deepLink: `diravedovuvoz://${page}`, payload: 'New' };
      const trigger = { type: 'push', payload: data, remoteMessage: { data } };
      const content = { title: 'News', body: 'For you', data };
      sendModuleEvent('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', {
        actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
        notification: { date: clock.now(), request: { identifier: `message ${steps}`, content, trigger } },
      });
      await check();
    },
  };
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;
