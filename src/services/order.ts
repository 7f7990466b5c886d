/*
 * Changes the time, handoff, vehicle and tip of a cart, fetches past orders and reports a placed
 * one. Where a reader is given, the pending answer goes to `read` together with it, so the caller
 * gets a typed cart or order. The time change and the report hand back what `put` and `post`
 * deliver. The cart id is part of the URL, except for the vehicle, whose body carries it as
 * `basketId`.
 */
import type { HandoffMode, TimeMode } from '@/types/cart';
import type { HandoffRequest, ScheduleRequest, TipRequest, WantedTime } from '@/types/cartRequests';
import type { VehicleRequest } from '@/types/customer';
import type { OrderReportRequest } from '@/types/order';
import type { StoreRequest } from '@/types/store';
import { endpoints } from './endpoints';
import { get, post, put } from './ownServices';
import { cart } from './records/cart';
import { order, pastOrders, recentOrders } from './records/order';
import { read } from './records/read';

export const orderInfoAPI = {
  /** Sends nothing without a cart. */
  updateTimeSelected: (cartId: string | undefined, timeBody: StoreRequest | ScheduleRequest, mode: TimeMode) =>
    cartId ? put<WantedTime>(endpoints.timeWanted(cartId, mode), timeBody) : undefined,
  // `put` accepts any object, so the typed constant is what makes the compiler check the body.
  updateHandoffMode: (cartId: string, mode: HandoffMode, locationId: string) => {
    const body: HandoffRequest = { mode, locationId };
    return read(cart, put(endpoints.handOffMode(cartId), body));
  },
  /** Sets the car for a curbside pickup. */
  selectVehicle: (cartId: string, { make, model, color }: VehicleRequest) =>
    read(cart, put(endpoints.selectVehicleForOrder(), { make, model, color, basketId: cartId })),
  getOrderHistory: (limit: number, offset: number) => read(pastOrders, get(endpoints.orderHistory(limit, offset))),
  getOrderHistoryById: (orderId: string, isGroupOrder?: boolean) =>
    read(order, get(endpoints.orderHistoryById(orderId, isGroupOrder))),
  // The answer holds orders, not single products, hence the reader `recentOrders`.
  getRecentProducts: (limit: number, offset: number, locationId: string) =>
    read(recentOrders, get(endpoints.getRecentProducts(limit, offset, locationId))),
  updateTipsAmount: (cartId: string, tip: TipRequest) => read(cart, put(endpoints.updateTipsAmount(cartId), tip)),
  /** Reports an order that the ordering platform has accepted. */
  reportOrder: (report: OrderReportRequest) => post(endpoints.postOrderSuccessUrl(), report),
};
