import type {
  ChangeGroupOrderRequest,
  JoinGroupOrderRequest,
  MemberStatusRequest,
  StartGroupOrderRequest,
} from '@/types/groupOrder';
import { endpoints } from './endpoints';
import { get, patch, post, put, remove } from './ownServices';
import { anyCart, groupCart } from './records/cart';
import { read } from './records/read';

/** Starting, joining and ending a group order; its lines are changed through `cartAPI`. */
export const groupOrderAPI = {
  createGroupOrder: (order: StartGroupOrderRequest, token?: string) =>
    read(groupCart, post(endpoints.createGroupOrderCart(), order, token)),
  getGroupOrder: (groupOrderId: string, token?: string, locationId?: string) =>
    read(groupCart, get(endpoints.groupOrderById(groupOrderId, locationId), token)),
  updateGroupOrder: (groupOrderId: string, changes: ChangeGroupOrderRequest, token?: string) =>
    read(groupCart, patch(endpoints.updateGroupOrderCart(groupOrderId), changes, token)),
  joinGroupOrder: (request: JoinGroupOrderRequest, token?: string) =>
    read(groupCart, put(endpoints.joinGroupOrder(), request, token)),
  /** Who leaves and takes the lines along gets a cart of their own. */
  updateMember: (groupOrderId: string, memberId: string, status: MemberStatusRequest, token?: string) =>
    read(anyCart, put(endpoints.confirmMemberOrder(groupOrderId, memberId), status, token)),
  /** Only the host can. */
  cancelGroupOrder: (groupOrderId: string, token?: string) =>
    read(groupCart, remove(endpoints.groupOrderById(groupOrderId), token)),
};
