import { Suspense } from 'react';
import { useAppSelector } from '@/hooks/store';
import { lazyScreen } from './lazyScreen';

const QELGOModal = lazyScreen(() => import('./features/group').then((m) => m.QELGOModal));

/** Whoever takes part in a group order hears of its end on every screen. */
export const GroupOrderNews = () => {
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  return (
    isInGroup && (
      <Suspense>
        <QELGOModal />
      </Suspense>
    )
  );
};
