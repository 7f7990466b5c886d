import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useSheet } from '@/hooks/useSheet';
import { type Choice, discardChoice, onlyConfirmed, type Setup, setupOf } from '@/store/cart/selection';
import { refusalOf } from '@/store/operation';
import type { RootState } from '@/store/state';
import { QELModal } from '../QELModal';
import { CartValidationModal } from './CartValidationModal';
import { type Confirmed, confirmSetup } from './confirmSetup';
import type { Draft } from './draft';
import { OrderInfo } from './OrderInfo';
import { QELDealNoLongerApplicableModal } from './QELDealNoLongerApplicableModal';
import { openStoreSearchFor } from './ways';

export interface OrderSetupHandle {
  /**
   * Opens the order sheet, with `isForTime` at its times. Resolves after the last sheet has closed, with whether the
   * guest confirmed something.
   */
  change: (isForTime?: boolean) => Promise<boolean>;
  /**
   * Confirms a choice that was offered elsewhere. `told` resolves when the guest has read what the cart has lost.
   * `leave` closes the sheet that offered the choice; after a plain refusal that sheet stays open.
   */
  take: (choice: Choice, leave?: () => Promise<unknown>) => Promise<{ refusal: string; told: Promise<void> }>;
}

type Shown =
  | { kind: 'setup'; begun?: Draft; isForTime?: boolean }
  | { kind: 'left'; names: string[]; formerWay?: Setup['handoff'] }
  | { kind: 'deal' };

/** The order sheet, and the sheets that show the results of a change. */
export const QELOverlayTab = ({ ref }: { ref: Ref<OrderSetupHandle> }) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const way = selection.handoff?.handoff;
  const { shown, isOpen, show, close, modal } = useSheet<Shown>();
  const [isBusy, setBusy] = useState(false);
  const [refusal, setRefusal] = useState('');
  const attempt = useRef<Promise<Confirmed>>(undefined);
  const left = useRef<string[]>([]);
  /** What the guest had changed before they searched for a restaurant or an address. */
  const begun = useRef<Draft>(undefined);

  const send = (setup: Setup): Promise<Confirmed> =>
    dispatch(confirmSetup(setup)).catch(() => ({ refusal: refusalOf().message, left: [], isDealLost: false }));

  const confirm = async (setup: Setup) => {
    if (attempt.current) return;
    setBusy(true);
    setRefusal('');
    attempt.current = send(setup);
    const ended = await attempt.current;
    setBusy(false);
    setRefusal(ended.refusal);
    left.current.push(...ended.left);
    // if the selection was changed elsewhere, the sheet opens again with it
    if (!ended.refusal || ended.isOvertaken) close();
    // the guest reads the refusal and can go on
    else if (isOpen.current) attempt.current = undefined;
  };

  const ask = async (formerWay = way, draft?: Draft, isForTime?: boolean): Promise<boolean> => {
    await show({ kind: 'setup', begun: draft, isForTime });
    if (begun.current) return search(begun.current, formerWay);
    const ended = await attempt.current;
    attempt.current = undefined;
    // the sheet was closed before the refusal could be shown
    if (ended?.refusal) return ask(formerWay);
    dispatch(discardChoice());
    await tellLoss(formerWay, ended?.isDealLost);
    return ended !== undefined;
  };

  /** If the guest returns without a result, the sheet opens again as it was. */
  const search = async (draft: Draft, formerWay?: Setup['handoff']): Promise<boolean> => {
    begun.current = undefined;
    dispatch(discardChoice());
    const chosen = () => getState().cartReducer.store;
    const before = chosen();
    openStoreSearchFor({ handoff: draft.handoff, time: draft.time ?? '' });
    await new Promise<void>((resolve) => {
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });
    if (chosen() === before) return ask(formerWay, draft);
    await tellLoss(formerWay);
    return true;
  };

  const tellLoss = async (formerWay?: Setup['handoff'], isDealLost = false) => {
    const names = left.current.splice(0);
    if (names.length) await show({ kind: 'left', names, formerWay });
    if (isDealLost) await show({ kind: 'deal' });
  };

  useImperativeHandle(ref, () => ({
    change: async (isForTime) => {
      if (isOpen.current) return false;
      setRefusal('');
      return ask(way, undefined, isForTime);
    },
    take: async (choice, leave) => {
      const before = getState().cartReducer.store;
      const ended = await send(setupOf(onlyConfirmed(selection), choice));
      // a plain refusal has not changed the selection, so the previous sheet opens again
      if (getState().cartReducer.store !== before) dispatch(discardChoice());
      left.current.push(...ended.left);
      const tell = async () => {
        if (!ended.refusal || ended.left.length) await leave?.();
        await tellLoss(way, ended.isDealLost);
      };
      return { refusal: ended.refusal, told: tell() };
    },
  }));

  if (!shown) return null;
  return (
    <QELModal
      {...modal}
      Content={
        shown.kind === 'setup' ? (
          <OrderInfo
            isBusy={isBusy}
            refusal={refusal}
            onChange={() => setRefusal('')}
            begun={shown.begun}
            isForTime={shown.isForTime}
            onConfirm={(setup) => void confirm(setup)}
            onSearch={(draft) => {
              if (isBusy) return;
              begun.current = draft;
              void close();
            }}
            onClose={() => void close()}
          />
        ) : shown.kind === 'left' ? (
          <CartValidationModal unavilableItem={shown.names} formerWay={shown.formerWay} onCloseModal={close} />
        ) : (
          <QELDealNoLongerApplicableModal onCloseModal={close} />
        )
      }
    />
  );
};
