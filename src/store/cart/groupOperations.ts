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
import { afterSilence, dataOf, done, isAnswered, type Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { writeNow } from '../writeNow';
import { cartOperation } from './cartOperation';
import { groupOrderEnd, groupOrderFound, noteGroupOrder, toldOverAll } from './groupOrderStatus';
import { giveUpGroup, noteLostGroup } from './lostGroup';
import { loadCart } from './openCart';
import { resetGroupOrder } from './resetGroupOrder';
import { isSameSetup, onlyConfirmed, setupOf } from './selection';
import { resetGroupOrderData, setGroupOrderStatus } from './slice';
import { isDone, isPlanned, ownPartOf } from './takeCart';
import { type AnyCart, takeOver } from './takeOver';
import { tellCart } from './tellCart';

/*
 * If the answer to a change was lost, these operations read the group order to see whether the change was made. Sending
 * it again would be refused, or would find the dishes gone.
 */

/** Reads the group order. Undefined if it does not have the wanted change. */
const look =
  (groupOrderId: string, isWanted: (cart: GroupCart) => boolean) =>
  async (): Promise<Outcome<GroupCart> | undefined> => {
    const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
    return read.ok && isWanted(read.value) ? read : undefined;
  };

const startOnce = onceOnly<AnyCart>();

/** Starts a group order with the host's selection. Its cart replaces the host's own. */
export const createGroupOrderCartThunk = cartOperation(
  'createGroupOrderCartThunk',
  (order: Omit<StartGroupOrderRequest, 'locationId'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const part = getState().cartReducer;
      const find = async (): Promise<Outcome<AnyCart> | undefined> => {
        const running = dataOf(await cartAPI.getOrCreateCart({}));
        if (!running.ok) return isAnswered(running) ? undefined : running;
        return 'groupOrderId' in running.value && running.value.name === order.orderName ? running : undefined;
      };
      // if the app is killed before address and time are set, the next start cancels the group order
      dispatch(noteLostGroup(order.orderName));
      await writeNow();
      const created = await startOnce(order.orderName, find, async () => {
        const sent = await groupOrderAPI.createGroupOrder({ ...order, locationId: vxltId(part) });
        return afterSilence<AnyCart>(dataOf(sent), find);
      });
      if (!created.ok) {
        if (isAnswered(created)) dispatch(noteLostGroup(''));
        return created;
      }
      const wanted = setupOf(onlyConfirmed(part.store));
      let group: AnyCart = created.value;
      const told = await tellCart(group, wanted, async (cart) => {
        group = cart;
      });
      // if address or time is refused, the group order goes on without it, and the host sees the refusal
      await dispatch(takeOver(group, wanted.store));
      dispatch(noteLostGroup(''));
      await writeNow();
      return told;
    },
);

/** Lets the host lock or unlock the order, or change its limits. */
export const updateGroupOrderCartThunk = cartOperation(
  'updateGroupOrderCartThunk',
  (change: ChangeGroupOrderRequest): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      const { groupOrderId = '' } = getState().cartReducer.groupOrder;
      const sent = dataOf(await groupOrderAPI.updateGroupOrder(groupOrderId, change));
      const isMade = ({ orderStatus, timeLimit, orderLimit }: GroupCart) =>
        (orderStatus === goStatus.LOCKED) === change.isLocked &&
        (change.suggestedTime ?? timeLimit) === timeLimit &&
        (change.orderLimit ?? orderLimit) === orderLimit;
      const changed = await afterSilence(sent, look(groupOrderId, isMade));
      if (changed.ok) await dispatch(takeOver(changed.value));
      return changed;
    },
  { isShown: false },
);

export const joinGroupOrderThunk = cartOperation(
  'joinGroupOrderThunk',
  (request: JoinGroupOrderRequest): Thunk<GroupCart> =>
    async (dispatch) => {
      const sent = dataOf(await groupOrderAPI.joinGroupOrder(request));
      const joined = await afterSilence(
        sent,
        look(request.groupOrderId, (cart) => ownPartOf(cart) !== undefined),
      );
      const isLost = !joined.ok && !isAnswered(joined);
      dispatch(noteLostGroup(isLost ? request.groupOrderId : ''));
      if (joined.ok) await dispatch(takeOver(joined.value));
      return joined;
    },
);

/** Reads a group order. If this phone takes part in it, it becomes the active one. */
export const getGroupOrderById = cartOperation(
  'getGroupOrderById',
  (groupOrderId: string): Thunk<GroupCart> =>
    async (dispatch, getState) => {
      const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      const { groupOrder } = getState().cartReducer;
      const isCurrent = groupOrder.groupOrderId === groupOrderId;
      if (!read.ok && isCurrent) dispatch(noteGroupOrder(groupOrderFound(read)));
      // an invitation to another group order waits until the member has left this one
      else if (read.ok && ownPartOf(read.value) && (isCurrent || !groupOrder.groupOrderId))
        await dispatch(takeOver(read.value));
      return read;
    },
);

