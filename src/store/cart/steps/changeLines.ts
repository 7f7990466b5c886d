import { goMemberStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import type { GroupMember } from '@/services/endpoints';
import type { CartProduct, ModifierNode } from '@/types/cart';
import type { AddProductRequest, EditProductRequest } from '@/types/cartRequests';
import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { findPlainLine, getSelectedMemberId, MAX_QUANTITY } from '@/utils/cartLines';
import { allChoiceIds, convertModifiers } from '@/utils/modifierTree';
import { createRetryGuard } from '../../createRetryGuard';
import type { Thunk } from '../../operation';
import type { AppDispatch, RootState } from '../../state';
import { handlePublishEvent } from '../../userEvents';
import { cartChangedRefusal } from '../cartRefusals';
import type { AnyCart } from '../state';
import { changeCart } from './changeCart';
import { ensureCart, ensureFreshCart, refreshCart } from './getCart';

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
export const addCartLine = (product: NewCartLine, shownCart: AnyCart) =>
  changeLines({
    shownCart,
    wanted: product,
    plan: ({ cartReducer: { groupOrder } }) => {
      const owner = groupOrder.participants?.find(({ id }) => id === product.memberId);
      return owner?.memberStatus === goMemberStatus.CANCELLED ? undefined : newLine(product);
    },
  });

/** Adds to the product's line without choices, or adds a new line. */
export const addOrIncreaseLine = (product: NewCartLine, shownCart: AnyCart) =>
  changeLines({
    shownCart,
    wanted: product,
    plan: ({ cartReducer: { products } }) => {
      const line = product.itemModifiers?.length ? undefined : findPlainLine(products, product.productId);
      const quantity = (line?.quantity ?? 0) + (product.quantity ?? 1);
      return line && quantity <= MAX_QUANTITY ? withQuantity(line, quantity) : newLine(product);
    },
  });

export const changeCartLineQuantityBy = ({ lineId, by }: { lineId: number; by: 1 | -1 }, shownCart: AnyCart) =>
  changeLines({
    shownCart,
    wanted: { lineId, by },
    plan: (state) => {
      const line = findLine(state, lineId);
      return line && withQuantity(line, Math.min(Math.max(line.quantity + by, 1), MAX_QUANTITY));
    },
  });

/** Replaces the choices of `line`. If someone else has changed them since the guest saw them, their choices stay. */
export const replaceCartLineChoices = (
  { line: shown, itemModifiers }: { line: CartProduct; itemModifiers: ModifierNode[] },
  shownCart: AnyCart,
) =>
  changeLines({
    shownCart,
    wanted: { lineId: shown.id, itemModifiers },
    plan: (state) => {
      const line = findLine(state, shown.id);
      if (!line || choicesOf(line) !== choicesOf(shown)) return undefined;
      const isMade = (now?: CartProduct) => now !== undefined && choicesOf(now) !== choicesOf(line);
      return edited(line, { itemModifiers, options: allChoiceIds(itemModifiers).join() || undefined }, isMade);
    },
  });

export const removeCartLine = (lineId: number, shownCart: AnyCart) =>
  changeLines({
    shownCart,
    wanted: { lineId },
    plan: (state) =>
      findLine(state, lineId) && {
        lineId,
        send: ({ cartId, locationId }, owner) => cartAPI.removeProduct(cartId, lineId, locationId, owner),
        isMade: (lines) => !lines.some(({ id }) => id === lineId),
      },
  });

/** One request that changes lines. */
interface LineRequest {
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

interface LineChange {
  /** The cart as it was when the guest pressed. */
  shownCart: AnyCart;
  /** Identifies the change. If the last answer was lost, the same change again is a retry, not a second one. */
  wanted: object;
  /** Works out the change from the current lines. Undefined if the line is no longer what the guest saw. */
  plan: (state: RootState) => LineRequest | undefined;
}

const once = createRetryGuard<AnyCart>();

const changeLines =
  ({ shownCart, wanted, plan }: LineChange): Thunk<AnyCart> =>
  async (dispatch, getState) => {
    const current = () => getState().cartReducer.Cart;
    let request: LineRequest | undefined;
    let before = current();
    const { locationId } = before;
    let lastKnownCart = before;
    const isMade = (cart: AnyCart) =>
      request !== undefined && cart.cartId === before.cartId && request.isMade(allLinesOf(cart), allLinesOf(before));
    const end = (outcome: Outcome<AnyCart>) => {
      if (outcome.ok && request?.added) dispatch(reportAdded(request.added));
      return outcome;
    };

    const find = async () => {
      // the guest has seen a newer cart since: this is a new change, not a retry
      if (lastKnownCart !== current()) return undefined;
      const refreshed = await dispatch(refreshCart());
      return refreshed.ok && !isMade(refreshed.value) ? undefined : end(refreshed);
    };

    const make = async (): Promise<Outcome<AnyCart>> => {
      const cart = await dispatch(ensureCart());
      if (!cart.ok) return cart;
      request = plan(getState());
      // a new line of one's own does not depend on what others do
      if (!request?.added || request.added.memberId) {
        const refreshed = await dispatch(ensureFreshCart(shownCart));
        if (!refreshed.ok) return refreshed;
        request = plan(getState());
      }
      // a dish that is added goes along to another restaurant
      const isMoved = current().locationId !== locationId && !('productId' in wanted);
      if (!request || isMoved) return cartChangedRefusal();
      before = current();
      const { lineId, added, send } = request;
      const owner = ownerOf(getState(), { lineId, memberId: added?.memberId });
      const outcome = await dispatch(
        changeCart(
          (cart) => send(cart, owner),
          (cart) => (isMade(cart) ? cart : undefined),
        ),
      );
      lastKnownCart = current();
      if (outcome.ok || !lineId || outcome.code !== serviceConstants.cart.errorCode40020) return end(outcome);
      // someone else may have removed the line meanwhile
      const refreshed = await dispatch(refreshCart());
      return refreshed.ok && !findLine(getState(), lineId) ? cartChangedRefusal() : outcome;
    };
    return once(JSON.stringify(wanted), find, make);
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
