import { goStatus, groupOrderType } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import { groupOrderAPI } from '@/services/groupOrder';
import type { Cart } from '@/types/cart';
import type {
  ChangeGroupOrderRequest,
  GroupCart,
  GroupMemberStatus,
  JoinGroupOrderRequest,
  StartGroupOrderRequest,
} from '@/types/groupOrder';
import type { Outcome } from '@/types/outcome';
import { extraDishes } from '@/utils/cartContents';
import { vxltId } from '@/utils/storeSelection';
import { dataOf, hasSessionEnded, isRefused, resolveLostAnswer, success, type Thunk } from '../operation';
import { saveStateNow } from '../saveStateNow';
import { cartChangedRefusal, isCartGone, isOrderedCartRefusal, markDishesRead } from './cartRefusals';
import { canFinishedMemberLeave, hasOwnParticipantFinished, isGroupOrderBeingSetUp, ownParticipant } from './groupCart';
import {
  beginGroupOrderAttempt,
  endGroupOrderAttempt,
  giveUpGroupOrderAttempt,
  isUnusedHere,
  leaveUnwantedGroupOrder,
} from './groupOrderAttempt';
import { groupEndFromRefusal, groupEndFromRefusedRead, refusalWithEmptyMessage, storeGroupEnd } from './groupOrderEnd';
import { resetGroupOrder } from './resetGroupOrder';
import {
  type OrderSetupValues,
  selectionForNextOrder,
  setConfirmedSetup,
  setupWithoutPastTime,
  shownSetup,
} from './selection';
import { emptyOwnOrder, includeMoreUtensils, onUpdateCarts, storeGroupSetupStart } from './slice';
import type { AnyCart } from './state';
import { cartOperation } from './steps/cartOperation';
import { ensureCart, refreshCart, returnFromGroup, returnToLastUsedCart } from './steps/getCart';
import { sendSetup } from './steps/sendSetup';
import { noteChanges, storeCart } from './steps/storeCart';

/*
 * If the answer to a change was lost, these operations read the group order to see whether the change was made. Sending
 * it again would be refused, or would find the dishes gone.
 */

/** Reads the group order. Undefined if it does not have the wanted change. */
const findGroupOrder =
  (groupOrderId: string, isWanted: (cart: GroupCart) => boolean) =>
  async (): Promise<Outcome<GroupCart> | undefined> => {
    const latest = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
    return latest.ok && isWanted(latest.value) ? latest : undefined;
  };

/**
 * The host plans a group order. Until it exists, only the selection on this phone changes. It begins with `plan`, or else
 * with the selection for their own order.
 */
export const beginGroupSetup = cartOperation(
  'beginGroupSetup',
  (plan: OrderSetupValues | undefined): Thunk =>
    async (dispatch, getState) => {
      const { groupOrder, ownOrder } = getState().cartReducer;
      if (groupOrder.groupOrderId || ownOrder) return success(undefined);
      dispatch(storeGroupSetupStart());
      if (plan) dispatch(setConfirmedSetup(plan));
      return success(undefined);
    },
  { isGuestWaiting: false },
);

/** The host stops before the group order exists, and returns to their own order. */
export const cancelGroupSetup = cartOperation(
  'cancelGroupSetup',
  (): Thunk => async (dispatch, getState) => {
    const { cartReducer } = getState();
    if (!isGroupOrderBeingSetUp(cartReducer)) return success(undefined);
    giveUpGroupOrderAttempt();
    dispatch(resetGroupOrder());
    // it may have started although its answer was lost: reading the cart ends it
    if (cartReducer.groupOrderAttempt) await dispatch(refreshCart());
    return success(undefined);
  },
  { isGuestWaiting: false },
);

/**
 * Starts a group order with the host's selection. Its cart replaces the host's own. If address or time is not accepted,
 * the group order is cancelled again, before the host can send invitations.
 */
