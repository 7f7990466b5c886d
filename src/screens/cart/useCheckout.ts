/*
 * Takes the guest from the cart to the checkout, or shows what stands in the way. A press runs
 * checkCart, and follow turns its finding into navigation, a question or a refusal. Between
 * presses, judge checks the offer in the background. Both paths keep their finding in the same
 * state, and it counts only while holdsFor accepts it for the current cart.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { clickName } from '@/services/clickNames';
import { isCartGone } from '@/store/cart/lostCart';
import { renewStores } from '@/store/location/renewStores';
import { refusalOf } from '@/store/operation';
import { allLines } from '@/utils/cartLines';
import { offerOn } from '@/utils/offers';
import { reportCheckout, reportCheckoutPress, reportClick } from './cartEvents';
import { checkCart, holdsFor, isFit, judgeOffer } from './checkCart';
import { type Finding, reactionTo, type Way } from './reactions';
import type { Teller } from './useTeller';

export interface Question {
  title: string;
  message: string;
  ways: readonly Way[];
}

/** The way from the cart to the checkout, and what prevents it. */
export const useCheckout = ({ refuse }: Pick<Teller, 'refuse'>) => {
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const [last, setLast] = useState<Finding>();
  const [question, ask] = useState<Question>();
  const [isChecking, run] = useBusy();
  // Derived on each render, so a finding that no longer fits the cart drops out by itself and a
  // new background check can become due.
  const finding = last && holdsFor(last, cart) ? last : undefined;

  // The check that is running. Callers that come meanwhile get the same promise instead of
  // starting another check, and a failed check is cleared as well, so the next call starts afresh.
  const judging = useRef<Promise<Finding>>(undefined);
  const judge = () => {
    const running =
      judging.current ??
      dispatch(judgeOffer())
        .then((found) => {
          setLast(found);
          // A background finding is otherwise only stored. A cart that is gone is reported at
          // once.
          if (isCartGone(found)) refuse(found);
          return found;
        })
        .finally(() => {
          judging.current = undefined;
        });
    judging.current = running;
    return running;
  };
  // check the offer again whenever the order has changed
  const isUnjudged = offerOn(cart.Cart, []) !== null && !finding && !cart.isLoading && !isChecking;
  // useIsFocused has to stand first: after a false isUnjudged, && would skip the hook, and React
  // needs the same hooks on every render.
  const isDue = useIsFocused() && isUnjudged;
  useOnChange([isDue], () => {
    if (isDue) void judge();
  });

  /** Shows a finding, or opens the checkout if there is none. */
  const follow = (found: Finding) => {
    // A fit finding is kept too. While it holds, no background check is due.
    setLast(found);
    if (isFit(found)) {
      dispatch(reportCheckout());
      navigate('QELCheckout');
      return;
    }
    // the order bar then shows that the restaurant has closed
    void dispatch(renewStores());
    // Reads the lines from the store at this moment, because the cart of this render may be older
    // than the check that was awaited.
    const { asks, text, isOnLines, mustChange } = dispatch((_, getState) =>
      reactionTo(found, allLines(getState().cartReducer)),
    );
    const message = text ? t(text) : found.message;
    // Without a title of its own, the question takes the first sentence. "We are closed. Pick
    // another time." gives the title "We are closed" and the message "Pick another time."; a
    // single sentence becomes the title, with an empty message.
    const [, first = message, rest = ''] = /^(.*?)\. (.*)$/s.exec(message) ?? [];
    if (asks)
      ask({ ...(asks.title ? { title: t(asks.title), message } : { title: first, message: rest }), ways: asks.ways });
    else if (!isOnLines && !mustChange) refuse({ code: found.code, message });
  };

  const checkOut = async () => {
    dispatch(reportCheckoutPress());
    reportClick(clickName('cart.checkout'));
    // A check that throws gives undefined and ends in the general refusal below.
    const found = await dispatch(checkCart()).catch(() => undefined);
    // the guest may have left meanwhile
    if (!navigation.isFocused()) return;
    if (found) follow(found);
    else refuse(refusalOf());
  };

  return {
    finding,
    /** Checks whether the offer on the cart is valid. */
    judge,
    mustChange: finding && reactionTo(finding, allLines(cart)).mustChange,
    question,
    closeQuestion: () => ask(undefined),
    isChecking,
    checkOut: () => run(checkOut),
    follow,
  };
};
