import { serviceConstants } from '@/config/serviceConstants';
import { orderInfoAPI } from '@/services/order';
import { createQueue } from '@/utils/queue';
import { requestOperation } from '../operation';

/** Requests run one after another, so the last one decides what is shown. */
const inQueue = createQueue();

export const getOrderHistoryListThunk = requestOperation('user/getOrderHistoryList', () =>
  inQueue(() => orderInfoAPI.getOrderHistory(serviceConstants.orderHistory.initialOrder, 0)),
);