export const createGroupOrderCartThunk = cartOperation(
  'createGroupOrderCartThunk',
  (order: Omit<StartGroupOrderRequest, 'locationId'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const setup = setupWithoutPastTime(getState().cartReducer.store);
      const running = await findHostedGroupOrder();
      if (running && !running.ok) return running;
      // started on another phone, or in use: to start one here would cancel it
      if (running && !(await isUnusedHere(running.value))) return dispatch(storeCart(running.value));

      // if the app is killed before address and time are set, the next start cancels the group order
      dispatch(beginGroupOrderAttempt(order.orderName));
      await saveStateNow();
      const created =
        running && hasValuesOf(order, running.value)
          ? running
          : await startGroupOrder({ ...order, locationId: setup.store?.vxltId ?? '' });
      if (!created.ok) {
        if (isRefused(created)) dispatch(endGroupOrderAttempt());
        return created;
      }
      const updated = await sendSetup(created.value, setup);
      const isEnded = updated.ok || !(await leaveUnwantedGroupOrder(created.value));
      if (updated.ok) await dispatch(storeCart(updated.value, { setup }));
      if (isEnded) dispatch(endGroupOrderAttempt());
      await saveStateNow();
      return updated;
    },
);

const startGroupOrder = async (order: StartGroupOrderRequest): Promise<Outcome<GroupCart>> =>
  resolveLostAnswer(dataOf(await groupOrderAPI.createGroupOrder(order)), async () => {
    const running = await findHostedGroupOrder();
    return running?.ok && hasValuesOf(order, running.value) ? running : undefined;
  });

/** Whether the group order was started with these values: then its answer was lost. */
const hasValuesOf = (
  { orderName, suggestedTime, orderLimit }: Omit<StartGroupOrderRequest, 'locationId'>,
  group: GroupCart,
) => group.name === orderName && group.timeLimit === suggestedTime && group.orderLimit === orderLimit;

/** The group order that the user hosts, on any phone. Undefined if there is none. */
const findHostedGroupOrder = async (): Promise<Outcome<GroupCart> | undefined> => {
  const latest = dataOf(await cartAPI.getOrCreateCart({}));
  if (!latest.ok) return isRefused(latest) && !hasSessionEnded(latest) ? undefined : latest;
  const cart = latest.value;
  return 'groupOrderId' in cart && ownParticipant(cart)?.type === groupOrderType.HOST ? success(cart) : undefined;
};

/** Lets the host lock or unlock the order, or change its limits. */
export const updateGroupOrderCartThunk = cartOperation(
  'updateGroupOrderCartThunk',
  (change: ChangeGroupOrderRequest): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      const { groupOrderId = '' } = getState().cartReducer.groupOrder;
      const answer = dataOf(await groupOrderAPI.updateGroupOrder(groupOrderId, change));
      const isMade = ({ orderStatus, timeLimit, orderLimit }: GroupCart) =>
        (orderStatus === goStatus.LOCKED) === change.isLocked &&
        (change.suggestedTime ?? timeLimit) === timeLimit &&
        (change.orderLimit ?? orderLimit) === orderLimit;
      const outcome = await resolveLostAnswer(answer, findGroupOrder(groupOrderId, isMade));
      if (outcome.ok) await dispatch(storeCart(outcome.value));
      return outcome;
    },
  { isGuestWaiting: false },
);

export const joinGroupOrderThunk = cartOperation(
  'joinGroupOrderThunk',
  (request: JoinGroupOrderRequest, shown): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      // one's own order waits meanwhile, and dishes can be moved to it: the phone must know where it is
      if (getState().cartReducer.unsettled) {
        const own = await dispatch(ensureCart(shown, true));
        if (!own.ok && own.code !== serviceConstants.cart.errorCode404) return own;
      }
      const answer = dataOf(await groupOrderAPI.joinGroupOrder(request));
      const joined = await resolveLostAnswer(
        answer,
        findGroupOrder(request.groupOrderId, (cart) => ownParticipant(cart) !== undefined),
      );
      if (joined.ok || isRefused(joined)) dispatch(endGroupOrderAttempt());
      else dispatch(beginGroupOrderAttempt(request.groupOrderId));
      if (joined.ok) await dispatch(storeCart(joined.value));
      return joined;
    },
);

