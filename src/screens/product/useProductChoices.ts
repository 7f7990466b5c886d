import { type RefObject, useEffect, useState } from 'react';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import type { CartProduct } from '@/types/cart';
import type { ProductDetail } from '@/types/product';
import { notFound } from '@/utils/cartLines';
import {
  type ChosenQuantities,
  changeQuantity,
  deselectChoice,
  type ProductChoices,
  resetToRecipe,
  selectChoice,
  startProductChoices,
  transferChoices,
} from './productChoices';
import { viewOf } from './productView';

/**
 * The product with the guest's choices, which can start with `initialChoices`. There is no view until the product has
 * loaded.
 */
export const useProductChoices = (
  detail: ProductDetail | null,
  line?: CartProduct,
  initialChoices?: ChosenQuantities,
) => {
  const [storedSelection, setSelection] = useState<ProductChoices>();
  const [lastMissing, setLastMissing] = useState<readonly string[]>([]);
  if (detail && storedSelection?.detail !== detail) {
    const start = startProductChoices(detail, line);
    const chosen = storedSelection?.chosen ?? initialChoices;
    setSelection(chosen ? transferChoices(chosen, start, storedSelection?.detail) : start);
  }
  const selection = storedSelection?.detail === detail ? storedSelection : undefined;
  const view = selection && viewOf(selection);
  const markedMissing = lastMissing.filter((key) => view?.missing.includes(key));

  const changeSelection = (next: (before: ProductChoices) => ProductChoices) =>
    setSelection((before) => before && next(before));
  return {
    selection,
    view,
    /** The keys of the sections that were missing at the last attempt to order, and still are. */
    markedMissing,
    markMissing: (missing: readonly string[] = view?.missing ?? []) => setLastMissing(missing),
    changeSelection,
    toggle: (key: string) =>
      changeSelection((before) => (before.chosen[key] ? deselectChoice : selectChoice)(before, key)),
    changeQuantity: (key: string, by: 1 | -1) => changeSelection((before) => changeQuantity(before, key, by)),
    reset: () => changeSelection(resetToRecipe),
  };
};

/** Shows the names of choices that were lost when the product was loaded. */
export const useLostChoicesToast = (selection: ProductChoices | undefined, toasts: RefObject<ToastHandle | null>) => {
  const lostNames = selection?.lostNames;
  const name = selection?.detail.product.name ?? '';
  useEffect(() => {
    if (lostNames?.length)
      showToastInArea(toasts, { type: 'error', message: notFound(lostNames, name), staysOpen: true });
  }, [lostNames, name, toasts]);
};
