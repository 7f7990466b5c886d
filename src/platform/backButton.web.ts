import type { Unsubscribe } from '@/types/device';

export const onBackButton =
  (_listener: () => boolean): Unsubscribe =>
  () => {};