/** Reads a group order. If this phone takes part in it, it becomes the active one. */
export const getGroupOrderById = cartOperation(
  'getGroupOrderById',
  (groupOrderId: string): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      const latest = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      const { groupOrder } = getState().cartReducer;
      const isCurrent = groupOrder.groupOrderId === groupOrderId;
      if (!latest.ok && isCurrent) dispatch(storeGroupEnd(groupEndFromRefusedRead(latest)));
      // an invitation to another group order waits until the member has left this one
      else if (latest.ok && ownParticipant(latest.value) && (isCurrent || !groupOrder.groupOrderId)) {
        const stored = await dispatch(storeCart(latest.value));
        if (!stored.ok) return stored;
      }
      return latest;
    },
);

/** Cancels the host's group order and returns to the host's own cart. */
export const deleteGroupOrderById = cartOperation(
  'deleteGroupOrderById',
  (): Thunk => async (dispatch, getState) => {
    const { groupOrderId = '' } = getState().cartReducer.groupOrder;
    const answer = dataOf(await groupOrderAPI.cancelGroupOrder(groupOrderId));
    const cancelled = await resolveLostAnswer<unknown>(answer, async () => {
      const latest = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      return !latest.ok && groupEndFromRefusedRead(latest) ? latest : undefined;
    });
    if (!cancelled.ok) {
      const end = groupEndFromRefusedRead(cancelled);
      // it was placed on the host's other phone
      if (end === goStatus.COMPLETED && dispatch(storeGroupEnd(end))) return refusalWithEmptyMessage(cancelled);
      if (!end) return cancelled;
    }
    await dispatch(returnToOwnCart());
    return success(undefined);
  },
);

/** Marks the member as done choosing, or as choosing again. */
export const confirmMemberGroupOrderThunk = cartOperation(
  'confirmMemberGroupOrderThunk',
  (status: Exclude<GroupMemberStatus, 'CANCELLED'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const { groupOrderId = '', memberId = '', locationId = '' } = getState().cartReducer.groupOrder;
      const answer = dataOf(
        await groupOrderAPI.updateMember(groupOrderId, memberId, { status, moveItems: false, locationId }),
      );
      const outcome = await resolveLostAnswer<AnyCart>(
        answer,
        findGroupOrder(groupOrderId, (cart) => ownParticipant(cart)?.memberStatus === status),
      );
      if (outcome.ok) await dispatch(storeCart(outcome.value));
      else if (dispatch(storeGroupEnd(groupEndFromRefusedRead(outcome)))) return refusalWithEmptyMessage(outcome);
      return outcome;
    },
);

/**
 * Leaves the group order. With `moveItems` the dishes move to the member's own cart, which comes to the group's
 * restaurant. Without it the member returns to the cart and restaurant from before. If the host has just ordered the
 * member's dishes, the value says so.
 */
export const leaveGroupOrder = cartOperation(
  'leaveGroupOrder',
  ({ moveItems }: { moveItems: boolean }): Thunk<string> =>
    async (dispatch, getState) => {
      const { groupOrder, products } = getState().cartReducer;
      const { groupOrderId = '', memberId = '', locationId = '' } = groupOrder;
      const moved = moveItems ? await dispatch(moveOwnCart(locationId)) : success(undefined);
      if (!moved.ok) return moved;
      const answer = dataOf(
        await groupOrderAPI.updateMember(groupOrderId, memberId, { status: 'CANCELLED', moveItems, locationId }),
      );
      const find = async (): Promise<Outcome<AnyCart> | undefined> => {
        const latest = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
        if (latest.ok && ownParticipant(latest.value)) return undefined;
        if (!moveItems) return latest.ok ? latest : undefined;
        const own = await findOwnCart(locationId);
        return own && extraDishes(products, own.products).length === 0 ? success(own) : undefined;
      };
      // an earlier request to leave may have succeeded although its answer was lost
      const hasLeftBefore = !answer.ok && groupEndFromRefusal(answer) === goStatus.ABANDONED;
      const outcome = hasLeftBefore ? ((await find()) ?? answer) : await resolveLostAnswer<AnyCart>(answer, find);
      // that request has taken no dishes along
      if (moveItems && hasLeftBefore && !outcome.ok) {
        await dispatch(refreshCart());
        return cartChangedRefusal();
      }
      // a member who takes nothing along can always leave a group order that is over
      if (!outcome.ok && (moveItems || !groupEndFromRefusedRead(outcome))) return outcome;
      if (outcome.ok && moveItems) {
        const { store, isIncludeBags, isIncludeStraws, isIncludeUtensils, strawsCount } = getState().cartReducer;
        const storeOwnCart = returnFromGroup(async () => {
          const { cartReducer: own } = getState();
          // one's own cart from before does not exist any more
          if (own.cartId !== outcome.value.cartId) dispatch(onUpdateCarts([]));
          dispatch(includeMoreUtensils({ isIncludeBags, isIncludeStraws, isIncludeUtensils, strawsCount }));
          const stored = await dispatch(storeCart(outcome.value, { setup: shownSetup(store) }));
          dispatch(noteChanges(own));
          // the member expects the dishes of both orders, but not one that came late
          if (extraDishes(outcome.value.products, [...own.products, ...products]).length === 0)
            dispatch(markDishesRead(own));
          return stored;
        });
        await dispatch(storeOwnCart);
      } else await dispatch(returnToOwnCart());
      const isOrdered = !outcome.ok && groupEndFromRefusedRead(outcome) === goStatus.COMPLETED && products.length > 0;
      return success(isOrdered ? outcome.message : '');
    },
);

