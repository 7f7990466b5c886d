/*
 * Loads a suggested dish, keeps the choices made for it and puts it in the cart. The loaded detail
 * feeds the selection state, optionally with first choices filled in, and save sends the current
 * selection through add. A failed order refreshes the dish and shows a toast, while a successful
 * one tells the caller through its two callbacks.
 */
import { useRef } from 'react';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useMenuProduct } from '@/hooks/useMenu';
import { addChosenProduct } from '../orderProduct';
import { type ProductChoices, selectChoice, startProductChoices } from '../productChoices';
import { viewOf } from '../productView';
import { showDishFailure } from '../showDishFailure';
import { useLostChoicesToast, useProductChoices } from '../useProductChoices';

export interface AddOnOptions {
  productId: string;
  /** Selects the first choice of groups without a default. */
  selectsFirst?: boolean;
  /** Closes the choices after the dish was added. */
  onDone: () => void;
  /** Called when the dish is in the cart. */
  onAdded: () => void;
}

/** The state of a suggested dish whose choices are made where it is offered. */
export const useAddOn = ({ productId, selectsFirst = false, onDone, onAdded }: AddOnOptions) => {
  const dispatch = useAppDispatch();
  const { detail, failure, isGone, reload, refresh } = useMenuProduct(productId);
  // Stays undefined until the detail has loaded, and without selectsFirst, so the selection then
  // starts without choices from here.
  const initialChoices = selectsFirst && detail ? withFirstChoices(startProductChoices(detail)).chosen : undefined;
  const selectionState = useProductChoices(detail, undefined, initialChoices);
  const [isSaving, run] = useBusyButton();
  const toasts = useRef<ToastHandle>(null);

  const add = async (wanted: ProductChoices) => {
    const outcome = await dispatch(addChosenProduct(wanted, viewOf(wanted).price, '', true));
    if (!outcome.ok) {
      // The refresh isn't awaited, so the failure shows at once. Neither callback runs, which
      // leaves the choices open for another try.
      void refresh();
      return showDishFailure(toasts, wanted.detail.product.name, outcome.message);
    }
    // The ref is empty once the toast component has unmounted, for example when the guest closed
    // the choices during the request. There is nothing left to close then, but onAdded must still
    // run because the dish is in the cart.
    if (toasts.current) onDone();
    onAdded();
  };
  const { selection } = selectionState;
  useLostChoicesToast(selection, toasts);
  return {
    ...selectionState,
    failure,
    isGone,
    reload,
    toasts,
    isSaving,
    save: () => selection && run(() => add(selection)),
  };
};

/**
 * Sections are worked out once, from the selection passed in, and each step builds on the result
 * of the one before. Sections that would appear only after one of these choices are not visited.
 */
export const withFirstChoices = (selection: ProductChoices) =>
  viewOf(selection)
    .sections.filter(({ kind, taken, group }) => kind === 'listed' && taken === 0 && !group.supportQty)
    .reduce((before, { options }) => {
      // With options A (not available), B and C, this takes B. A group without an available option
      // stays empty.
      const first = options.find(({ choice }) => choice.isAvailable);
      return first ? selectChoice(before, first.key) : before;
    }, selection);
