import { goStatus } from '@/config/featuresConstants';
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
import { vxltId } from '@/utils/storeSelection';
import { onceOnly } from '../onceOnly';
import { dataOf, isRefused, resolveLostAnswer, success, type Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { writeNow } from '../writeNow';
import { endGroupAttempt, setGroupAttempt } from './groupAttempt';
import { hasFinishedChoosing, isGroupOrderPlanned, ownParticipant } from './groupCart';
import { groupEndOf, groupEndOfRead, storeGroupEnd, withoutMessage } from './groupOrderEnd';
import { resetGroupOrder } from './resetGroupOrder';
import { isSameSetup, onlyConfirmed, setupOf } from './selection';
import { resetGroupOrderData, setGroupOrderStatus } from './slice';
import { cartOperation } from './steps/cartOperation';
import { loadCart } from './steps/getCart';
import { sendSetup } from './steps/sendSetup';
import { type AnyCart, storeCart } from './steps/storeCart';

/*
 * If the answer to a change was lost, these operations read the group order to see whether the change was made. Sending
 * it again would be refused, or would find the dishes gone.
 */

/** Reads the group order. Undefined if it does not have the wanted change. */
const findGroupOrder =
  (groupOrderId: string, isWanted: (cart: GroupCart) => boolean) =>
  async (): Promise<Outcome<GroupCart> | undefined> => {
    const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
    return read.ok && isWanted(read.value) ? read : undefined;
  };

const startOnce = onceOnly<AnyCart>();

/** Starts a group order with the host's selection. Its cart replaces the host's own. */
export const createGroupOrder = cartOperation(
  'createGroupOrderCartThunk',
  (order: Omit<StartGroupOrderRequest, 'locationId'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const part = getState().cartReducer;
      const find = async (): Promise<Outcome<AnyCart> | undefined> => {
        const running = dataOf(await cartAPI.getOrCreateCart({}));
        if (!running.ok) return isRefused(running) ? undefined : running;
        return 'groupOrderId' in running.value && running.value.name === order.orderName ? running : undefined;
      };
      // if the app is killed before address and time are set, the next start cancels the group order
      dispatch(setGroupAttempt(order.orderName));
      await writeNow();
      const created = await startOnce(order.orderName, find, async () => {
        const sent = await groupOrderAPI.createGroupOrder({ ...order, locationId: vxltId(part) });
        return resolveLostAnswer<AnyCart>(dataOf(sent), find);
      });
      if (!created.ok) {
        if (isRefused(created)) dispatch(setGroupAttempt(''));
        return created;
      }
      const wanted = setupOf(onlyConfirmed(part.store));
      let group: AnyCart = created.value;
      const told = await sendSetup(group, wanted, async (cart) => {
        group = cart;
      });
      // if address or time is refused, the group order goes on without it, and the host sees the refusal
      await dispatch(storeCart(group, wanted.store));
      dispatch(setGroupAttempt(''));
      await writeNow();
      return told;
    },
);

/** Lets the host lock or unlock the order, or change its limits. */
export const updateGroupOrder = cartOperation(
  'updateGroupOrderCartThunk',
  (change: ChangeGroupOrderRequest): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      const { groupOrderId = '' } = getState().cartReducer.groupOrder;
      const sent = dataOf(await groupOrderAPI.updateGroupOrder(groupOrderId, change));
      const isMade = ({ orderStatus, timeLimit, orderLimit }: GroupCart) =>
        (orderStatus === goStatus.LOCKED) === change.isLocked &&
        (change.suggestedTime ?? timeLimit) === timeLimit &&
        (change.orderLimit ?? orderLimit) === orderLimit;
      const changed = await resolveLostAnswer(sent, findGroupOrder(groupOrderId, isMade));
      if (changed.ok) await dispatch(storeCart(changed.value));
      return changed;
    },
  { isShown: false },
);

export const joinGroupOrder = cartOperation(
  'joinGroupOrderThunk',
  (request: JoinGroupOrderRequest): Thunk<GroupCart> =>
    async (dispatch) => {
      const sent = dataOf(await groupOrderAPI.joinGroupOrder(request));
      const joined = await resolveLostAnswer(
        sent,
        findGroupOrder(request.groupOrderId, (cart) => ownParticipant(cart) !== undefined),
      );
      const isLost = !joined.ok && !isRefused(joined);
      dispatch(setGroupAttempt(isLost ? request.groupOrderId : ''));
      if (joined.ok) await dispatch(storeCart(joined.value));
      return joined;
    },
);

/** Reads a group order. If this phone takes part in it, it becomes the active one. */
export const getGroupOrder = cartOperation(
  'getGroupOrderById',
  (groupOrderId: string): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      const { groupOrder } = getState().cartReducer;
      const isCurrent = groupOrder.groupOrderId === groupOrderId;
      if (!read.ok && isCurrent) dispatch(storeGroupEnd(groupEndOfRead(read)));
      // an invitation to another group order waits until the member has left this one
      else if (read.ok && ownParticipant(read.value) && (isCurrent || !groupOrder.groupOrderId))
        await dispatch(storeCart(read.value));
      return read;
    },
);

