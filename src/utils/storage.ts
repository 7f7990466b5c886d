import { getItem, setItem } from '@/platform/keyValueStore';

/** What the device keeps under a key. A value that cannot be read is as good as none. */
export const getData = (key: string): Promise<string | undefined> =>
  getItem(key).then(
    (value) => value ?? undefined,
    () => undefined,
  );

/** Keeps a value if the device can; whoever stores it goes on either way. */
export const storeAsyncData = (key: string, value: string): Promise<void> => setItem(key, value).catch(() => {});
