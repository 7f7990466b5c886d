import { Suspense, useState } from 'react';
import { useAppSelector } from '@/hooks/store';
import { lazyScreen } from './lazyScreen';

const QELGOModal = lazyScreen(() => import('./features/group').then((m) => m.QELGOModal));
const LostDishesSheet = lazyScreen(() => import('./features/group').then((m) => m.LostDishesSheet));

/** Shows on every screen what has happened to the user's group order, or to their own order because of it. */
export const GroupOrderNotices = () => {
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  const hasLostDishes = useAppSelector(({ cartReducer }) => cartReducer.lostInGroupMove.length > 0);
  // also while its sheet closes
  const [isLossShown, setLossShown] = useState(false);
  if (hasLostDishes && !isLossShown) setLossShown(true);
  return (
    <Suspense>
      {isInGroup && <QELGOModal />}
      {isLossShown && <LostDishesSheet />}
    </Suspense>
  );
};
