import { serviceConstants } from '@/config/serviceConstants';
import { orderInfoAPI } from '@/services/order';
import { inTurn } from '@/utils/inTurn';
import { request } from '../operation';

/** Requests run one after another, so the last one decides what is shown. */
const turn = inTurn();

export const getOrderHistoryListThunk = request('user/getOrderHistoryList', () =>
  turn(() => orderInfoAPI.getOrderHistory(serviceConstants.orderHistory.initialOrder, 0)),
);
