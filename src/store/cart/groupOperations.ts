import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { groupOrderAPI } from '@/services/groupOrder';
import type { ApiResponse } from '@/types/envelope';
import type {
  ChangeGroupOrderRequest,
  GroupCart,
  GroupMemberStatus,
  JoinGroupOrderRequest,
  StartGroupOrderRequest,
} from '@/types/groupOrder';
import { vxltId } from '@/utils/storeSelection';
import { dataOf, type Thunk } from '../operation';
import { cartOperation } from './cartOperation';
import { noteGroupOrderStatus, updateGroupOrderStatus } from './groupOrderStatus';
import { resetGroupOrder } from './resetGroupOrder';
import { onlyConfirmed, setupOf } from './selection';
import { setGroupOrderData, setGroupOrderStatus } from './slice';
import type { CartState } from './state';
import { ownPartOf } from './takeCart';
import { type AnyCart, takeOver } from './takeOver';
import { tellCart } from './tellCart';

/** One call for a group order, whose cart becomes this device's as far as it takes part. */
const callGroup =
  (send: (part: CartState) => Promise<ApiResponse<GroupCart> | undefined>): Thunk<GroupCart> =>
  async (dispatch, getState) => {
    const answer = dataOf(await send(getState().cartReducer));
    if (answer.ok) await dispatch(takeOver(answer.value));
    return answer;
  };

/** Starts a group order where, how and when the host has chosen; its cart takes the place of the host's own. */
export const createGroupOrderCartThunk = cartOperation(
  'createGroupOrderCartThunk',
  (order: Omit<StartGroupOrderRequest, 'locationId'>): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const part = getState().cartReducer;
      const created = dataOf(await groupOrderAPI.createGroupOrder({ ...order, locationId: vxltId(part) }));
      if (!created.ok) return created;
      const wanted = setupOf(onlyConfirmed(part.store));
      const told = await tellCart(created.value, wanted);
      // a refusal leaves the order a pickup for now, as the host then reads
      await dispatch(takeOver(told.ok ? told.value : created.value, wanted.store));
      return told;
    },
);

/** The host locks the order, opens it again, or changes its limits. */
export const updateGroupOrderCartThunk = cartOperation('updateGroupOrderCartThunk', (change: ChangeGroupOrderRequest) =>
  callGroup(({ groupOrder }) => groupOrderAPI.updateGroupOrder(groupOrder.groupOrderId ?? '', change)),
);

export const joinGroupOrderThunk = cartOperation(
  'joinGroupOrderThunk',
  (request: JoinGroupOrderRequest): Thunk<GroupCart> =>
    async (dispatch) => {
      const joined = await dispatch(callGroup(() => groupOrderAPI.joinGroupOrder(request)));
      if (!joined.ok) dispatch(noteGroupOrderStatus(joined.code));
      return joined;
    },
);

/** Reads a group order, whether or not this device takes part; if it does, the order becomes the current one. */
export const getGroupOrderById = cartOperation(
  'getGroupOrderById',
  (groupOrderId: string): Thunk<GroupCart> =>
    async (dispatch) => {
      const read = dataOf(await groupOrderAPI.getGroupOrder(groupOrderId));
      if (!read.ok) dispatch(noteGroupOrderStatus(read.code));
      else if (read.value.orderStatus === goStatus.INPROGRESS && ownPartOf(read.value)) {
        await dispatch(takeOver(read.value));
      }
      return read;
    },
);

/** The host calls the group order off. */
export const deleteGroupOrderById = cartOperation(
  'deleteGroupOrderById',
  (): Thunk<GroupCart> => async (dispatch, getState) => {
    const { groupOrderId = '' } = getState().cartReducer.groupOrder;
    const cancelled = dataOf(await groupOrderAPI.cancelGroupOrder(groupOrderId));
    dispatch(cancelled.ok ? resetGroupOrder() : updateGroupOrderStatus(cancelled));
    return cancelled;
  },
);

/** A member is done, goes on choosing, or leaves: with the lines, which then are in a cart of the member's own, or without. */
export const confirmMemberGroupOrderThunk = cartOperation(
  'confirmMemberGroupOrderThunk',
  ({ orderStatus, moveItems = false }: { orderStatus: GroupMemberStatus; moveItems?: boolean }): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const { groupOrder } = getState().cartReducer;
      const { groupOrderId = '', memberId = '', locationId = '' } = groupOrder;
      const leaves = orderStatus === goStatus.CANCELLED;
      const answer = dataOf(
        await groupOrderAPI.updateMember(groupOrderId, memberId, { status: orderStatus, moveItems, locationId }),
      );
      if (answer.ok) {
        if (leaves) dispatch(resetGroupOrder());
        if (!leaves || moveItems) await dispatch(takeOver(answer.value));
        if (orderStatus === goStatus.COMPLETED) dispatch(setGroupOrderStatus('MEMBER_COMPLETED'));
        else if (leaves && moveItems) dispatch(setGroupOrderStatus('MEMBER_MOVED'));
      } else if (answer.code === serviceConstants.response.failureCode) {
        dispatch(setGroupOrderData({ isGoError: true }));
      } else if (answer.code === serviceConstants.cart.errorCode40043 && leaves) {
        dispatch(setGroupOrderStatus(goStatus.ABANDONED));
      } else {
        dispatch(updateGroupOrderStatus(answer));
      }
      return answer;
    },
);