/** Cancels the host's group order and returns to the host's own cart. */
export const deleteGroupOrderById = cartOperation(
  'deleteGroupOrderById',
  (): Thunk => async (dispatch, getState) => {
    const { groupOrderId = '' } = getState().cartReducer.groupOrder;
    const sent = dataOf(await groupOrderAPI.cancelGroupOrder(groupOrderId));
    const cancelled = await afterSilence<unknown>(sent, async () => {
      const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      return !read.ok && groupOrderFound(read) ? read : undefined;
    });
    if (!cancelled.ok) {
      const end = groupOrderFound(cancelled);
      // it was placed on the host's other phone
      if (end === goStatus.COMPLETED && dispatch(noteGroupOrder(end))) return toldOverAll(cancelled);
      if (!end) return cancelled;
    }
    await dispatch(returnHome());
    return done(undefined);
  },
);

/** Marks the member as done choosing, or as choosing again. */
export const confirmMemberGroupOrderThunk = cartOperation(
  'confirmMemberGroupOrderThunk',
  (status: Exclude<GroupMemberStatus, 'CANCELLED'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const { groupOrderId = '', memberId = '', locationId = '' } = getState().cartReducer.groupOrder;
      const sent = dataOf(
        await groupOrderAPI.updateMember(groupOrderId, memberId, { status, moveItems: false, locationId }),
      );
      const changed = await afterSilence<AnyCart>(
        sent,
        look(groupOrderId, (cart) => ownPartOf(cart)?.memberStatus === status),
      );
      if (changed.ok) await dispatch(takeOver(changed.value));
      else if (dispatch(noteGroupOrder(groupOrderFound(changed)))) return toldOverAll(changed);
      return changed;
    },
);

/**
 * Leaves the group order. With `moveItems` the dishes move to a cart of the member's own at the group's restaurant.
 * Without it the member returns to the cart and restaurant from before. If the host has just ordered the member's
 * dishes, the value says so.
 */
export const leaveGroupOrderThunk = cartOperation(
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
        if (read.ok && ownPartOf(read.value)) return undefined;
        if (!moveItems) return read.ok ? read : undefined;
        const own = await findOwnCart(locationId);
        const isHere = products.every(({ id }) => own?.products.some((line) => line.id === id));
        return own && isHere ? done(own) : undefined;
      };
      // an earlier request to leave may have succeeded although its answer was lost
      const isOut = !sent.ok && groupOrderEnd(sent) === goStatus.ABANDONED;
      const left = isOut ? ((await find()) ?? sent) : await afterSilence<AnyCart>(sent, find);
      // a member who takes nothing along can always leave a group order that is over
      if (!left.ok && (moveItems || !groupOrderFound(left))) return left;
      if (left.ok && moveItems) {
        const { store } = setupOf(onlyConfirmed(getState().cartReducer.store));
        dispatch(resetGroupOrder());
        dispatch(setGroupOrderStatus(''));
        await dispatch(takeOver(left.value, store));
      } else await dispatch(returnHome());
      const isOrdered = !left.ok && groupOrderFound(left) === goStatus.COMPLETED && products.length > 0;
      return done(isOrdered ? left.message : '');
    },
);

/** Ends the group order on this phone: it is over, the member is done, or it was never fully set up. */
export const endGroupOrder = cartOperation(
  'endGroupOrder',
  (): Thunk => async (dispatch) => {
    await dispatch(returnHome());
    return done(undefined);
  },
);

/**
 * The same for a member who has left the page that says they are done. If they have pressed "update" before, they choose
 * again by the time this runs, and stay.
 */
export const endWhenDone = cartOperation(
  'endWhenDone',
  (): Thunk => async (dispatch, getState) => {
    if (isDone(getState().cartReducer.Cart)) await dispatch(returnHome());
    return done(undefined);
  },
);

/** Returns to the host's own order when they stop before the group order is set up. */
export const leaveGroupSetup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer: part } = getState();
  if (!isPlanned(part)) return;
  giveUpGroup();
  const isAsBefore = part.cartId !== '' && isSameSetup(part.store, part.beforeGroup);
  if (isAsBefore) dispatch(resetGroupOrderData());
  else void dispatch(endGroupOrder());
};

/** Returns to one's own cart, at the restaurant from before the group order. */
const returnHome = (): Thunk<AnyCart> => async (dispatch, getState) => {
  dispatch(resetGroupOrder());
  dispatch(setGroupOrderStatus(''));
  return dispatch(loadCart(vxltId(getState().cartReducer)));
};

/** Finds or creates one's own cart at the restaurant. Undefined if the service returns a group's cart. */
const findOwnCart = async (locationId: string): Promise<Cart | undefined> => {
  const found = dataOf(await cartAPI.getOrCreateCart({ locationId }));
  return found.ok && !('groupOrderId' in found.value) ? found.value : undefined;
};
