import type { Clock } from './clock.ts';

export type System = 'android' | 'ios';

/** How large phones of these widths are, in points; what the system's own bars take of their height, and its keyboard. */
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

/** What the stand-ins know of the phone that they belong to. */
export interface Device {
  system: System;
  width: number;
  height: number;
  insets: { top: number; right: number; bottom: number; left: number };
  keyboardHeight: number;
  /** The font files that the app has loaded, by family. */
  fonts: Map<string, string>;
  clock: Clock;
  /** Takes what went wrong in the app. */
  report: (error: unknown) => void;
}

export const deviceOf = (system: System, width: Width) => {
  const { height, top, bottom, keyboard } = sizes[system][width];
  return { system, width, height, insets: { top, right: 0, bottom, left: 0 }, keyboardHeight: keyboard };
};