/**
 * Moves one's own cart to the group's restaurant, if it has dishes. There is one cart for each restaurant: with two, the
 * next move would replace one of them.
 */
const moveOwnCart =
  (locationId: string): Thunk =>
  async (dispatch, getState) => {
    const { ownOrder, groupOrder } = getState().cartReducer;
    if (!ownOrder?.products.length || ownOrder.Cart.locationId === locationId) return success(undefined);
    // no dishes can be taken out of a group order that was placed or has expired
    const latest = dataOf(await groupOrderAPI.getGroupOrder(groupOrder.groupOrderId ?? ''));
    const end = latest.ok ? undefined : groupEndFromRefusedRead(latest);
    if (!latest.ok && (end === goStatus.COMPLETED || end === goStatus.ABANDONED)) return latest;
    const move = async () => dataOf(await cartAPI.transferCart(ownOrder.cartId, { locationId }));
    const moved = await resolveLostAnswer(await move(), move);
    if (moved.ok || !isCartGone(moved)) return moved.ok ? success(undefined) : moved;
    if (isOrderedCartRefusal(moved)) dispatch(emptyOwnOrder(selectionForNextOrder(ownOrder.store)));
    return success(undefined);
  };

/** Ends the group order on this phone: it is over, the member is done, or it was never fully set up. */
export const switchToOwnCart = cartOperation(
  'switchToOwnCart',
  (): Thunk => async (dispatch) => {
    await dispatch(returnToOwnCart());
    return success(undefined);
  },
);

/**
 * The same for a member who has left the page that says they are done. If they have pressed "update" before, they
 * choose again by the time this runs, and stay.
 */
export const leaveGroupIfMemberFinished = cartOperation(
  'leaveGroupIfMemberFinished',
  (): Thunk => async (dispatch, getState) => {
    if (canFinishedMemberLeave(getState().cartReducer)) await dispatch(returnToOwnCart());
    return success(undefined);
  },
);

/** Returns to one's own cart, at the restaurant from before the group order, or else to the last one used. */
const returnToOwnCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  const { ownOrder, Cart: cart } = getState().cartReducer;
  const hadRestaurant = vxltId({ store: ownOrder?.store ?? {} }) !== '';
  // the last cart of a member who is done is the group's
  const isOwnKnown = hadRestaurant || hasOwnParticipantFinished(cart);
  return dispatch(isOwnKnown ? returnFromGroup(refreshCart()) : returnToLastUsedCart());
};

/** Finds or creates one's own cart at the restaurant. Undefined if the service returns a group's cart. */
const findOwnCart = async (locationId: string): Promise<Cart | undefined> => {
  const answer = dataOf(await cartAPI.getOrCreateCart({ locationId }));
  return answer.ok && !('groupOrderId' in answer.value) ? answer.value : undefined;
};
