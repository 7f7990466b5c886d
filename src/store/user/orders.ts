import { serviceConstants } from '@/config/serviceConstants';
import { orderInfoAPI } from '@/services/order';
import { inTurn } from '@/utils/inTurn';
import { request } from '../operation';

/** One after another, so that what was asked for last is what is shown. */
const [listTurn, orderTurn] = [inTurn(), inTurn()];

export const getOrderHistoryListThunk = request('user/getOrderHistoryList', () =>
  listTurn(() => orderInfoAPI.getOrderHistory(undefined, serviceConstants.orderHistory.initialOrder, 0)),
);

export const getOrderHistoryByIdThunk = request(
  'user/getOrderHistoryById',
  ({ orderId, isGroupOrder }: { orderId: string; isGroupOrder?: boolean }) =>
    orderTurn(() => orderInfoAPI.getOrderHistoryById(orderId, isGroupOrder)),
);
