import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useSheet } from '@/hooks/useSheet';
import {
  confirmedSelection,
  discardUnconfirmedSetup,
  type OrderSetupChange,
  type OrderSetupValues,
  setupFromSelection,
} from '@/store/cart/selection';
import { refusalOf } from '@/store/operation';
import type { RootState } from '@/store/state';
import { removedItemsMessage } from '../order/removedItemsMessage';
import { QELModal } from '../QELModal';
import { showToastOnCurrentScreen } from '../QELToastMessage';
import { CartValidationModal } from './CartValidationModal';
import { type ConfirmSetupResult, confirmSetup } from './confirmSetup';
import type { SetupDraft } from './draft';
import { OrderSetupForm } from './OrderSetupForm';
import { openStoreSearchWithSetup } from './openStoreSearch';
import { QELDealNoLongerApplicableModal } from './QELDealNoLongerApplicableModal';

export interface OrderSetupHandle {
  /**
   * Opens the order sheet, with `isTimeChange` at its times. Resolves after the last sheet has closed, with whether the
   * guest confirmed something.
   */
  openSheet: (isTimeChange?: boolean) => Promise<boolean>;
  /**
   * Confirms a choice that was offered elsewhere. `messagesClosed` resolves when the guest has read what the cart has
   * lost. `closeSheet` closes the sheet that offered the choice; after a plain refusal that sheet stays open.
   */
  confirmChange: (
    change: OrderSetupChange,
    closeSheet?: () => Promise<unknown>,
  ) => Promise<{ refusal: string; messagesClosed: Promise<void> }>;
}

type OpenSheet =
  | { kind: 'setup'; draft?: SetupDraft; isTimeChange?: boolean }
  | { kind: 'removed'; names: string[]; formerHandoff?: OrderSetupValues['handoff'] }
  | { kind: 'deal' };

/** The order sheet, and the sheets that show the results of a change. */
export const QELOverlayTab = ({ ref }: { ref: Ref<OrderSetupHandle> }) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const handoff = selection.handoff?.handoff;
  const { shown, isOpen, show, close, modal } = useSheet<OpenSheet>();
  const [isBusy, setBusy] = useState(false);
  const [refusal, setRefusal] = useState('');
  const confirmation = useRef<Promise<ConfirmSetupResult>>(undefined);
  const removedNames = useRef<string[]>([]);
  /** What the guest had changed before they searched for a restaurant or an address. */
  const searchDraft = useRef<SetupDraft>(undefined);

  const send = (setup: OrderSetupValues): Promise<ConfirmSetupResult> =>
    dispatch(confirmSetup(setup)).catch(() => ({ refusal: refusalOf().message, removedNames: [], isDealLost: false }));

  const confirm = async (setup: OrderSetupValues) => {
    if (confirmation.current) return;
    setBusy(true);
    setRefusal('');
    confirmation.current = send(setup);
    const result = await confirmation.current;
    setBusy(false);
    setRefusal(result.refusal);
    removedNames.current.push(...result.removedNames);
    // if the selection was changed elsewhere, the sheet opens again with it
    if (!result.refusal || result.isCartChanged) close();
    // the guest reads the refusal and can go on
    else if (isOpen.current) confirmation.current = undefined;
  };

  const showSetup = async (formerHandoff = handoff, draft?: SetupDraft, isTimeChange?: boolean): Promise<boolean> => {
    await show({ kind: 'setup', draft, isTimeChange });
    if (searchDraft.current) return search(searchDraft.current, formerHandoff);
    const result = await confirmation.current;
    confirmation.current = undefined;
    // the sheet was closed before the refusal could be shown
    if (result?.refusal && navigation.isFocused()) return showSetup(formerHandoff);
    dispatch(discardUnconfirmedSetup());
    await showLosses(formerHandoff, result?.isDealLost, result?.refusal);
    return result !== undefined;
  };

  /** If the guest returns without a result, the sheet opens again as it was. */
  const search = async (draft: SetupDraft, formerHandoff?: OrderSetupValues['handoff']): Promise<boolean> => {
    searchDraft.current = undefined;
    dispatch(discardUnconfirmedSetup());
    const currentSelection = () => getState().cartReducer.store;
    const before = currentSelection();
    openStoreSearchWithSetup({ handoff: draft.handoff, time: draft.time ?? '' });
    await new Promise<void>((resolve) => {
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });
    if (currentSelection() === before) return showSetup(formerHandoff, draft);
    await showLosses(formerHandoff);
    return true;
  };

  /** There can be a refusal only if the guest has opened another screen: otherwise the setup shows it. */
  const showLosses = async (formerHandoff?: OrderSetupValues['handoff'], isDealLost = false, refusal = '') => {
    const names = removedNames.current.splice(0);
    if (!navigation.isFocused()) {
      // a sheet would wait until the guest returns, perhaps after the order
      const message = [refusal, names.length > 0 && removedItemsMessage(names)].filter(Boolean).join(' ');
      return showToastOnCurrentScreen({ type: 'error', message, timeout: 6000 });
    }
    if (names.length) await show({ kind: 'removed', names, formerHandoff });
    if (isDealLost) await show({ kind: 'deal' });
  };

  useImperativeHandle(ref, () => ({
    openSheet: async (isTimeChange) => {
      if (isOpen.current) return false;
      setRefusal('');
      return showSetup(handoff, undefined, isTimeChange);
    },
    confirmChange: async (change, closeSheet) => {
      const before = getState().cartReducer.store;
      const result = await send(setupFromSelection(confirmedSelection(selection), change));
      // a plain refusal has not changed the selection, so the previous sheet opens again
      if (getState().cartReducer.store !== before) dispatch(discardUnconfirmedSetup());
      removedNames.current.push(...result.removedNames);
      const showMessages = async () => {
        if (!result.refusal || result.removedNames.length) await closeSheet?.();
        await showLosses(handoff, result.isDealLost);
      };
      return { refusal: result.refusal, messagesClosed: showMessages() };
    },
  }));

  if (!shown) return null;
  return (
    <QELModal
      {...modal}
      Content={
        shown.kind === 'setup' ? (
          <OrderSetupForm
            isBusy={isBusy}
            refusal={refusal}
            onChange={() => setRefusal('')}
            initialDraft={shown.draft}
            isTimeChange={shown.isTimeChange}
            onConfirm={(setup) => void confirm(setup)}
            onSearch={(draft) => {
              if (isBusy) return;
              searchDraft.current = draft;
              void close();
            }}
            onClose={() => void close()}
          />
        ) : shown.kind === 'removed' ? (
          <CartValidationModal unavilableItem={shown.names} formerHandoff={shown.formerHandoff} onCloseModal={close} />
        ) : (
          <QELDealNoLongerApplicableModal onCloseModal={close} />
        )
      }
    />
  );
};
