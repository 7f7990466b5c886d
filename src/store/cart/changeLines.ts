import { goMemberStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import type { CartProduct, ModifierNode } from '@/types/cart';
import type { AddProductRequest, EditProductRequest } from '@/types/cartRequests';
import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { findPlainLine, getSelectedMemberId, MOST } from '@/utils/cartLines';
import { convertModifiers, idsIn } from '@/utils/modifierTree';
import { onceOnly } from '../onceOnly';
import type { Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { handlePublishEvent } from '../userEvents';
import { changeCart, lookAgain, openCart, overtaken, readCart } from './openCart';
import type { AnyCart } from './takeOver';

/*
 * The one way in which lines change. Others may change the same cart meanwhile: the host and the members of a group order,
 * or the same member on another phone. So a press is worked out from the lines as they are after it, not as they were shown.
 */

/** What a guest adds: one, and without choices, unless it says otherwise. */
export interface NewLine extends Partial<Omit<AddProductRequest, 'productId' | 'locationId'>> {
  productId: string;
  /** One of the analytics' screen names. */
  screenName?: string;
  fromSuggestedCell?: boolean;
}

/** Adds a line, also when the cart has one like it. In a group order it is the given member's, else one's own. */
export const addLine = (product: NewLine, seen: AnyCart) =>
  changeLines({
    seen,
    wanted: product,
    plan: ({ cartReducer: { groupOrder } }) => {
      const owner = groupOrder.participants?.find(({ id }) => id === product.memberId);
      return owner?.memberStatus === goMemberStatus.CANCELLED ? undefined : newLine(product);
    },
  });

/** Adds to the line without choices if there is one, or else a new line. */
export const growLine = (product: NewLine, seen: AnyCart) =>
  changeLines({
    seen,
    wanted: product,
    plan: ({ cartReducer: { products } }) => {
      const line = product.itemModifiers?.length ? undefined : findPlainLine(products, product.productId);
      const quantity = (line?.quantity ?? 0) + (product.quantity ?? 1);
      return line && quantity <= MOST ? withQuantity(line, quantity) : newLine(product);
    },
  });

export const countLine = ({ lineId, by }: { lineId: number; by: 1 | -1 }, seen: AnyCart) =>
  changeLines({
    seen,
    wanted: { lineId, by },
    plan: (state) => {
      const line = findLine(state, lineId);
      return line && withQuantity(line, Math.min(Math.max(line.quantity + by, 1), MOST));
    },
  });

/** Gives `line`, as the guest saw it, other choices. If somebody else has changed them since, that stays. */
export const editLine = (
  { line: shown, itemModifiers }: { line: CartProduct; itemModifiers: ModifierNode[] },
  seen: AnyCart,
) =>
  changeLines({
    seen,
    wanted: { lineId: shown.id, itemModifiers },
    plan: (state) => {
      const line = findLine(state, shown.id);
      if (!line || choicesOf(line) !== choicesOf(shown)) return undefined;
      const isMade = (now?: CartProduct) => now !== undefined && choicesOf(now) !== choicesOf(line);
      return edited(line, { itemModifiers, options: idsIn(itemModifiers).join() || undefined }, isMade);
    },
  });

export const removeLine = (lineId: number, seen: AnyCart) =>
  changeLines({
    seen,
    wanted: { lineId },
    plan: (state) =>
      findLine(state, lineId) && {
        lineId,
        send: ({ cartId, locationId }) => cartAPI.removeProduct(cartId, lineId, locationId),
        isMade: (lines) => !lines.some(({ id }) => id === lineId),
      },
  });

/** One call that changes lines. */
interface Change {
  /** The line that it changes, or what is added. */
  lineId?: number;
  added?: NewLine;
  send: (cart: AnyCart) => Promise<ApiResponse<AnyCart> | undefined>;
  /** Whether a cart with these lines has it. */
  isMade: (lines: readonly CartProduct[], before: readonly CartProduct[]) => boolean;
}

const newLine = (added: NewLine): Change => {
  const { screenName, fromSuggestedCell, memberId, ...product } = added;
  const line = { quantity: 1, itemModifiers: [], ...product };
  return {
    added,
    send: ({ cartId, locationId }) => cartAPI.addProduct(cartId, { ...line, locationId }),
    isMade: (lines, before) =>
      lines.some(
        ({ id, productId, quantity }) =>
          productId === line.productId && quantity === line.quantity && !before.some((known) => known.id === id),
      ),
  };
};

const withQuantity = (line: CartProduct, quantity: number) =>
  edited(line, { quantity, options: '' }, (now) => now?.quantity === quantity);

const edited = (
  { id: lineId, productId, quantity }: CartProduct,
  change: Partial<Omit<EditProductRequest, 'locationId'>>,
  isMade: (now: CartProduct | undefined) => boolean,
): Change => ({
  lineId,
  send: ({ cartId, locationId }) => {
    const memberId = sessionValues.otherMemberId || sessionValues.activeMemberId || undefined;
    return cartAPI.modifyProduct(cartId, lineId, {
      productId,
      quantity,
      itemModifiers: [],
      ...change,
      locationId,
      memberId,
    });
  },
  isMade: (lines) => isMade(lines.find(({ id }) => id === lineId)),
});

const choicesOf = ({ selections }: CartProduct) => JSON.stringify(convertModifiers(selections));

/** Everybody's lines. */
const linesOf = (cart: AnyCart) =>
  'participants' in cart ? cart.participants.flatMap(({ cartItems }) => cartItems) : cart.products;

const findLine = ({ cartReducer: { Cart: cart } }: RootState, lineId: number) =>
  linesOf(cart).find(({ id }) => id === lineId);

interface Press {
  /** The cart as it was when the guest pressed. */
  seen: AnyCart;
  /** What the guest wants: the same again is the same press, if no answer came to it. */
  wanted: object;
  /** What that comes to with the lines as they are; nothing if the line is not what the guest saw any more. */
  plan: (state: RootState) => Change | undefined;
}

const once = onceOnly<AnyCart>();

const changeLines =
  ({ seen, wanted, plan }: Press): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const current = () => getState().cartReducer.Cart;
    let change: Change | undefined;
    let before = current();
    let known = before;
    const isMade = (cart: AnyCart) =>
      change !== undefined && cart.cartId === before.cartId && change.isMade(linesOf(cart), linesOf(before));
    const end = (changed: Outcome<AnyCart>) => {
      if (changed.ok && change?.added) dispatch(reportAdded(change.added));
      return changed;
    };

    const find = async () => {
      // a guest who has seen the cart since then wants another one
      if (known !== current()) return undefined;
      const read = await dispatch(readCart());
      return read.ok && !isMade(read.value) ? undefined : end(read);
    };

    const make = async (): Promise<Outcome<AnyCart>> => {
      const opened = await dispatch(openCart());
      if (!opened.ok) return opened;
      const { locationId } = opened.value;
      change = plan(getState());
      // one's own new line depends on nothing that others do
      if (!change?.added || change.added.memberId) {
        const read = await dispatch(lookAgain(seen));
        if (!read.ok) return read;
        change = plan(getState());
      }
      if (!change || current().locationId !== locationId) return overtaken();
      before = current();
      const { lineId, added, send } = change;
      const memberId = added?.memberId ?? ownerOf(getState(), lineId);
      const changed = await dispatch(
        changeCart(
          (cart) => {
            // read while the request is built
            sessionValues.otherMemberId = memberId;
            const answer = send(cart);
            sessionValues.otherMemberId = '';
            return answer;
          },
          (cart) => (isMade(cart) ? cart : undefined),
        ),
      );
      known = current();
      if (changed.ok || !lineId || changed.code !== serviceConstants.cart.errorCode40020) return end(changed);
      // the line may have been removed meanwhile
      const read = await dispatch(readCart());
      return read.ok && !findLine(getState(), lineId) ? overtaken() : changed;
    };
    return once(JSON.stringify(wanted), find, make);
  };

const reportAdded =
  ({ productId, screenName, fromSuggestedCell }: NewLine) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const type = fromSuggestedCell ? 'SgslProductAdded' : 'AddToCart';
    if (!('groupOrderId' in getState().cartReducer.Cart))
      void dispatch(handlePublishEvent({ type, page: screenName, productId, fromSuggestedCell }));
  };

/** The other member whose line it is; empty for one's own. */
const ownerOf = ({ cartReducer }: RootState, lineId = 0) =>
  getSelectedMemberId(cartReducer.groupOrder.participants ?? [], lineId);
