import { cartAPI } from '@/services/cart';
import { qelLoyaltyAPI } from '@/services/rewards';
import type { Cart } from '@/types/cart';
import type { ApiResponse } from '@/types/envelope';
import { appliedOffer } from '@/utils/offers';
import { cartChangedRefusal } from '../cart/cartRefusals';
import type { AnyCart, CartState } from '../cart/state';
import { cartOperation } from '../cart/steps/cartOperation';
import { changeCart } from '../cart/steps/changeCart';
import { ensureCart } from '../cart/steps/getCart';
import { success, type Thunk } from '../operation';
import { getAvailableLoyaltyThunk } from './operations';

/*
 * The offer on the cart. There is one at most: a new one replaces the old one, which stays if the new one is refused.
 */

/** Applies the reward or deal with this `dealId`, or the member's saved dollars for "banked". */
export const applyLoyaltyThunk = cartOperation(
  'applyLoyaltyThunk',
  (reference: string | number, shown): Thunk<AnyCart> =>
    async (dispatch) => {
      const membership = await dispatch(findMembership());
      if (!membership.ok) return membership;
      return dispatch(
        addOffer(shown, ({ cartId, locationId }) =>
          qelLoyaltyAPI.applyLoyalty(cartId, locationId, reference, membership.value),
        ),
      );
    },
);

/** Applies a code, for members and guests. */
export const setPromoCodeThunk = cartOperation('setPromoCodeThunk', (code: string, shown) =>
  addOffer(shown, ({ cartId, locationId }) => cartAPI.applyPromoCode(cartId, { code, locationId })),
);

/** Removes the offer from the cart. */
export const removeOffer = cartOperation<AnyCart>('removeOffer', (_, shown) => async (dispatch, getState) => {
  const { Cart: cart } = getState().cartReducer;
  const offer = appliedOffer(cart, []);
  if (!offer) return success(cart);
  const rewardId = cart.appliedrewards[0]?.rewardid ?? 0;
  return dispatch(
    changeOffer(shown, ({ cartId, locationId }) =>
      offer.kind === 'promo'
        ? cartAPI.removePromoCode(cartId, locationId)
        : qelLoyaltyAPI.removeLoyalty(cartId, locationId, rewardId),
    ),
  );
});

type Send = (cart: AnyCart) => Promise<ApiResponse<Cart> | undefined>;

/** If another phone has emptied the cart, the next dish would take the offer. */
const addOffer = (shown: CartState, send: Send) =>
  changeOffer(shown, send, (cart) => `${offerOn(cart)} ${cart.subTotal > 0}`);

/** Makes a change only if what it replaces is still what this phone shows when its turn comes. */
const changeOffer =
  (shown: CartState, send: Send, replaced = offerOn): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const before = replaced(getState().cartReducer.Cart);
    const current = await dispatch(ensureCart(shown));
    if (!current.ok) return current;
    if (replaced(current.value) !== before) return cartChangedRefusal();
    return dispatch(changeCart<AnyCart>(send, (cart, old) => (offerOn(cart) === offerOn(old) ? undefined : cart)));
  };

/** What names the offer. The rest of its record can differ at each read. */
const offerOn = ({ appliedrewards }: AnyCart) =>
  appliedrewards.map(({ reference, label, value }) => `${reference} ${label} ${value}`).join();

/** The member's number at the ordering platform, which every request for an offer needs. */
const findMembership = (): Thunk<number> => async (dispatch, getState) => {
  const { rewards } = getState().loyaltyReducer.cartOffers;
  if (rewards[0]) return success(rewards[0].membershipid);
  const loaded = await dispatch(getAvailableLoyaltyThunk());
  return loaded.ok ? success(loaded.value.rewards[0]?.membershipid ?? 0) : loaded;
};
