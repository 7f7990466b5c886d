import type { Unsubscribe } from '@/types/device';

/** Browsers show only the titles of their tabs. */
export const hideInAppSwitcher = (): Unsubscribe => () => {};
