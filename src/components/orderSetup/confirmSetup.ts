import { serviceConst } from '@/config/serviceConst';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { analyticsOrderInfo } from '@/services/analytics';
import { isCartOrdered } from '@/store/cart/lostCart';
import { lossOf, setUpOrder } from '@/store/cart/moveCart';
import { isOvertaken } from '@/store/cart/openCart';
import { validateCartThunk } from '@/store/cart/operations';
import { isSameSetup, type Setup } from '@/store/cart/selection';
import { removeOffer } from '@/store/loyalty/offer';
import { outcomeOf } from '@/store/operation';
import { beginNextOrder } from '@/store/order/nextOrder';
import type { AppDispatch, RootState } from '@/store/state';
import { offerOn } from '@/utils/offers';
import { setupLine } from './barTexts';
import { losesMondayDeal } from './draft';

export interface Confirmed {
  /** Why not everything was accepted, as a message; otherwise empty. */
  refusal: string;
  /** Another person or phone has changed the selection. Nothing was confirmed, and the guest sees the change first. */
  isOvertaken?: boolean;
  /** The names of what the cart has lost. This can happen even if a later step was refused. */
  left: string[];
  /** The offer on the cart is not valid for the changed order. */
  isDealLost: boolean;
}

/** Confirms the selection and reports what became of the cart. */
export const confirmSetup =
  (setup: Setup) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Confirmed> => {
    const { Cart: before, store: selection } = getState().cartReducer;
    const told = await outcomeOf(dispatch(setUpOrder(setup)));
    if (!told.ok && isOvertaken(told)) return { refusal: told.message, isOvertaken: true, left: [], isDealLost: false };
    if (!told.ok) {
      const left = isCartOrdered(told) ? [] : lossOf(before, getState().cartReducer.Cart);
      const { store: now } = getState().cartReducer;
      // a part was accepted: without this, the guest might order for the wrong place or time
      const news = isSameSetup(selection, now) ? [] : [t('groupOrder.memberCartUpdated'), setupLine(now)];
      return { refusal: [told.message, ...news].join(' '), left, isDealLost: false };
    }
    dispatch(beginNextOrder());
    const isDelivery = setup.handoff === serviceConstants.cart.deliveryMode;
    analyticsOrderInfo(isDelivery ? serviceConst.delivery : serviceConst.pickUp, setup.store?.vxltId ?? '');
    return { refusal: '', left: told.value, isDealLost: await dispatch(isDealLost(setup)) };
  };

/** Monday deals are removed without a question, because the guest was warned. */
const isDealLost = (setup: Setup) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { Cart: cart } = getState().cartReducer;
  if (!offerOn(cart, [])) return false;
  if (losesMondayDeal(cart.appliedrewards, setup)) {
    await dispatch(removeOffer());
    return false;
  }
  const verdict = await outcomeOf(dispatch(validateCartThunk()));
  return verdict.ok && verdict.value.code === serviceConstants.cart.dealNotApplicableCode;
};
