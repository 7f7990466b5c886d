import { CartValidationModal } from '@/components/orderSetup/CartValidationModal';
import { QELModal } from '@/components/QELModal';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { setLostInGroupMove } from '@/store/cart/slice';

/**
 * Tells a member on any screen which of their dishes a restaurant does not have: the host has moved the group order
 * there, or the member's own order has come there.
 */
export const LostDishesSheet = () => {
  const dispatch = useAppDispatch();
  const { lostInGroupMove: names, groupOrderStatus } = useAppSelector(({ cartReducer }) => cartReducer);
  const close = () => void dispatch(setLostInGroupMove([]));
  return (
    <QELModal
      // the end of the group order comes first
      isVisible={names.length > 0 && !groupOrderStatus}
      onClose={close}
      Content={<CartValidationModal unavilableItem={names} onCloseModal={close} />}
    />
  );
};
