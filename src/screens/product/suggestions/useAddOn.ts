import { useRef } from 'react';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useMenuProduct } from '@/hooks/useMenu';
import { addProduct } from '../orderProduct';
import { viewOf } from '../productView';
import { choose, type Selection, startSelection } from '../selection';
import { useLossNotice, useSelection } from '../useSelection';

export interface AddOn {
  productId: string;
  /** Selects the first choice of groups without a default. */
  takesFirst?: boolean;
  /** Closes the choices after the dish was added. */
  onDone: () => void;
  /** Called when the dish is in the cart. */
  onAdded: () => void;
}

/** The state of a suggested dish whose choices are made where it is offered. */
export const useAddOn = ({ productId, takesFirst = false, onDone, onAdded }: AddOn) => {
  const dispatch = useAppDispatch();
  const { detail, failure, isGone, reload, refresh } = useMenuProduct(productId);
  const first = takesFirst && detail ? withFirstChoices(startSelection(detail)).chosen : undefined;
  const choosing = useSelection(detail, undefined, first);
  const [isSaving, run] = useBusy();
  const toasts = useRef<ToastHandle>(null);

  const add = async (wanted: Selection) => {
    const added = await dispatch(addProduct(wanted, viewOf(wanted).price, '', true));
    if (!added.ok) {
      void refresh();
      return toastAt(toasts, { type: 'error', message: added.message, stays: true });
    }
    if (toasts.current) onDone();
    onAdded();
  };
  const { selection } = choosing;
  useLossNotice(selection, toasts);
  return { ...choosing, failure, isGone, reload, toasts, isSaving, save: () => selection && run(() => add(selection)) };
};

export const withFirstChoices = (selection: Selection) =>
  viewOf(selection)
    .sections.filter(({ kind, taken, group }) => kind === 'listed' && taken === 0 && !group.supportQty)
    .reduce((before, { options }) => {
      const first = options.find(({ choice }) => choice.isAvailable);
      return first ? choose(before, first.key) : before;
    }, selection);
