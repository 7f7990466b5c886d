import type { Unsubscribe, UpdatePolicy } from '@/types/device';

/** A browser loads the newest code by itself. */
export const followUpdates =
  (_policy: UpdatePolicy): Unsubscribe =>
  () => {};
