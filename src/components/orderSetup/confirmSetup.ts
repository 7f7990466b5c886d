import { serviceConst } from '@/config/serviceConst';
import { serviceConstants } from '@/config/serviceConstants';
import { analyticsOrderInfo } from '@/services/analytics';
import { lossOf, setUpOrder } from '@/store/cart/moveCart';
import { isOvertaken } from '@/store/cart/openCart';
import { validateCartThunk } from '@/store/cart/operations';
import type { Setup } from '@/store/cart/selection';
import { removeOffer } from '@/store/loyalty/offer';
import { outcomeOf } from '@/store/operation';
import { beginNextOrder } from '@/store/order/nextOrder';
import type { AppDispatch, RootState } from '@/store/state';
import { offerOn } from '@/utils/offers';
import { losesMondayDeal } from './draft';

export interface Confirmed {
  /** What the guest is told when not everything was taken; else empty. */
  refusal: string;
  /** Somebody else has set the order up otherwise: nothing was changed, and the guest looks at that first. */
  isOvertaken?: boolean;
  /** The names of what is no longer in the cart. After a refusal half-way there can be some, too. */
  left: string[];
  /** The cart's offer does not hold for the order as it is now. */
  isDealLost: boolean;
}

/** Confirms a set-up and looks what has become of the cart. */
export const confirmSetup =
  (setup: Setup) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Confirmed> => {
    const before = getState().cartReducer.Cart;
    const told = await outcomeOf(dispatch(setUpOrder(setup)));
    if (!told.ok && isOvertaken(told)) return { refusal: told.message, isOvertaken: true, left: [], isDealLost: false };
    if (!told.ok) {
      return { refusal: told.message, left: lossOf(before, getState().cartReducer.Cart), isDealLost: false };
    }
    dispatch(beginNextOrder());
    const isDelivery = setup.handoff === serviceConstants.cart.deliveryMode;
    analyticsOrderInfo(isDelivery ? serviceConst.delivery : serviceConst.pickUp, setup.store?.vxltId ?? '');
    return { refusal: '', left: told.value, isDealLost: await dispatch(isDealLost(setup)) };
  };

/** A deal for Mondays goes without a question: the guest was warned. */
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
