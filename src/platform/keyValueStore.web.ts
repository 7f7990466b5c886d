/*
 * Keeps texts in `localStorage`, or in a map where that does not exist, as in Node.
 */
import { reservedPrefix } from './page';

const memory = new Map<string, string>();
const inBrowser = () => typeof localStorage !== 'undefined';

export const getItem = async (key: string): Promise<string | null> =>
  inBrowser() ? localStorage.getItem(key) : (memory.get(key) ?? null);

export const setItem = async (key: string, text: string): Promise<void> => {
  if (inBrowser()) localStorage.setItem(key, text);
  else memory.set(key, text);
};

export const removeItem = async (key: string): Promise<void> => {
  if (inBrowser()) localStorage.removeItem(key);
  else memory.delete(key);
};

/**
 * Reserved entries such as `qv:device` are left out, so removing all listed keys does not remove
 * the device id.
 */
export const allKeys = async (): Promise<string[]> =>
  inBrowser() ? Object.keys(localStorage).filter((key) => !key.startsWith(reservedPrefix)) : [...memory.keys()];
