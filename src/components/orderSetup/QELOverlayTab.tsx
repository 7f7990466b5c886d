import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useSheet } from '@/hooks/useSheet';
import { t } from '@/i18n/translate';
import { type OrderSetupChange, type OrderSetupValues, shownSetup } from '@/store/cart/selection';
import { refusalOf } from '@/store/operation';
import type { RootState } from '@/store/state';
import { removedItemsMessage } from '../order/removedItemsMessage';
import { QELModal } from '../QELModal';
import { showToastOnCurrentScreen } from '../QELToastMessage';
import { CartValidationModal } from './CartValidationModal';
import { type ConfirmSetupResult, confirmationCount, confirmSetup } from './confirmSetup';
import { chosenTime, type SetupChoice, type SetupDraft, startSetupDraft } from './draft';
import { OrderSetupForm } from './OrderSetupForm';
import { openStoreSearchWithSetup } from './openStoreSearch';
import { QELDealNoLongerApplicableModal } from './QELDealNoLongerApplicableModal';

export interface OrderSheetOptions {
  /** What a message has offered. */
  choice?: SetupChoice;
  /** The sheet opens at its times. */
  isTimeChange?: boolean;
}

export interface OrderSetupHandle {
  /** Resolves after the last sheet has closed, to true if the guest confirmed something. */
  openSheet: (options?: OrderSheetOptions) => Promise<boolean>;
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
  | { kind: 'setup'; draft: SetupDraft; isTimeChange?: boolean }
  | { kind: 'removed'; names: string[]; formerHandoff?: OrderSetupValues['handoff'] }
  | { kind: 'deal' };

/** Why the order sheet closes: the guest has confirmed (then there is a `confirmation`), or goes to the search. */
interface SetupAnswer {
  draft: SetupDraft;
  confirmation?: Promise<ConfirmSetupResult>;
}

/** The order sheet, and the sheets that show the results of a change. */
export const QELOverlayTab = ({ ref }: { ref: Ref<OrderSetupHandle> }) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const handoff = selection.handoff?.handoff;
  const groupOrderId = useAppSelector(({ cartReducer }) => cartReducer.groupOrder.groupOrderId);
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

  const confirm = async (setup: OrderSetupValues, draft: SetupDraft) => {
    if (answer.current) return;
    setBusy(true);
    setRefusal('');
    const confirmation = send(setup);
    const ownAnswer = { draft, confirmation };
    answer.current = ownAnswer;
    const result = await confirmation;
    setBusy(false);
    setRefusal(result.refusal);
    keepLosses(result);
    // the guest has closed the sheet, and may have opened it again to choose something else
    if (answer.current !== ownAnswer) return;
    if (!result.refusal) void close();
    // the guest reads the refusal and can go on
    else if (isOpen.current) answer.current = undefined;
  };

  /** Opens the order sheet. After a refusal or a search without a result, opens it again with the same draft. */
  const showSetup = async (draft: SetupDraft, isTimeChange?: boolean): Promise<boolean> => {
    await show({ kind: 'setup', draft, isTimeChange });
    const given = answer.current;
    answer.current = undefined;
    const result = await given?.confirmation;
    const isLastVisit = visitCount.current === 1;
    // the sheet was closed before the refusal could be shown
    if (given && result?.refusal && isLastVisit && navigation.isFocused()) return showSetup(given.draft);
    // if the guest returns without a result, the sheet opens again as it was
    if (given && !result && !(await search(given.draft))) return showSetup(given.draft);
    if (isLastVisit) await showLosses(result?.refusal);
    return given !== undefined;
  };

  /** Opens the search. Resolves when the guest returns, to true if they confirmed something there. */
  const search = async (draft: SetupDraft) => {
    const before = confirmationCount();
    const time = chosenTime(draft, shownSetup(getState().cartReducer.store));
    openStoreSearchWithSetup({ handoff: draft.handoff, time });
    await new Promise<void>((resolve) => {
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });
    return confirmationCount() > before;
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
    openSheet: async ({ choice, isTimeChange } = {}) => {
      if (isOpen.current) return false;
      setRefusal('');
      visitCount.current += 1;
      return showSetup(startSetupDraft(getState().cartReducer, choice), isTimeChange).finally(() => {
        visitCount.current -= 1;
      });
    },
    confirmChange: async (change, closeSheet) => {
      const result = await send(shownSetup(selection, change));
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
            key={groupOrderId}
            isBusy={isBusy}
            refusal={refusal}
            onChange={() => setRefusal('')}
            initialDraft={shown.draft}
            isTimeChange={shown.isTimeChange}
            onConfirm={(...chosen) => void confirm(...chosen)}
            onSearch={(draft) => {
              if (answer.current) return;
              answer.current = { draft };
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
