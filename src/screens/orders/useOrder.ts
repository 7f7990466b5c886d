import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { orderInfoAPI } from '@/services/order';
import { dataOf } from '@/store/operation';
import { setRecentlyPlacedOrder, setSubmissionProgress } from '@/store/order/slice';
import type { AppDispatch, RootState } from '@/store/state';
import type { OrderDetail } from '@/types/order';
import type { ConfirmationParams } from '@/types/routes';
import { isFinished } from '@/utils/orderStatus';
import { trackLatest } from '@/utils/trackLatest';

/** Milliseconds between two requests for the status. */
const REFRESH_INTERVAL = 30_000;

/**
 * The order of the confirmation. It is updated while the screen is in front and the order is in progress. Only the
 * latest request counts, and a failed one keeps the old data.
 */
export const useOrder = (params: ConfirmationParams) => {
  const { orderId = '', isGroupOrder } = params;
  const dispatch = useAppDispatch();
  const known = useAppSelector(({ orderReducer }) => orderReducer.recentlyPlacedOrder);
  const isKnown = known?.confirmationOrderId === orderId && 'products' in known;
  const [order, setOrder] = useState<OrderDetail | null>(isKnown ? known : null);
  const [hasFailed, setFailed] = useState(orderId === '');

  const [startRequest] = useState(trackLatest);
  // ignore answers after the page has closed
  useEffect(() => () => void startRequest(), [startRequest]);

  const refresh = async () => {
    if (orderId === '') return;
    const isLatest = startRequest();
    const outcome = dataOf(await orderInfoAPI.getOrderHistoryById(orderId, isGroupOrder));
    if (!isLatest()) return;
    setFailed(!outcome.ok);
    if (!outcome.ok) return;
    setOrder(outcome.value);
    dispatch(storeOrder(outcome.value, params));
  };

  const visit = useVisitNumber();
  const visitToRefresh = order && isFinished(order) ? 0 : visit;
  useOnChange([visitToRefresh], () => {
    if (!visitToRefresh) return;
    void refresh();
    const timer = setInterval(refresh, REFRESH_INTERVAL);
    return () => clearInterval(timer);
  });

  return { order, hasFailed, refresh };
};

/** Stores the order for the order bar of other screens, and marks the submission as seen. */
const storeOrder =
  (order: OrderDetail, { orderId = '', locationId = '', isGroupOrder, isFromOrderHistory }: ConfirmationParams) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    dispatch(setSubmissionProgress({ orderId, isShown: true }));
    const { recentlyPlacedOrder: known } = getState().orderReducer;
    const isKnown = known && 'products' in known && hasSameStatus(known, order);
    if (isKnown || isFromOrderHistory) return;
    const confirmation = { confirmationOrderId: orderId, confirmationLocationId: locationId, isGroupOrder };
    // keep the restaurant's time zone, which is known since the order was placed
    const previous = known?.confirmationOrderId === orderId ? known : undefined;
    dispatch(setRecentlyPlacedOrder({ ...previous, ...order, ...confirmation }));
  };

const hasSameStatus = (known: OrderDetail, order: OrderDetail) =>
  known.orderId === order.orderId && known.status === order.status && known.ready === order.ready;
