import { useEffect } from 'react';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { orderInfoAPI } from '@/services/order';
import { onStartOrder } from '@/store/cart/slice';
import { dataOf } from '@/store/operation';
import { setCurrentOrderView, setRecentlyPlacedOrder } from '@/store/order/slice';
import type { LastPlacedOrder } from '@/store/order/submission';
import type { AppDispatch, RootState } from '@/store/state';
import { isCancelled, isFinished } from '@/utils/orderStatus';
import { currentOrder } from './orderBarTexts';

/**
 * The placed order that the guest is waiting for. Its status is updated when the screen comes to the front. If it was
 * cancelled, its confirmation opens.
 */
export const useCurrentOrder = (now: number) => {
  const dispatch = useAppDispatch();
  const placed = useAppSelector(({ orderReducer }) => orderReducer);
  const order = currentOrder(placed, now);
  const orderId = placed.recentlyPlacedOrder?.orderId;

  const visit = useVisitNumber();
  useEffect(() => {
    if (!orderId || !visit) return;
    let isWanted = true;
    void dispatch(refreshStatus(() => isWanted));
    return () => {
      isWanted = false;
    };
  }, [orderId, visit, dispatch]);

  // the menu shows the placed order, and asks for the handoff before the next one starts
  const isShown = order !== undefined;
  useEffect(() => {
    if (!isShown) return;
    dispatch(setCurrentOrderView({ isCurrentOrderView: true }));
    dispatch(onStartOrder(true));
  }, [isShown, dispatch]);
  return order;
};

export const openPlacedOrder = ({ confirmationOrderId, confirmationLocationId, isGroupOrder }: LastPlacedOrder) =>
  navigate('QELConfirmation', {
    orderId: confirmationOrderId,
    locationId: confirmationLocationId,
    isGroupOrder,
    isFromViewOrder: true,
  });

/** A failed or late answer changes nothing. The next visit asks again. */
const refreshStatus = (isWanted: () => boolean) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const previousOrder = getState().orderReducer.recentlyPlacedOrder;
  if (!previousOrder || isFinished(previousOrder)) return;
  const outcome = dataOf(await orderInfoAPI.getOrderHistoryById(previousOrder.orderId, previousOrder.isGroupOrder));
  const { recentlyPlacedOrder: order } = getState().orderReducer;
  if (!outcome.ok || !isWanted() || order?.orderId !== previousOrder.orderId) return;
  const { status, ready } = outcome.value;
  if (status === order.status && ready === order.ready) return;
  const updatedOrder = { ...order, status, ready };
  dispatch(setRecentlyPlacedOrder(updatedOrder));
  if (isCancelled(updatedOrder)) openPlacedOrder(updatedOrder);
};
