import type { HandoffMode, TimeMode } from '@/types/cart';
import type { HandoffRequest, ScheduleRequest, TipRequest, WantedTime } from '@/types/cartRequests';
import type { VehicleRequest } from '@/types/customer';
import type { OrderReportRequest } from '@/types/order';
import type { StoreRequest } from '@/types/store';
import { endpoints } from './endpoints';
import { get, post, put } from './ownServices';
import { cart, handedOffCart } from './records/cart';
import { order, pastOrders, recentOrders } from './records/order';
import { read } from './records/read';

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
    return read(handedOffCart, put(endpoints.handOffMode(cartId), body, token));
  },
  /** The car that waits at the curb. */
  selectVehicle: (cartId: string, { make, model, color }: VehicleRequest, token?: string) =>
    read(cart, put(endpoints.selectVehicleForOrder(), { make, model, color, basketId: cartId }, token)),
  getOrderHistory: (token: string | undefined, limit: number, offset: number) =>
    read(pastOrders, get(endpoints.orderHistory(limit, offset), token)),
  getOrderHistoryById: (orderId: string, isGroupOrder?: boolean, token?: string) =>
    read(order, get(endpoints.orderHistoryById(orderId, isGroupOrder), token)),
  getRecentProducts: (token: string | undefined, limit: number, offset: number, locationId: string) =>
    read(recentOrders, get(endpoints.getRecentProducts(limit, offset, locationId), token)),
  updateTipsAmount: (cartId: string, tip: TipRequest, token?: string) =>
    read(cart, put(endpoints.updateTipsAmount(cartId), tip, token)),
  /** Reports an order that the ordering platform has accepted. */
  reportOrder: (report: OrderReportRequest, token?: string) => post(endpoints.postOrderSuccessUrl(), report, token),
};
