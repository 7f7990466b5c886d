import { type ComponentType, createElement, lazy, useState } from 'react';
import { loadIcons } from '@/icons/tables';
import { isConnected } from '@/platform/network';

const loads: (() => Promise<unknown>)[] = [];
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const TRIES = 5;

/** Loads code. Without a network it tries again until it succeeds; with one, a repeated failure is an error. */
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

/** A screen whose code is not part of the first load. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  let loaded: ComponentType<Props> | undefined;
  const fetch = async () => {
    // every screen needs the icons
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
        // a failed `lazy` component fails for ever, so the next attempt needs a new one
        Awaited = newLazy();
        throw error;
      }
    });
  let Awaited = newLazy();
  // if the code is already there, render it directly: `lazy` would first show an empty screen
  return (props: Props) => createElement(useState(() => loaded ?? Awaited)[0], props);
};

/** Loads the code of the other screens in the background, one after another, once the first screen is idle. */
export const fetchScreensAhead = async () => {
  for (const load of loads) await load().catch((error) => console.warn('A screen is missing', error));
};
