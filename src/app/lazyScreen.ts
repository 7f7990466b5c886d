import { type ComponentType, createElement, lazy, useState } from 'react';
import { loadIcons } from '@/icons/tables';
import { isConnected } from '@/platform/network';

const loads: (() => Promise<unknown>)[] = [];
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const TRIES = 5;

/** A piece that the network withholds is asked for until it comes; with a network, what keeps failing is broken. */
const insist = async <T>(load: () => Promise<T>): Promise<T> => {
  for (let tries = 1; ; tries++) {
    try {
      return await load();
    } catch (error) {
      if (tries >= TRIES && (await isConnected())) throw error;
      await pause(1000);
    }
  }
};

/** A screen whose code is fetched apart from the first load. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  let loaded: ComponentType<Props> | undefined;
  const fetch = async () => {
    // no screen is drawn without its icons
    const [screen] = await Promise.all([loaded ?? insist(load), insist(loadIcons)]);
    loaded = screen;
    return screen;
  };
  loads.push(fetch);
  const newLazy = (): ComponentType<Props> =>
    lazy(async () => {
      try {
        return { default: await fetch() };
      } catch (error) {
        // it would fail for good: whoever tries again finds another
        Awaited = newLazy();
        throw error;
      }
    });
  let Awaited = newLazy();
  // what is there is drawn at once: `lazy` would first leave the screen empty for a moment
  return (props: Props) => createElement(useState(() => loaded ?? Awaited)[0], props);
};

/** Fetches the screens' code ahead, one after the other, once the first screen is at rest. */
export const fetchScreensAhead = async () => {
  for (const load of loads) await load().catch((error) => console.warn('A screen is missing', error));
};
