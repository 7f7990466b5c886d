import { Suspense } from 'react';
import { useAppSelector } from '@/hooks/store';
import { lazyScreen } from './lazyScreen';

const QELGOModal = lazyScreen(() => import('./features/group').then((m) => m.QELGOModal));

/** Shows on every screen what has happened to the user's group order. */
export const GroupOrderNotices = () => {
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  return (
    isInGroup && (
      <Suspense>
        <QELGOModal />
      </Suspense>
    )
  );
};
