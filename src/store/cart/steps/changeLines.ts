import { goMemberStatus } from '@/config/featuresConstants';
import { cartAPI } from '@/services/cart';
import type { GroupMember } from '@/services/endpoints';
import type { CartProduct, ModifierNode } from '@/types/cart';
import type { AddProductRequest, EditProductRequest } from '@/types/cartRequests';
import type { ApiResponse } from '@/types/envelope';
import { findPlainLine, getSelectedMemberId, MAX_QUANTITY } from '@/utils/cartLines';
import { allChoiceIds, convertModifiers } from '@/utils/modifierTree';
import { isRefused, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { handlePublishEvent } from '../../userEvents';
import { cartChangedRefusal, isCartChangedRefusal, isCartGone } from '../cartRefusals';
import { setLostPress } from '../slice';
import type { AnyCart, CartState } from '../state';
import { changeCart } from './changeCart';
import { ensureCart, refreshCart } from './getCart';

/*
 * The only way to change lines of the cart. Others may change the same cart: the host and members of a group order, or
 * the same member on another phone. So each change is worked out from the lines as they are when its turn comes, not
 * from what was on the screen.
 */

/** What to add. The quantity is 1 and there are no choices unless given. */
export interface NewCartLine extends Partial<Omit<AddProductRequest, 'productId' | 'locationId'>> {
  productId: string;
  /** One of `eventsConstants.screenName`. */
  screenName?: string;
  fromSuggestedCell?: boolean;
}

/** Always adds a new line. In a group order it belongs to the given member, or to this phone's. */
export const addCartLine = (product: NewCartLine, shown: CartState) =>
  changeLines(shown, ({ cartReducer: { groupOrder } }) => {
    const owner = groupOrder.participants?.find(({ id }) => id === product.memberId);
    return owner?.memberStatus === goMemberStatus.CANCELLED ? undefined : newLine(product);
  });

/** Adds to the product's line without choices, or adds a new line. */
export const addOrIncreaseLine = (product: NewCartLine, shown: CartState) =>
  changeLines(shown, ({ cartReducer: { products } }) => {
    const line = product.itemModifiers?.length ? undefined : findPlainLine(products, product.productId);
    const quantity = (line?.quantity ?? 0) + (product.quantity ?? 1);
    return line && quantity <= MAX_QUANTITY ? withQuantity(line, quantity) : newLine(product);
  });

export const changeCartLineQuantityBy = ({ lineId, by }: { lineId: number; by: 1 | -1 }, shown: CartState) =>
  changeLines(shown, (state) => {
    const line = findLine(state, lineId);
    return line && withQuantity(line, Math.min(Math.max(line.quantity + by, 1), MAX_QUANTITY));
  });

/** Replaces the choices of a line. If someone else has changed them since the guest saw them, their choices stay. */
export const replaceCartLineChoices = (
  { line: shownLine, itemModifiers }: { line: CartProduct; itemModifiers: ModifierNode[] },
  shown: CartState,
) =>
  changeLines(shown, (state) => {
    const line = findLine(state, shownLine.id);
    if (!line || choicesOf(line) !== choicesOf(shownLine)) return undefined;
    const isMade = (now?: CartProduct) => now !== undefined && choicesOf(now) !== choicesOf(line);
    return edited(line, { itemModifiers, options: allChoiceIds(itemModifiers).join() || undefined }, isMade);
  });

export const removeCartLine = (lineId: number, shown: CartState) =>
  changeLines(shown, (state) => {
    const line = findLine(state, lineId);
    return (
      line && {
        productId: line.productId,
        lineId,
        send: ({ cartId, locationId }, owner) => cartAPI.removeProduct(cartId, lineId, locationId, owner),
        isMade: (lines) => !lines.some(({ id }) => id === lineId),
      }
    );
  });

/** One request that changes lines. */
interface LineRequest {
  productId: string;
  /** The line to change; or the line to add. */
  lineId?: number;
  added?: NewCartLine;
  send: (cart: AnyCart, owner?: GroupMember) => Promise<ApiResponse<AnyCart> | undefined>;
  /** Whether these lines already have the change. */
  isMade: (lines: readonly CartProduct[], before: readonly CartProduct[]) => boolean;
}

const newLine = (added: NewCartLine): LineRequest => {
  const { screenName, fromSuggestedCell, memberId, ...product } = added;
  const line = { quantity: 1, itemModifiers: [], ...product };
  return {
    productId: added.productId,
    added,
    send: ({ cartId, locationId }, owner) => cartAPI.addProduct(cartId, { ...line, locationId }, owner),
    isMade: (lines, before) =>
      lines.some(
        ({ id, productId, quantity }) =>
          productId === line.productId &&
          quantity === line.quantity &&
          !before.some((earlierLine) => earlierLine.id === id),
      ),
  };
};

const withQuantity = (line: CartProduct, quantity: number) =>
  edited(line, { quantity, options: '' }, (now) => now?.quantity === quantity);

const edited = (
  { id: lineId, productId, quantity }: CartProduct,
  change: Partial<Omit<EditProductRequest, 'locationId'>>,
  isMade: (now: CartProduct | undefined) => boolean,
): LineRequest => ({
  productId,
  lineId,
  send: ({ cartId, locationId }, owner) => {
    const product = { productId, quantity, itemModifiers: [], ...change, locationId, memberId: owner?.memberId };
    return cartAPI.modifyProduct(cartId, lineId, product, owner);
  },
  isMade: (lines) => isMade(lines.find(({ id }) => id === lineId)),
});

const choicesOf = ({ selections }: CartProduct) => JSON.stringify(convertModifiers(selections));

/** The lines of all participants. */
const allLinesOf = (cart: AnyCart) =>
  'participants' in cart ? cart.participants.flatMap(({ cartItems }) => cartItems) : cart.products;

const findLine = ({ cartReducer: { Cart: cart } }: RootState, lineId: number) =>
  allLinesOf(cart).find(({ id }) => id === lineId);

/**
 * Works out the change when its turn comes, and makes it. `plan` returns undefined if the line is no longer what the
 * guest saw.
 */
const changeLines =
  (shown: CartState, plan: (state: RootState) => LineRequest | undefined): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { productId, added: newLine } = plan(getState()) ?? {};
    const { lostPress } = getState().cartReducer;
    const seen = productId && lostPress?.productId === productId ? { ...shown, ...lostPress } : shown;
    // a new line of one's own does not depend on what others do
    const current = await dispatch(ensureCart(seen, newLine && !newLine.memberId));
    if (current.ok || isCartChangedRefusal(current)) dispatch(setLostPress(null));
    if (!current.ok) return current;
    const request = plan(getState());
    if (!request) return cartChangedRefusal();
    const { lineId, added, send, isMade } = request;
    const owner = ownerOf(getState(), { lineId, memberId: added?.memberId });
    // until there is an answer, also if the app ends before
    dispatch(setLostPress({ productId: request.productId, foundChanges: getState().cartReducer.foundChanges }));
    const outcome = await dispatch(
      changeCart(
        (cart) => send(cart, owner),
        (cart, before) => (isMade(allLinesOf(cart), allLinesOf(before)) ? cart : undefined),
      ),
    );
    if (outcome.ok && added) dispatch(reportAdded(added));
    if (outcome.ok || isRefused(outcome)) dispatch(setLostPress(null));
    if (outcome.ok || !isRefused(outcome) || isCartGone(outcome)) return outcome;
    // the end of a group order has its own message
    if (getState().cartReducer.groupOrderStatus) return outcome;
    // someone else may have removed the line or moved the order meanwhile
    const refreshed = await dispatch(refreshCart());
    const isChanged = shown.foundChanges !== getState().cartReducer.foundChanges;
    return refreshed.ok && (isChanged || (lineId && !findLine(getState(), lineId))) ? cartChangedRefusal() : outcome;
  };

const reportAdded =
  ({ productId, screenName, fromSuggestedCell }: NewCartLine) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const type = fromSuggestedCell ? 'SgslProductAdded' : 'AddToCart';
    if (!('groupOrderId' in getState().cartReducer.Cart))
      void dispatch(handlePublishEvent({ type, page: screenName, productId, fromSuggestedCell }));
  };

/** The member whose line it is in a group order: the given one, the one who has it, or else oneself. */
const ownerOf = (
  { cartReducer: { groupOrder } }: RootState,
  { lineId = 0, memberId }: { lineId?: number; memberId?: string },
): GroupMember | undefined => {
  const { groupOrderId, memberId: ownId, participants = [] } = groupOrder;
  if (!groupOrderId || !ownId) return undefined;
  return { groupOrderId, memberId: memberId || getSelectedMemberId(participants, lineId) || ownId };
};