/** Cancels the host's group order and returns to the host's own cart. */
export const deleteGroupOrder = cartOperation(
  'deleteGroupOrderById',
  (): Thunk => async (dispatch, getState) => {
    const { groupOrderId = '' } = getState().cartReducer.groupOrder;
    const sent = dataOf(await groupOrderAPI.cancelGroupOrder(groupOrderId));
    const cancelled = await resolveLostAnswer<unknown>(sent, async () => {
      const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      return !read.ok && groupEndOfRead(read) ? read : undefined;
    });
    if (!cancelled.ok) {
      const end = groupEndOfRead(cancelled);
      // it was placed on the host's other phone
      if (end === goStatus.COMPLETED && dispatch(storeGroupEnd(end))) return withoutMessage(cancelled);
      if (!end) return cancelled;
    }
    await dispatch(returnToOwnCart());
    return success(undefined);
  },
);

/** Marks the member as done choosing, or as choosing again. */
export const confirmMember = cartOperation(
  'confirmMemberGroupOrderThunk',
  (status: Exclude<GroupMemberStatus, 'CANCELLED'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const { groupOrderId = '', memberId = '', locationId = '' } = getState().cartReducer.groupOrder;
      const sent = dataOf(
        await groupOrderAPI.updateMember(groupOrderId, memberId, { status, moveItems: false, locationId }),
      );
      const changed = await resolveLostAnswer<AnyCart>(
        sent,
        findGroupOrder(groupOrderId, (cart) => ownParticipant(cart)?.memberStatus === status),
      );
      if (changed.ok) await dispatch(storeCart(changed.value));
      else if (dispatch(storeGroupEnd(groupEndOfRead(changed)))) return withoutMessage(changed);
      return changed;
    },
);

/**
 * Leaves the group order. With `moveItems` the dishes move to a cart of the member's own at the group's restaurant.
 * Without it the member returns to the cart and restaurant from before. If the host has just ordered the member's
 * dishes, the value says so.
 */
export const leaveGroupOrder = cartOperation(
  'leaveGroupOrderThunk',
  ({ moveItems }: { moveItems: boolean }): Thunk<string> =>
    async (dispatch, getState) => {
      const { groupOrder, products } = getState().cartReducer;
      const { groupOrderId = '', memberId = '', locationId = '' } = groupOrder;
      const sent = dataOf(
        await groupOrderAPI.updateMember(groupOrderId, memberId, { status: 'CANCELLED', moveItems, locationId }),
      );
      const find = async (): Promise<Outcome<AnyCart> | undefined> => {
        const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
        if (read.ok && ownParticipant(read.value)) return undefined;
        if (!moveItems) return read.ok ? read : undefined;
        const own = await findOwnCart(locationId);
        const isHere = products.every(({ id }) => own?.products.some((line) => line.id === id));
        return own && isHere ? success(own) : undefined;
      };
      // an earlier request to leave may have succeeded although its answer was lost
      const isOut = !sent.ok && groupEndOf(sent) === goStatus.ABANDONED;
      const left = isOut ? ((await find()) ?? sent) : await resolveLostAnswer<AnyCart>(sent, find);
      // a member who takes nothing along can always leave a group order that is over
      if (!left.ok && (moveItems || !groupEndOfRead(left))) return left;
      if (left.ok && moveItems) {
        const { store } = setupOf(onlyConfirmed(getState().cartReducer.store));
        dispatch(resetGroupOrder());
        dispatch(setGroupOrderStatus(''));
        await dispatch(storeCart(left.value, store));
      } else await dispatch(returnToOwnCart());
      const isOrdered = !left.ok && groupEndOfRead(left) === goStatus.COMPLETED && products.length > 0;
      return success(isOrdered ? left.message : '');
    },
);

/** Ends the group order on this phone: it is over, the member is done, or it was never fully set up. */
export const endGroupOrder = cartOperation(
  'endGroupOrder',
  (): Thunk => async (dispatch) => {
    await dispatch(returnToOwnCart());
    return success(undefined);
  },
);

/**
 * The same for a member who has left the page that says they are done. If they have pressed "update" before, they
 * choose again by the time this runs, and stay.
 */
export const endGroupOrderIfFinished = cartOperation(
  'endWhenDone',
  (): Thunk => async (dispatch, getState) => {
    if (hasFinishedChoosing(getState().cartReducer.Cart)) await dispatch(returnToOwnCart());
    return success(undefined);
  },
);

/** Returns to the host's own order when they stop before the group order is set up. */
export const cancelGroupSetup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer: part } = getState();
  if (!isGroupOrderPlanned(part)) return;
  endGroupAttempt();
  const isAsBefore = part.cartId !== '' && isSameSetup(part.store, part.beforeGroup);
  if (isAsBefore) dispatch(resetGroupOrderData());
  else void dispatch(endGroupOrder());
};

/** Returns to one's own cart, at the restaurant from before the group order. */
const returnToOwnCart = (): Thunk<AnyCart> => async (dispatch, getState) => {
  dispatch(resetGroupOrder());
  dispatch(setGroupOrderStatus(''));
  return dispatch(loadCart(vxltId(getState().cartReducer)));
};

/** Finds or creates one's own cart at the restaurant. Undefined if the service returns a group's cart. */
const findOwnCart = async (locationId: string): Promise<Cart | undefined> => {
  const found = dataOf(await cartAPI.getOrCreateCart({ locationId }));
  return found.ok && !('groupOrderId' in found.value) ? found.value : undefined;
};
