import { serviceConstants } from '@/config/serviceConstants';
import { orderInfoAPI } from '@/services/order';
import { inTurn } from '@/utils/inTurn';
import { request } from '../operation';

/** One after another, so that what was asked for last is what is shown. */
const turn = inTurn();

export const getOrderHistoryListThunk = request('user/getOrderHistoryList', () =>
  turn(() => orderInfoAPI.getOrderHistory(serviceConstants.orderHistory.initialOrder, 0)),
);
