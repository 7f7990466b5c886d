import type { Unsubscribe, UpdatePolicy } from '@/types/device';

/** A browser always loads the newest code. */
export const watchForUpdates =
  (_policy: UpdatePolicy): Unsubscribe =>
  () => {};
