import { Suspense, useState } from 'react';
import { useAppSelector } from '@/hooks/store';
import { lazyScreen } from './lazyScreen';

const QELGOModal = lazyScreen(() => import('./features/group').then((m) => m.QELGOModal));
const OrderChangeNotice = lazyScreen(() =>
  import('@/components/order/OrderChangeNotice').then((m) => m.OrderChangeNotice),
);

/** Says on every screen that the user's group order takes no more dishes, or that their order has changed. */
export const OrderNotices = () => {
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  const isChanged = useAppSelector(({ cartReducer }) => cartReducer.unreadChange !== null);
  // a notice that closes needs its component for a moment
  const [hasChanged, setHasChanged] = useState(isChanged);
  if (isChanged && !hasChanged) setHasChanged(true);
  return (
    <>
      <Suspense>{isInGroup && <QELGOModal />}</Suspense>
      <Suspense>{hasChanged && <OrderChangeNotice />}</Suspense>
    </>
  );
};
