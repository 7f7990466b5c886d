import { useEffect } from 'react';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useInFront } from '@/hooks/useInFront';
import { orderInfoAPI } from '@/services/order';
import { onStartOrder } from '@/store/cart/slice';
import { dataOf } from '@/store/operation';
import { setCurrentOrderView, setRecentlyPlacedOrder } from '@/store/order/slice';
import type { PlacedOrderRecord } from '@/store/order/submission';
import type { AppDispatch, RootState } from '@/store/state';
import { isCancelled, isOver } from '@/utils/orderStatus';
import { currentOrder } from './barTexts';

/**
 * The placed order that the guest is waiting for. Its status is updated when the screen comes to the front. If it was
 * cancelled, its confirmation opens.
 */
export const useCurrentOrder = (now: number) => {
  const dispatch = useAppDispatch();
  const placed = useAppSelector(({ orderReducer }) => orderReducer);
  const order = currentOrder(placed, now);
  const orderId = placed.recentlyPlacedOrder?.orderId;

  const isInFront = useInFront();
  useEffect(() => {
    if (!orderId || !isInFront) return;
    let isWanted = true;
    void dispatch(renewStatus(() => isWanted));
    return () => {
      isWanted = false;
    };
  }, [orderId, isInFront, dispatch]);

  // the menu shows the placed order, and asks for the handoff before the next one starts
  const isShown = order !== undefined;
  useEffect(() => {
    if (!isShown) return;
    dispatch(setCurrentOrderView({ isCurrentOrderView: true }));
    dispatch(onStartOrder(true));
  }, [isShown, dispatch]);
  return order;
};

export const showOrder = ({ confirmationOrderId, confirmationLocationId, isGroupOrder }: PlacedOrderRecord) =>
  navigate('QELConfirmation', {
    orderId: confirmationOrderId,
    locationId: confirmationLocationId,
    isGroupOrder,
    isFromViewOrder: true,
  });

/** A failed or late answer changes nothing. The next visit asks again. */
const renewStatus = (isWanted: () => boolean) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const asked = getState().orderReducer.recentlyPlacedOrder;
  if (!asked || isOver(asked)) return;
  const found = dataOf(await orderInfoAPI.getOrderHistoryById(asked.orderId, asked.isGroupOrder));
  const { recentlyPlacedOrder: order } = getState().orderReducer;
  if (!found.ok || !isWanted() || order?.orderId !== asked.orderId) return;
  const { status, ready } = found.value;
  if (status === order.status && ready === order.ready) return;
  const renewed = { ...order, status, ready };
  dispatch(setRecentlyPlacedOrder(renewed));
  if (isCancelled(renewed)) showOrder(renewed);
};
