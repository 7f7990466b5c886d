import type { Cart } from '@/types/cart';
import type {
  ChangeGroupOrderRequest,
  GroupCart,
  JoinGroupOrderRequest,
  MemberStatusRequest,
  StartGroupOrderRequest,
} from '@/types/groupOrder';
import { endpoints } from './endpoints';
import { get, patch, post, put, remove } from './ownServices';

/** Starting, joining and ending a group order; its lines are changed through `cartAPI`. */
export const groupOrderAPI = {
  createGroupOrder: (order: StartGroupOrderRequest, token?: string) =>
    post<GroupCart>(endpoints.createGroupOrderCart(), order, token),
  getGroupOrder: (groupOrderId: string, token?: string, locationId?: string) =>
    get<GroupCart>(endpoints.groupOrderById(groupOrderId, locationId), token),
  updateGroupOrder: (groupOrderId: string, changes: ChangeGroupOrderRequest, token?: string) =>
    patch<GroupCart>(endpoints.updateGroupOrderCart(groupOrderId), changes, token),
  joinGroupOrder: (request: JoinGroupOrderRequest, token?: string) =>
    put<GroupCart>(endpoints.joinGroupOrder(), request, token),
  /** Who leaves and takes the lines along gets a cart of their own. */
  updateMember: (groupOrderId: string, memberId: string, status: MemberStatusRequest, token?: string) =>
    put<GroupCart | Cart>(endpoints.confirmMemberOrder(groupOrderId, memberId), status, token),
  /** Only the host can. */
  cancelGroupOrder: (groupOrderId: string, token?: string) =>
    remove<GroupCart>(endpoints.groupOrderById(groupOrderId), token),
};
