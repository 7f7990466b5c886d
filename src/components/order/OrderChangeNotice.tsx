import { useState } from 'react';
import { waitForOpenSheets } from '@/hooks/openSheets';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { markChangeRead } from '@/store/cart/slice';
import { getSelectedStore } from '@/utils/storeSelection';
import { CartValidationModal } from '../orderSetup/CartValidationModal';
import { setupLine } from '../orderSetup/orderBarTexts';
import { QELModal } from '../QELModal';
import { showToastOnCurrentScreen } from '../QELToastMessage';

/**
 * Says on any screen that the order has changed without a press: a move got no answer, the host of a group order has
 * changed the restaurant, or one's own order has changed during a group order. A sheet names lost dishes.
 */
export const OrderChangeNotice = () => {
  const dispatch = useAppDispatch();
  const { Cart, unreadChange, groupOrder, groupOrderStatus, store, isLoading } = useAppSelector(
    ({ cartReducer }) => cartReducer,
  );
  const restaurant = getSelectedStore({ store });
  // the new restaurant of a group order may not have loaded
  const restaurantName = restaurant?.vxltId === Cart.locationId ? restaurant.locationName : '';
  // a member of a group order does not know how and when it is due
  const order = groupOrder.isGOMember ? restaurantName : setupLine(store);
  const [names, setNames] = useState<string[]>([]);
  const close = () => void dispatch(markChangeRead());
  useOnChange([unreadChange, isLoading], () => {
    // the page on which the guest confirms something says it itself at the end
    if (unreadChange && isLoading) return;
    let isDue = true;
    const show = async () => {
      // not behind another sheet, where it would count as read
      if (unreadChange && names.length === 0) await waitForOpenSheets();
      if (!isDue) return;
      setNames(unreadChange ?? []);
      if (unreadChange?.length !== 0) return;
      const message = `${t('groupOrder.memberCartUpdated')} ${order}`.trim();
      showToastOnCurrentScreen({ type: 'error', message, timeout: 6000, mustBeRead: true });
      close();
    };
    const timer = setTimeout(show);
    return () => {
      isDue = false;
      clearTimeout(timer);
    };
  });
  return (
    <QELModal
      // the end of the group order comes first
      isVisible={names.length > 0 && !groupOrderStatus}
      onClose={close}
      Content={<CartValidationModal unavilableItem={names} order={order} onCloseModal={close} />}
    />
  );
};
