import { Suspense } from 'react';
import { useAppSelector } from '@/hooks/store';
import { lazyScreen } from './lazyScreen';

const QELGOModal = lazyScreen(() => import('./features/group').then((m) => m.QELGOModal));
const LostDishesSheet = lazyScreen(() => import('./features/group').then((m) => m.LostDishesSheet));

/** Shows on every screen what has happened to the user's group order. */
export const GroupOrderNotices = () => {
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  return (
    isInGroup && (
      <Suspense>
        <QELGOModal />
        <LostDishesSheet />
      </Suspense>
    )
  );
};
