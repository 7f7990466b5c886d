import type { Cart, HandedOffCart, HandoffMode, TimeMode } from '@/types/cart';
import type { HandoffRequest, ScheduleRequest, TipRequest, WantedTime } from '@/types/cartRequests';
import type { OrderDetail, OrderHistoryEntry, OrderReportRequest, RecentOrder } from '@/types/order';
import type { StoreRequest } from '@/types/store';
import { endpoints } from './endpoints';
import { get, post, put } from './ownServices';

export const orderInfoAPI = {
  /** Without a cart nothing is sent. */
  updateTimeSelected: (
    cartId: string | undefined,
    token: string | undefined,
    timeBody: StoreRequest | ScheduleRequest,
    mode: TimeMode,
  ) => (cartId ? put<WantedTime>(endpoints.timeWanted(cartId, mode), timeBody, token) : undefined),
  updateHandoffMode: (cartId: string, token: string | undefined, mode: HandoffMode, locationId: string) => {
    const body: HandoffRequest = { mode, locationId };
    return put<HandedOffCart>(endpoints.handOffMode(cartId), body, token);
  },
  getOrderHistory: (token: string | undefined, limit: number, offset: number) =>
    get<OrderHistoryEntry[]>(endpoints.orderHistory(limit, offset), token),
  getOrderHistoryById: (orderId: string, isGroupOrder?: boolean, token?: string) =>
    get<OrderDetail>(endpoints.orderHistoryById(orderId, isGroupOrder), token),
  getRecentProducts: (token: string | undefined, limit: number, offset: number, locationId: string) =>
    get<RecentOrder[]>(endpoints.getRecentProducts(limit, offset, locationId), token),
  updateTipsAmount: (cartId: string, tip: TipRequest, token?: string) =>
    put<Cart>(endpoints.updateTipsAmount(cartId), tip, token),
  /** Reports an order that the ordering platform has accepted. */
  reportOrder: (report: OrderReportRequest, token?: string) => post(endpoints.postOrderSuccessUrl(), report, token),
};
