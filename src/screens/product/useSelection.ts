import { useState } from 'react';
import type { CartProduct } from '@/types/cart';
import type { ProductDetail } from '@/types/product';
import { viewOf } from './productView';
import {
  carryOver,
  changeQuantity,
  choose,
  resetSelection,
  type Selection,
  startSelection,
  unchoose,
} from './selection';

/** A product as the guest puts it together on its page. As long as it is not loaded there is no view of it. */
export const useSelection = (detail: ProductDetail | null, line?: CartProduct) => {
  const [latest, setSelection] = useState<Selection>();
  const [isRefused, setRefused] = useState(false);
  if (detail && latest?.detail !== detail) {
    const start = startSelection(detail, line);
    setSelection(latest ? carryOver(latest, start) : start);
  }
  const selection = latest?.detail === detail ? latest : undefined;
  const view = selection && viewOf(selection);
  // only what was missing at the press is marked, not what a later choice opens
  if (isRefused && !view?.missing.length) setRefused(false);

  const change = (next: (before: Selection) => Selection) => setSelection((before) => before && next(before));
  return {
    selection,
    view,
    /** The guest wanted to order it while something was missing, and still is. */
    isRefused,
    refuse: () => setRefused(true),
    toggle: (key: string) => change((before) => (before.chosen[key] ? unchoose : choose)(before, key)),
    count: (key: string, by: 1 | -1) => change((before) => changeQuantity(before, key, by)),
    reset: () => change(resetSelection),
  };
};
