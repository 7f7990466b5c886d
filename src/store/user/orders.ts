import { serviceConstants } from '@/config/serviceConstants';
import { orderInfoAPI } from '@/services/order';
import { inTurn } from '@/utils/inTurn';
import { request } from '../operation';

/** One after another, so that the order asked for last is the one that is shown. */
const turn = inTurn();

export const getOrderHistoryListThunk = request('user/getOrderHistoryList', () =>
  turn(() => orderInfoAPI.getOrderHistory(undefined, serviceConstants.orderHistory.initialOrder, 0)),
);

export const getOrderHistoryByIdThunk = request(
  'user/getOrderHistoryById',
  ({ orderId, isGroupOrder }: { orderId: string; isGroupOrder?: boolean }) =>
    turn(() => orderInfoAPI.getOrderHistoryById(orderId, isGroupOrder)),
);
