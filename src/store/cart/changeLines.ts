import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import type { CartProduct } from '@/types/cart';
import type { AddProductRequest, EditProductRequest } from '@/types/cartRequests';
import type { ApiResponse } from '@/types/envelope';
import { getSelectedMemberId } from '@/utils/cartLines';
import { onceOnly } from '../onceOnly';
import { refusalOf, type Thunk } from '../operation';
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

const once = onceOnly<AnyCart>();

/** `change` tells it from others: a dish whose answer was lost would be there twice. */
const changeLines =
  (
    memberId: string,
    change: object,
    send: (cart: AnyCart) => Promise<ApiResponse<AnyCart> | undefined>,
  ): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const isMade = (cart: AnyCart, before: AnyCart) =>
      cart.cartId === before.cartId && linesOf(cart, memberId) !== linesOf(before, memberId);

    let known = getState().cartReducer.Cart;
    const find = async () => {
      // whoever has seen the cart since then wants another one
      if (known !== getState().cartReducer.Cart) return undefined;
      const read = await dispatch(readCart());
      return read.ok && !isMade(read.value, known) ? undefined : read;
    };
    const make = async () => {
      const changed = await dispatch(
        changeCart(
          (cart) => {
            // read while the request is built
            sessionValues.otherMemberId = memberId;
            const answer = send(cart);
            sessionValues.otherMemberId = '';
            return answer;
          },
          (cart, before) => (isMade(cart, before) ? cart : undefined),
        ),
      );
      known = getState().cartReducer.Cart;
      return changed;
    };
    return once(JSON.stringify([memberId, change]), find, make);
  };

/** The other member's lines, or one's own, to be compared. */
const linesOf = (cart: AnyCart, memberId: string) => {
  if (!('participants' in cart)) return JSON.stringify(cart.products);
  const owner = cart.participants.find(({ id, isMine }) => (memberId ? id === memberId : isMine));
  return JSON.stringify(owner?.cartItems);
};
