import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import type { ToastHandle } from '@/components/QELToastMessage';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/translate';
import { setCurrentOrderView } from '@/store/order/slice';
import type { RootState } from '@/store/state';
import { isFinished } from '@/utils/orderStatus';

/** Tells members once for each order in progress, when they see the menu. */
export const useCurrentOrderNotice = (toastRef: RefObject<ToastHandle | null>) => {
  const dispatch = useAppDispatch();
  const orderId = useAppSelector(currentOrderId);
  // the menu also lies behind other pages, such as the confirmation of the order
  const isFocused = useIsFocused();
  // each order bar that appears asks for the notice again
  const lastOrderId = useRef('');

  useEffect(() => {
    if (!orderId || !isFocused) return;
    dispatch(setCurrentOrderView({ isCurrentOrderView: false }));
    if (orderId === lastOrderId.current) return;
    lastOrderId.current = orderId;
    toastRef.current?.toast({
      message: t('home.startNewOrderToastMain'),
      links: [{ text: t('home.startNewOrderToastSub'), onPress: () => navigate('QELOrderHistory') }],
    });
  }, [orderId, isFocused, dispatch, toastRef]);
};

const currentOrderId = ({ cartReducer, orderReducer: { isCurrentOrderView, recentlyPlacedOrder } }: RootState) =>
  cartReducer.user.token && isCurrentOrderView && recentlyPlacedOrder && !isFinished(recentlyPlacedOrder)
    ? recentlyPlacedOrder.orderId
    : '';
