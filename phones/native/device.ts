import type { Clock } from './clock.ts';

export type System = 'android' | 'ios';

/** Heights of phones by width, of their system bars and of the keyboard, in points. */
const sizes = {
  android: {
    320: { height: 640, top: 24, bottom: 24, keyboard: 250 },
    393: { height: 851, top: 24, bottom: 24, keyboard: 300 },
  },
  ios: {
    320: { height: 568, top: 20, bottom: 0, keyboard: 253 },
    393: { height: 852, top: 59, bottom: 34, keyboard: 336 },
  },
};
export type Width = keyof (typeof sizes)['ios'];

/** The state of the phone that its stand-ins share. */
export interface Device {
  system: System;
  width: number;
  height: number;
  insets: { top: number; right: number; bottom: number; left: number };
  keyboardHeight: number;
  /** The font files that the app has loaded, by family. */
  fonts: Map<string, string>;
  clock: Clock;
  /** Reports an error in the app. */
  report: (error: unknown) => void;
}

export const deviceOf = (system: System, width: Width) => {
  const { height, top, bottom, keyboard } = sizes[system][width];
  return { system, width, height, insets: { top, right: 0, bottom, left: 0 }, keyboardHeight: keyboard };
};
