import type { SuggestedProduct } from '@/types/product';

export interface SuggestedCellProps {
  headerText: string;
  products: readonly SuggestedProduct[];
  page: 'HOME' | 'CART';
  /** Something is to be settled before a dish can go into the cart: it then calls `go`. */
  before?: (go: () => void) => void;
  /** Tells that a dish is in the cart, or why it is not. */
  onAdded: (refusal?: string) => void;
  /** Leads to all there is. */
  link?: { text: string; onPress: () => void };
}

/** A few dishes that go well with the order. A press adds one, or leads to where its choices are made. */
export const QELSuggestedCell = (_props: SuggestedCellProps) => null;
