import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import type { CartProduct } from '@/types/cart';
import type { AddProductRequest, EditProductRequest } from '@/types/cartRequests';
import type { ApiResponse } from '@/types/envelope';
import { getSelectedMemberId } from '@/utils/cartLines';
import { isAnswered, refusalOf, type Thunk } from '../operation';
import type { RootState } from '../state';
import { handlePublishEvent } from '../userEvents';
import { changeCart, readCart } from './openCart';
import type { AnyCart } from './takeOver';

/** What a guest adds: one, and without choices, unless it says otherwise. */
export interface NewLine extends Partial<Omit<AddProductRequest, 'productId' | 'locationId'>> {
  productId: string;
  /** One of the analytics' screen names. */
  screenName?: string;
  fromSuggestedCell?: boolean;
}

/** Adds a line, also when the cart has one like it. In a group order it is the given member's, else one's own. */
export const addLine =
  ({ screenName, fromSuggestedCell, memberId = '', ...product }: NewLine): Thunk<AnyCart> =>
  async (dispatch) => {
    const added = await dispatch(
      changeLines(memberId, { product }, ({ cartId, locationId }) =>
        cartAPI.addProduct(cartId, { quantity: 1, itemModifiers: [], ...product, locationId }),
      ),
    );
    if (added.ok && !('groupOrderId' in added.value)) {
      const type = fromSuggestedCell ? 'SgslProductAdded' : 'AddToCart';
      void dispatch(handlePublishEvent({ type, page: screenName, productId: product.productId, fromSuggestedCell }));
    }
    return added;
  };

/** A line of one's own, or of somebody in the group order. */
export const findLine = ({ cartReducer }: RootState, lineId: number): CartProduct | undefined =>
  [cartReducer.products, ...(cartReducer.groupOrder.participants ?? []).map(({ cartItems }) => cartItems)]
    .flat()
    .find(({ id }) => id === lineId);

/** Changes a line; what `change` leaves out stays. */
export const editLine =
  (lineId: number, change: Partial<Omit<EditProductRequest, 'locationId'>>): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const line = findLine(getState(), lineId);
    if (!line) return refusalOf();
    const { productId, quantity } = line;
    return dispatch(
      changeLines(ownerOf(getState(), lineId), { lineId, change }, ({ cartId, locationId }) => {
        const memberId = sessionValues.otherMemberId || sessionValues.activeMemberId || undefined;
        const product = { productId, quantity, itemModifiers: [], ...change, locationId, memberId };
        return cartAPI.modifyProduct(cartId, lineId, product);
      }),
    );
  };

export const removeLine =
  (lineId: number): Thunk<AnyCart> =>
  (dispatch, getState) =>
    dispatch(
      changeLines(ownerOf(getState(), lineId), { lineId }, ({ cartId, locationId }) =>
        cartAPI.removeProduct(cartId, lineId, locationId),
      ),
    );

/** The other member whose line it is; empty for one's own. */
const ownerOf = ({ cartReducer }: RootState, lineId: number) =>
  getSelectedMemberId(cartReducer.groupOrder.participants ?? [], lineId);

/** A change of which nobody knows whether it was made, and the cart as it was known then. */
let doubt: { change: string; before: AnyCart } | undefined;

/**
 * Whoever has heard of nothing presses again: the same change is looked for before it is sent once more, or the dish would
 * be there twice. `change` tells it from others.
 */
const changeLines =
  (
    memberId: string,
    change: object,
    send: (cart: AnyCart) => Promise<ApiResponse<AnyCart> | undefined>,
  ): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const wanted = JSON.stringify([memberId, change]);
    const find = (cart: AnyCart, before: AnyCart) =>
      linesOf(cart, memberId) === linesOf(before, memberId) ? undefined : cart;

    const last = doubt;
    if (last && last.before === getState().cartReducer.Cart) {
      const read = await dispatch(readCart());
      if (!read.ok) return read;
      const isSame = last.change === wanted && last.before.cartId === read.value.cartId;
      if (isSame && find(read.value, last.before)) return read;
    }
    const changed = await dispatch(
      changeCart((cart) => {
        // read while the request is built
        sessionValues.otherMemberId = memberId;
        const answer = send(cart);
        sessionValues.otherMemberId = '';
        return answer;
      }, find),
    );
    doubt = changed.ok || isAnswered(changed) ? undefined : { change: wanted, before: getState().cartReducer.Cart };
    return changed;
  };

/** The other member's lines, or one's own, to be compared. */
const linesOf = (cart: AnyCart, memberId: string) => {
  if (!('participants' in cart)) return JSON.stringify(cart.products);
  const owner = cart.participants.find(({ id, isMine }) => (memberId ? id === memberId : isMine));
  return JSON.stringify(owner?.cartItems);
};
