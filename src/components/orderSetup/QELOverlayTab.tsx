import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useSheet } from '@/hooks/useSheet';
import { t } from '@/i18n/translate';
import {
  dismissChoice,
  isSameSetup,
  type OrderSetupChange,
  type OrderSetupValues,
  shownSetup,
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

/** Why the order sheet closes. Without a value, the guest has dismissed it. */
interface SetupAnswer {
  confirmation?: Promise<ConfirmSetupResult>;
  /** What the guest has changed before they search for a restaurant or an address. */
  searchDraft?: SetupDraft;
}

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
  const answer = useRef<SetupAnswer>(undefined);
  /** What the cart has lost and the guest has not read yet. */
  const losses = useRef({ names: [] as string[], isDealLost: false });
  /** More than one if the guest opens the sheet again before the last confirmation has ended. */
  const visitCount = useRef(0);

  const send = (setup: OrderSetupValues): Promise<ConfirmSetupResult> =>
    dispatch(confirmSetup(setup)).catch(() => ({ refusal: refusalOf().message, removedNames: [], isDealLost: false }));

  const keepLosses = ({ removedNames, isDealLost }: ConfirmSetupResult) => {
    losses.current.names.push(...removedNames);
    losses.current.isDealLost ||= isDealLost;
  };

  const confirm = async (setup: OrderSetupValues) => {
    if (answer.current) return;
    setBusy(true);
    setRefusal('');
    const confirmation = send(setup);
    const ownAnswer = { confirmation };
    answer.current = ownAnswer;
    const result = await confirmation;
    setRefusal(result.refusal);
    keepLosses(result);
    // the guest has closed the sheet, and may have opened it again to choose something else
    if (answer.current !== ownAnswer) return;
    setBusy(false);
    // if the selection was changed elsewhere, the sheet opens again with it
    if (!result.refusal || result.isCartChanged) close();
    // the guest reads the refusal and can go on
    else if (isOpen.current) answer.current = undefined;
  };

  const showSetup = async (options?: { draft?: SetupDraft; isTimeChange?: boolean }): Promise<boolean> => {
    setBusy(false);
    await show({ kind: 'setup', ...options });
    const { confirmation, searchDraft } = answer.current ?? {};
    answer.current = undefined;
    const result = await confirmation;
    const isLastVisit = visitCount.current === 1;
    // the sheet was closed before the refusal could be shown
    if (result?.refusal && isLastVisit && navigation.isFocused()) return showSetup();
    // a pressed link may have closed the sheet with its page
    if (!result && navigation.isFocused()) dispatch(dismissChoice());
    // if the guest returns without a result, the sheet opens again as it was
    if (searchDraft && !(await search(searchDraft))) return showSetup({ draft: searchDraft });
    if (isLastVisit) await showLosses(result?.refusal);
    return Boolean(searchDraft ?? result);
  };

  /** Opens the search. Resolves when the guest returns, with whether they have changed the order there. */
  const search = async (draft: SetupDraft) => {
    const currentSelection = () => getState().cartReducer.store;
    const before = currentSelection();
    openStoreSearchWithSetup({ handoff: draft.handoff, time: draft.time ?? '' });
    await new Promise<void>((resolve) => {
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });
    return !isSameSetup(shownSetup(currentSelection()), shownSetup(before));
  };

  /** There can be a refusal only if the guest has opened another screen: otherwise the setup shows it. */
  const showLosses = async (refusal = '') => {
    const { names, isDealLost } = losses.current;
    losses.current = { names: [], isDealLost: false };
    if (!navigation.isFocused()) {
      // a sheet would wait until the guest returns, perhaps after the order
      const texts = [
        names.length > 0 && removedItemsMessage(names),
        isDealLost && t('dealNotApplicable.dealNotApplicable'),
      ];
      const message = [refusal, ...texts].filter(Boolean).join(' ');
      return showToastOnCurrentScreen({ type: 'error', message, timeout: 6000 });
    }
    // `handoff` is from the render in which the guest began, so it is the one before the change
    if (names.length) await show({ kind: 'removed', names, formerHandoff: handoff });
    if (isDealLost) await show({ kind: 'deal' });
  };

  useImperativeHandle(ref, () => ({
    openSheet: async (isTimeChange) => {
      if (isOpen.current) return false;
      setRefusal('');
      visitCount.current += 1;
      return showSetup({ isTimeChange }).finally(() => {
        visitCount.current -= 1;
      });
    },
    confirmChange: async (change, closeSheet) => {
      const result = await send(shownSetup(selection, change));
      // the sheet that offered it stays open
      dispatch(dismissChoice());
      keepLosses(result);
      const showMessages = async () => {
        if (!result.refusal || result.removedNames.length) await closeSheet?.();
        await showLosses();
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
            onSearch={(searchDraft) => {
              if (answer.current) return;
              answer.current = { searchDraft };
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
