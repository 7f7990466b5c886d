import type { Unsubscribe, UpdatePolicy } from '@/types/device';

/** A browser always loads the newest code. */
export const followUpdates =
  (_policy: UpdatePolicy): Unsubscribe =>
  () => {};
