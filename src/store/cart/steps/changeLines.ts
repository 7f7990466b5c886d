import { goMemberStatus } from '@/config/featuresConstants';
import { cartAPI } from '@/services/cart';
import type { GroupMember } from '@/services/endpoints';
import type { CartProduct, ModifierNode } from '@/types/cart';
import type { AddProductRequest, EditProductRequest } from '@/types/cartRequests';
import type { ApiResponse } from '@/types/envelope';
import { extraDishes } from '@/utils/cartContents';
import { allLines, findLineAgain, findPlainLine, getSelectedMemberId, MAX_QUANTITY } from '@/utils/cartLines';
import { isSameDish } from '@/utils/favourites';
import { allChoiceIds } from '@/utils/modifierTree';
import { isRefused, type Refusal, type Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { handlePublishEvent } from '../../userEvents';
import { cartChangedRefusal, isCartChangedRefusal, isCartGone } from '../cartRefusals';
import { setLostPress } from '../slice';
import type { AnyCart, CartState } from '../state';
import { changeCart } from './changeCart';
import { ensureCart, refreshCart } from './getCart';

/*
 * How the guest changes lines of the cart. Others may change the same cart: the host and members of a group order, or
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

export const addOrIncreaseLine = (product: NewCartLine, shown: CartState) =>
  changeLines(shown, ({ cartReducer: { products } }) => {
    const line = product.itemModifiers?.length ? undefined : findPlainLine(products, product.productId);
    const quantity = (line?.quantity ?? 0) + (product.quantity ?? 1);
    return line && quantity <= MAX_QUANTITY ? withQuantity(line, quantity) : newLine(product);
  });

export const changeCartLineQuantityBy = ({ lineId, by }: { lineId: number; by: 1 | -1 }, shown: CartState) =>
  changeLines(shown, (state) => {
    const line = findPressedLine(state, lineId, shown);
    return line && withQuantity(line, Math.min(Math.max(line.quantity + by, 1), MAX_QUANTITY));
  });

/** Replaces the choices of a line. If someone else has changed them since the guest saw them, their choices stay. */
export const replaceCartLineChoices = (
  { line: shownLine, itemModifiers }: { line: CartProduct; itemModifiers: ModifierNode[] },
  shown: CartState,
) =>
  changeLines(shown, (state) => {
    const line = findPressedLine(state, shownLine.id, shown);
    if (!line || !isSameDish(line, shownLine)) return undefined;
    const isMade = (now?: CartProduct) => now !== undefined && !isSameDish(now, line);
    return edited(line, { itemModifiers, options: allChoiceIds(itemModifiers).join() || undefined }, isMade);
  });

export const removeCartLine = (lineId: number, shown: CartState) =>
  changeLines(shown, (state) => {
    const line = findPressedLine(state, lineId, shown);
    return (
      line && {
        productId: line.productId,
        by: -line.quantity,
        lineId: line.id,
        send: ({ cartId, locationId }, owner) => cartAPI.removeProduct(cartId, line.id, locationId, owner),
        isMade: (lines) => !lines.some(({ id }) => id === line.id),
      }
    );
  });

/** One request that changes lines. */
interface LineRequest {
  productId: string;
  /** How many more of the product there are afterwards. */
  by: number;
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
    by: line.quantity,
    added,
    send: ({ cartId, locationId }, owner) => cartAPI.addProduct(cartId, { ...line, locationId }, owner),
    isMade: (lines, before) => extraDishes(lines, before).some(({ productId }) => productId === line.productId),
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
  by: (change.quantity ?? quantity) - quantity,
  lineId,
  send: ({ cartId, locationId }, owner) => {
    const product = { productId, quantity, itemModifiers: [], ...change, locationId, memberId: owner?.memberId };
    return cartAPI.modifyProduct(cartId, lineId, product, owner);
  },
  isMade: (lines) => isMade(lines.find(({ id }) => id === lineId)),
});

/** The lines of all participants. */
const allLinesOf = (cart: AnyCart) =>
  'participants' in cart ? cart.participants.flatMap(({ cartItems }) => cartItems) : cart.products;

const findLine = ({ cartReducer: { Cart: cart } }: RootState, lineId: number) =>
  allLinesOf(cart).find(({ id }) => id === lineId);

/** The line that the guest pressed, as it is now. */
const findPressedLine = ({ cartReducer }: RootState, lineId: number, shown: CartState) => {
  const pressed = allLines(shown).find(({ id }) => id === lineId);
  return pressed && findLineAgain(cartReducer, shown, pressed);
};

/** Works out one change. Returns undefined if the line, or the member it is for, is no longer what the guest saw. */
type Plan = (state: RootState) => LineRequest | undefined;

const changeLines =
  (shown: CartState, plan: Plan): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const current = await dispatch(ensureCartForPress(plan(getState()), shown));
    if (!current.ok) return current;
    // from the lines as they are now
    const request = plan(getState());
    if (!request) return cartChangedRefusal();
    const outcome = await dispatch(sendRequest(request));
    return outcome.ok || !isRefused(outcome) ? outcome : dispatch(explainRefusal(outcome, request, shown));
  };

/**
 * Makes sure of the cart. If a change of this dish got no answer, the press is a retry: it is not carried out if anything
 * was found in the cart since the first try.
 */
const ensureCartForPress =
  (request: LineRequest | undefined, shown: CartState): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const { lostPress } = getState().cartReducer;
    const isRetry = lostPress !== null && lostPress.productId === request?.productId;
    const seen = isRetry ? { ...shown, foundChanges: lostPress.foundChanges } : shown;
    // a new line of one's own does not depend on what others do
    const isIndependent = request?.added !== undefined && !request.added.memberId;
    const current = await dispatch(ensureCart(seen, isIndependent));
    if (current.ok || isCartChangedRefusal(current)) dispatch(setLostPress(null));
    return current;
  };

const sendRequest =
  ({ productId, by, lineId, added, send, isMade }: LineRequest): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const owner = ownerOf(getState(), { lineId, memberId: added?.memberId });
    const isOwn = !owner || owner.memberId === getState().cartReducer.groupOrder.memberId;
    const outcome = await dispatch(
      // what the guest saw has just been checked
      changeCart(
        (cart) => {
          // until there is an answer, also if the app ends before
          dispatch(setLostPress({ productId, foundChanges: getState().cartReducer.foundChanges }));
          return send(cart, owner);
        },
        (cart, before) => (isMade(allLinesOf(cart), allLinesOf(before)) ? cart : undefined),
        { asked: isOwn ? { dish: { productId, by } } : {} },
      ),
    );
    if (outcome.ok || isRefused(outcome)) dispatch(setLostPress(null));
    if (outcome.ok && added) dispatch(reportAdded(added));
    return outcome;
  };

/** If someone else has removed the line or moved the order meanwhile, that is what the guest reads. */
const explainRefusal =
  (refusal: Refusal & { ok: false }, { lineId }: LineRequest, shown: CartState): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    // they have their own messages
    if (isCartGone(refusal) || getState().cartReducer.groupOrderStatus) return refusal;
    const refreshed = await dispatch(refreshCart());
    const isLineGone = lineId !== undefined && !findLine(getState(), lineId);
    const isChanged = isLineGone || shown.foundChanges !== getState().cartReducer.foundChanges;
    return refreshed.ok && isChanged ? cartChangedRefusal() : refusal;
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
