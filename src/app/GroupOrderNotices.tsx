import { Suspense } from 'react';
import { useAppSelector } from '@/hooks/store';
import { lazyScreen } from './lazyScreen';

const QELGOModal = lazyScreen(() => import('./features/group').then((m) => m.QELGOModal));

/** Says on every screen that the user's group order takes no more dishes. */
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
