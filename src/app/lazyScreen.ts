import { type ComponentType, lazy } from 'react';

const loads: (() => Promise<unknown>)[] = [];
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** A piece of the app that the network withholds is asked for until it comes: giving up would leave a blank page. */
const insist = async <T>(load: () => Promise<T>): Promise<T> => {
  for (;;) {
    try {
      return await load();
    } catch {
      await pause(1000);
    }
  }
};

/** A screen whose code is fetched apart from the first load. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  loads.push(load);
  return lazy(async () => ({ default: await insist(load) }));
};

/** Fetches the screens' code ahead, one after the other, once the first screen is at rest. */
export const fetchScreensAhead = async () => {
  for (const load of loads) await insist(load);
};
