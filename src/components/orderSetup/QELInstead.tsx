import type { StoreLocation } from '@/types/store';

export interface InsteadProps {
  /** Why the order cannot be had as it was wanted. */
  reason: 'outOfRange' | 'notDelivering' | 'storeClosed' | 'storeClosedForPickup';
  /** What can take its place; there may be none. */
  store?: StoreLocation;
  onTake: () => void;
  /** Another address, or another restaurant. */
  onTryAnother: () => void;
  onSeeMore: () => void;
  onClose: () => void;
}

/** "Not there, but here": the restaurant that is offered in place of the one that was wanted. */
export const QELInstead = (_props: InsteadProps) => null;
