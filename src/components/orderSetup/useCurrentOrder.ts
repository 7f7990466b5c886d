import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { orderInfoAPI } from '@/services/order';
import { onStartOrder } from '@/store/cart/slice';
import { dataOf } from '@/store/operation';
import { setCurrentOrderView, setRecentlyPlacedOrder } from '@/store/order/slice';
import type { AppDispatch, RootState } from '@/store/state';
import { isOver } from '@/utils/orderStatus';
import { currentOrder } from './barTexts';

/** The placed order that the guest is waiting for, with its status as it was when the screen came to the front. */
export const useCurrentOrder = (now: number) => {
  const dispatch = useAppDispatch();
  const placed = useAppSelector(({ orderReducer }) => orderReducer);
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const order = currentOrder(placed, selection, now);
  const orderId = placed.recentlyPlacedOrder?.orderId;

  useFocusEffect(
    useCallback(() => {
      if (orderId) void dispatch(renewStatus());
    }, [orderId, dispatch]),
  );

  // the menu then tells of the order, and asks for its type before a new one begins
  const isShown = order !== undefined;
  useEffect(() => {
    if (!isShown) return;
    dispatch(setCurrentOrderView({ isCurrentOrderView: true }));
    dispatch(onStartOrder(true));
  }, [isShown, dispatch]);
  return order;
};

/** A failed request changes nothing; the next time the screen comes to the front it is asked again. */
const renewStatus = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const asked = getState().orderReducer.recentlyPlacedOrder;
  if (!asked || isOver(asked)) return;
  const found = dataOf(await orderInfoAPI.getOrderHistoryById(asked.orderId, asked.isGroupOrder));
  const { recentlyPlacedOrder: order } = getState().orderReducer;
  if (found.ok && order?.orderId === asked.orderId && found.value.status !== order.status)
    dispatch(setRecentlyPlacedOrder({ ...order, status: found.value.status }));
};
