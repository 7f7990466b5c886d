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
   * Lets the guest set up the order anew, or above all its time. Ends when the last sheet is gone, with whether they
   * confirmed something.
   */
  change: (isForTime?: boolean) => Promise<boolean>;
  /**
   * Confirms what the guest was offered elsewhere. `told` ends when they have read what that has cost the cart. A sheet
   * that has offered it is closed by `leave` first; after a mere refusal it stays.
   */
  take: (choice: Choice, leave?: () => Promise<unknown>) => Promise<{ refusal: string; told: Promise<void> }>;
}

type Shown =
  | { kind: 'setup'; begun?: Draft; isForTime?: boolean }
  | { kind: 'left'; names: string[]; formerWay?: Setup['handoff'] }
  | { kind: 'deal' };

/** The sheet in which a guest says how, where and when they want the order, and those that tell what came of it. */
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
  /** What the guest had begun when they went to look for a restaurant or an address. */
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
    // after a change from elsewhere the sheet opens anew, with that
    if (!ended.refusal || ended.isOvertaken) close();
    // the guest reads it and goes on
    else if (isOpen.current) attempt.current = undefined;
  };

  const ask = async (formerWay = way, draft?: Draft, isForTime?: boolean): Promise<boolean> => {
    await show({ kind: 'setup', begun: draft, isForTime });
    if (begun.current) return search(begun.current, formerWay);
    const ended = await attempt.current;
    attempt.current = undefined;
    // closed too early to be told
    if (ended?.refusal) return ask(formerWay);
    dispatch(discardChoice());
    await tellLoss(formerWay, ended?.isDealLost);
    return ended !== undefined;
  };

  /** Whoever comes back without a find goes on where they were. */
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
      // a mere refusal leaves the selection as it was: the sheet that led here comes back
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
