import { serviceConst } from '@/config/serviceConst';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { analyticsOrderInfo } from '@/services/analytics';
import { validateCartThunk } from '@/store/cart/operations';
import { isSameSetup, type OrderSetupValues, shownSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { markChangeRead } from '@/store/cart/slice';
import { removeOffer } from '@/store/loyalty/offer';
import { hidePlacedOrder } from '@/store/order/hidePlacedOrder';
import type { AppDispatch, RootState } from '@/store/state';
import { appliedOffer } from '@/utils/offers';
import { losesMondayDeal } from './draft';
import { setupLine } from './orderBarTexts';

export interface ConfirmSetupResult {
  /** Why not everything was accepted, as a message; otherwise empty. */
  refusal: string;
  /** The names of what the cart has lost. This can happen even if a later step was refused. */
  removedNames: string[];
  /** The offer on the cart is not valid for the changed order. */
  isDealLost: boolean;
}

let confirmations = 0;

/** How often the guest has confirmed something since the start. A confirmation counts until it is refused. */
export const confirmationCount = () => confirmations;

/** Confirms the selection and reports what became of the cart. */
export const confirmSetup =
  (setup: OrderSetupValues) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<ConfirmSetupResult> => {
    const { store: selection } = getState().cartReducer;
    confirmations += 1;
    const outcome = await dispatch(setUpOrder(setup));
    if (!outcome.ok) {
      confirmations -= 1;
      // a part of the change, or one from elsewhere, may have cost dishes
      const { store: newSelection, unreadChange } = getState().cartReducer;
      dispatch(markChangeRead());
      // without this, the guest might order for the wrong place or time
      const isChanged = unreadChange !== null || !isSameSetup(shownSetup(selection), shownSetup(newSelection));
      const changes = isChanged ? [t('groupOrder.memberCartUpdated'), setupLine(newSelection)] : [];
      // the refusal itself may say that the cart was updated
      const refusal = [...new Set([outcome.message, ...changes])].join(' ');
      return { refusal, removedNames: unreadChange ?? [], isDealLost: false };
    }
    dispatch(hidePlacedOrder());
    const isDelivery = setup.handoff === serviceConstants.cart.deliveryMode;
    analyticsOrderInfo(isDelivery ? serviceConst.delivery : serviceConst.pickUp, setup.store?.vxltId ?? '');
    return { refusal: '', removedNames: outcome.value, isDealLost: await dispatch(checkDealLost(setup)) };
  };

/** Monday deals are removed without a question, because the guest was warned. */
const checkDealLost = (setup: OrderSetupValues) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { Cart: cart } = getState().cartReducer;
  if (!appliedOffer(cart, [])) return false;
  if (losesMondayDeal(cart.appliedrewards, setup)) {
    await dispatch(removeOffer());
    return false;
  }
  const check = await dispatch(validateCartThunk());
  return check.ok && check.value.code === serviceConstants.cart.dealNotApplicableCode;
};
