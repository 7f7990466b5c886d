import { GroupLimits, type Limits } from '@/components/order/GroupLimits';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { readTime, writeTime } from '@/utils/storeClock';
import { getSelectedStore } from '@/utils/storeSelection';
import type { Teller } from '../useTeller';

/** What the host asks of the others, and can change as long as they choose. */
export const HostLimits = ({ teller }: { teller: Teller }) => {
  const { updateGroupOrder } = useCart();
  const { suggestedTime = '', orderLimit = 0 } = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const orderTime = useAppSelector(({ cartReducer }) => cartReducer.store.schedule?.date ?? '');
  if (!store) return null;
  const limits: Limits = { orderBy: readTime(suggestedTime), limit: orderLimit };
  const change = async (changes: Partial<Limits>) => {
    const { orderBy, limit } = { ...limits, ...changes };
    analyticsUpdateGroupOrder('yes', 'Order Overlay');
    const changed = await updateGroupOrder({
      isLocked: false,
      suggestedTime: orderBy && writeTime(orderBy),
      orderLimit: limit,
    });
    if (!changed.ok) teller.refuse(changed);
  };
  return (
    <GroupLimits store={store} orderTime={orderTime} limits={limits} onChange={(changes) => void change(changes)} />
  );
};
