import { useState } from 'react';
import { GroupLimits, type Limits } from '@/components/order/GroupLimits';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { groupOrderFound } from '@/store/cart/groupOrderStatus';
import { isTooLate } from '@/utils/groupLimits';
import { readTime, type WallTime, writeTime } from '@/utils/storeClock';
import { getSelectedStore } from '@/utils/storeSelection';
import type { Teller } from '../useTeller';

/** The host's deadline and spending limit, which can be changed while members choose. */
export const HostLimits = ({ teller }: { teller: Teller }) => {
  const { updateGroupOrder, followCart } = useCart();
  const { suggestedTime = '', orderLimit = 0 } = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const orderTime = useAppSelector(({ cartReducer }) => cartReducer.store.schedule?.date ?? '');
  /** The last chosen deadline was refused. */
  const [isRefused, setRefused] = useState(false);
  if (!store) return null;

  const limits: Limits = { orderBy: readTime(suggestedTime), limit: orderLimit };
  const isLate = (orderBy: WallTime) => isTooLate(orderBy, orderTime, store);
  const change = async (changes: Partial<Limits>) => {
    const { orderBy, limit } = { ...limits, ...changes };
    const isTimeRefused = changes.orderBy !== undefined && isLate(orderBy);
    setRefused(isTimeRefused);
    if (isTimeRefused) return;
    analyticsUpdateGroupOrder('yes', 'Order Overlay');
    const suggested = orderBy && writeTime(orderBy);
    const changed = await updateGroupOrder({ isLocked: false, suggestedTime: suggested, orderLimit: limit });
    if (changed.ok) return;
    // it has ended on the host's other phone: reading it shows that on every screen
    if (groupOrderFound(changed)) void followCart();
    else teller.refuse(changed);
  };
  return (
    <GroupLimits
      store={store}
      isTooLate={isRefused || isLate(limits.orderBy)}
      limits={limits}
      onChange={(changes) => void change(changes)}
    />
  );
};
