import type {
  ChangeGroupOrderRequest,
  JoinGroupOrderRequest,
  MemberStatusRequest,
  StartGroupOrderRequest,
} from '@/types/groupOrder';
import { endpoints } from './endpoints';
import { get, patch, post, put, remove } from './ownServices';
import { cart, groupCart } from './records/cart';
import { read } from './records/read';

/** Starts, joins, changes and ends a group order. Its lines are changed through `cartAPI`. */
export const groupOrderAPI = {
  createGroupOrder: (order: StartGroupOrderRequest) => read(groupCart, post(endpoints.createGroupOrderCart(), order)),
  getGroupOrder: (groupOrderId: string, locationId?: string) =>
    read(groupCart, get(endpoints.groupOrderById(groupOrderId, locationId))),
  updateGroupOrder: (groupOrderId: string, changes: ChangeGroupOrderRequest) =>
    read(groupCart, patch(endpoints.updateGroupOrderCart(groupOrderId), changes)),
  joinGroupOrder: (request: JoinGroupOrderRequest) => read(groupCart, put(endpoints.joinGroupOrder(), request)),
  /** A member who leaves with their dishes gets a cart of their own. */
  updateMember: (groupOrderId: string, memberId: string, status: MemberStatusRequest) =>
    read(cart, put(endpoints.confirmMemberOrder(groupOrderId, memberId), status)),
  /** Only the host can do this. */
  cancelGroupOrder: (groupOrderId: string) => read(groupCart, remove(endpoints.groupOrderById(groupOrderId))),
};
