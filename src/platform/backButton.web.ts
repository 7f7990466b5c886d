/*
 * Browsers have no hardware back button, so listeners are never called.
 */
import type { Unsubscribe } from '@/types/device';

export const exitApp = () => true;

export const onBackButton =
  (_listener: () => boolean): Unsubscribe =>
  () => {};
