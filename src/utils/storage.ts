import { getItem, setItem } from '@/platform/keyValueStore';

/** The device's value for a key; undefined if there is none or it cannot be read. */
export const getData = (key: string): Promise<string | undefined> =>
  getItem(key).then(
    (value) => value ?? undefined,
    () => undefined,
  );

/** Stores a value. Failures are ignored. */
export const storeAsyncData = (key: string, value: string): Promise<void> => setItem(key, value).catch(() => {});
