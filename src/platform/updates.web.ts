import type { Unsubscribe } from '@/types/device';

/** A browser always loads the newest code. */
export const watchForUpdates = (): Unsubscribe => () => {};
