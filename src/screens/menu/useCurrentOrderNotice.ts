import { type RefObject, useEffect } from 'react';
import type { ToastHandle } from '@/components/QELToastMessage';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/translate';
import { setCurrentOrderView } from '@/store/order/slice';
import type { RootState } from '@/store/state';
import { isFinished } from '@/utils/orderStatus';

/** Shows once on the menu that an order is in progress. */
export const useCurrentOrderNotice = (toastRef: RefObject<ToastHandle | null>) => {
  const dispatch = useAppDispatch();
  const hasOrder = useAppSelector(hasCurrentOrder);

  useEffect(() => {
    if (!hasOrder) return;
    toastRef.current?.toast({
      message: t('home.startNewOrderToastMain'),
      links: [{ text: t('home.startNewOrderToastSub'), onPress: () => navigate('QELOrderHistory') }],
    });
    dispatch(setCurrentOrderView({ isCurrentOrderView: false }));
  }, [hasOrder, dispatch, toastRef]);
};

const hasCurrentOrder = ({ cartReducer, orderReducer: { isCurrentOrderView, recentlyPlacedOrder } }: RootState) =>
  Boolean(cartReducer.user.token) &&
  isCurrentOrderView &&
  recentlyPlacedOrder !== null &&
  !isFinished(recentlyPlacedOrder);
