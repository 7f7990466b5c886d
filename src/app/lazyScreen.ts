import { type ComponentType, createElement, lazy, useState } from 'react';
import { loadIcons } from '@/icons/tables';
import { isConnected } from '@/platform/network';

const screenLoaders: (() => Promise<unknown>)[] = [];
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const MAX_TRIES = 5;

/** Loads code. Without a network it tries again until it succeeds; with one, a repeated failure is an error. */
const loadWithRetries = async <T>(load: () => Promise<T>): Promise<T> => {
  for (let tries = 1; ; tries++) {
    try {
      return await load();
    } catch (error) {
      if (tries >= MAX_TRIES && (await isConnected())) throw error;
      await pause(1000);
    }
  }
};

/** A screen whose code is not part of the first load. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  let loaded: ComponentType<Props> | undefined;
  const loadScreen = async () => {
    // every screen needs the icons
    const [screen] = await Promise.all([loaded ?? loadWithRetries(load), loadWithRetries(loadIcons)]);
    loaded = screen;
    return screen;
  };
  screenLoaders.push(loadScreen);
  const createLazy = (): ComponentType<Props> =>
    lazy(async () => {
      try {
        return { default: await loadScreen() };
      } catch (error) {
        // a failed `lazy` component fails for ever, so the next attempt needs a new one
        LazyScreen = createLazy();
        throw error;
      }
    });
  let LazyScreen = createLazy();
  // if the code is already there, render it directly: `lazy` would first show an empty screen
  return (props: Props) => createElement(useState(() => loaded ?? LazyScreen)[0], props);
};

/** Loads the code of the other screens in the background, one after another, once the first screen is idle. */
export const preloadScreens = async () => {
  for (const load of screenLoaders) await load().catch((error) => console.warn('A screen is missing', error));
};
