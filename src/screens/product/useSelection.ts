import { type RefObject, useEffect, useState } from 'react';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import type { CartProduct } from '@/types/cart';
import type { ProductDetail } from '@/types/product';
import { notFound } from '@/utils/cartLines';
import { viewOf } from './productView';
import {
  type Chosen,
  carryOver,
  changeQuantity,
  choose,
  resetSelection,
  type Selection,
  startSelection,
  unchoose,
} from './selection';

/**
 * The product with the guest's choices, which can start with `before`. There is no view until the product has loaded.
 */
export const useSelection = (detail: ProductDetail | null, line?: CartProduct, before?: Chosen) => {
  const [latest, setSelection] = useState<Selection>();
  const [asked, setAsked] = useState<readonly string[]>([]);
  if (detail && latest?.detail !== detail) {
    const start = startSelection(detail, line);
    const chosen = latest?.chosen ?? before;
    setSelection(chosen ? carryOver(chosen, start, latest?.detail) : start);
  }
  const selection = latest?.detail === detail ? latest : undefined;
  const view = selection && viewOf(selection);
  const refused = asked.filter((key) => view?.missing.includes(key));

  const change = (next: (before: Selection) => Selection) => setSelection((before) => before && next(before));
  return {
    selection,
    view,
    /** The keys of the sections that were missing at the last attempt to order, and still are. */
    refused,
    refuse: (missing: readonly string[] = view?.missing ?? []) => setAsked(missing),
    change,
    toggle: (key: string) => change((before) => (before.chosen[key] ? unchoose : choose)(before, key)),
    count: (key: string, by: 1 | -1) => change((before) => changeQuantity(before, key, by)),
    reset: () => change(resetSelection),
  };
};

/** Shows the names of choices that were lost when the product was loaded. */
export const useLossNotice = (selection: Selection | undefined, toasts: RefObject<ToastHandle | null>) => {
  const lost = selection?.lost;
  const name = selection?.detail.product.name ?? '';
  useEffect(() => {
    if (lost?.length) toastAt(toasts, { type: 'error', message: notFound(lost, name), stays: true });
  }, [lost, name, toasts]);
};
