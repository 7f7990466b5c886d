import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { isAnySheetOpen, waitForOpenSheets } from '@/hooks/openSheets';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { t } from '@/i18n/translate';
import { clickName } from '@/services/clickNames';
import { isCartGone } from '@/store/cart/cartRefusals';
import { refusalOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { dishesOf } from '@/utils/cartContents';
import { allLines } from '@/utils/cartLines';
import { appliedOffer } from '@/utils/offers';
import { reportCheckoutOpened, reportCheckoutPress, reportClick } from './cartEvents';
import { checkCart, checkOffer, isCheckPassed, isCurrentResult } from './checkCart';
import { type Alternative, type CheckResult, reactionTo } from './reactions';
import type { CartMessages } from './useCartMessages';

export interface CheckoutProblem {
  title: string;
  message: string;
  alternatives: readonly Alternative[];
}

/** Whether the guest has changed the order since this check, or is just changing it. */
const isOrderChanged = (result: CheckResult) => (_: AppDispatch, getState: () => RootState) => {
  const { cartReducer } = getState();
  return cartReducer.isLoading || !isCurrentResult(result, cartReducer);
};

/** Checks the cart, and opens the checkout or shows what prevents it. */
export const useCartCheck = ({ showRefusal }: Pick<CartMessages, 'showRefusal'>) => {
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const utensils = useMenuUtensils();
  const [checkResult, setCheckResult] = useState<CheckResult>();
  const problemSheet = useSheet<CheckoutProblem>();
  const [isChecking, run] = useBusyButton();
  // it does not come back with the old order: the restaurant may accept that by now
  if (checkResult && !isCurrentResult(checkResult, cart)) setCheckResult(undefined);

  const runningCheck = useRef<Promise<CheckResult>>(undefined);
  const checkCurrentOffer = () => {
    const check =
      runningCheck.current ??
      dispatch(checkOffer())
        .then((newResult) => {
          setCheckResult(newResult);
          if (isCartGone(newResult)) showRefusal(newResult);
          return newResult;
        })
        .finally(() => {
          runningCheck.current = undefined;
        });
    runningCheck.current = check;
    return check;
  };
  // check the offer again whenever the order has changed
  const isOfferUnchecked = appliedOffer(cart.Cart, []) !== null && !checkResult && !cart.isLoading && !isChecking;
  const mustCheckOffer = useIsFocused() && isOfferUnchecked;
  useOnChange([mustCheckOffer], () => {
    if (mustCheckOffer) void checkCurrentOffer();
  });

  /** Opens the checkout, or shows the problem. */
  const showResult = (newResult: CheckResult) => {
    setCheckResult(newResult);
    if (isCheckPassed(newResult)) {
      dispatch(reportCheckoutOpened());
      navigate('QELCheckout');
      return;
    }
    const { sheet, text, isShownOnLines, mustChange } = dispatch((_, getState) =>
      reactionTo(newResult, dishesOf(allLines(getState().cartReducer), utensils)),
    );
    const message = text ? t(text) : newResult.message;
    const [, firstSentence = message, otherSentences = ''] = /^(.*?)\. (.*)$/s.exec(message) ?? [];
    if (sheet)
      void problemSheet.show({
        ...(sheet.title ? { title: t(sheet.title), message } : { title: firstSentence, message: otherSentences }),
        alternatives: sheet.alternatives,
      });
    else if (!isShownOnLines && !mustChange) showRefusal({ code: newResult.code, message });
  };

  const checkOut = async () => {
    dispatch(reportCheckoutPress());
    reportClick(clickName('cart.checkout'));
    const newResult = await dispatch(checkCart()).catch(() => undefined);
    // a sheet that has opened meanwhile can say what the cart has lost; the checkout would close it unread
    const hadSheet = isAnySheetOpen();
    await waitForOpenSheets();
    // the guest may have left meanwhile
    if (!navigation.isFocused()) return;
    // in the sheet they may have removed a dish or moved the order: they see that first
    if (hadSheet && newResult && dispatch(isOrderChanged(newResult))) return;
    if (newResult) showResult(newResult);
    else showRefusal(refusalOf());
  };

  return {
    checkResult,
    checkCurrentOffer,
    mustChange: checkResult && reactionTo(checkResult, dishesOf(allLines(cart), utensils)).mustChange,
    problemSheet,
    isChecking,
    checkOut: () => run(checkOut),
    showResult,
  };
};
