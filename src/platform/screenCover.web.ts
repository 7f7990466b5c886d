import type { Unsubscribe } from '@/types/device';

/** A browser's list of tabs shows no more than their titles. */
export const coverWhenAway = (): Unsubscribe => () => {};
