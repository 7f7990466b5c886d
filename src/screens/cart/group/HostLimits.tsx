/*
 * Connects the fields for the deadline and the spending limit with the group order in the store. A
 * change is merged with the stored values, checked against the order time and then sent to the
 * service. The fields show what the store holds, so a refused change leaves the old values in
 * place.
 */
import { useState } from 'react';
import { GroupLimitFields, type GroupOrderLimits } from '@/components/order/GroupLimitFields';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { groupEndFromRefusedRead } from '@/store/cart/groupOrderEnd';
import { isDeadlineTooLate } from '@/utils/groupLimits';
import { type LocalTime, parseTime, toServiceTime } from '@/utils/storeClock';
import { getSelectedStore } from '@/utils/storeSelection';
import type { CartMessages } from '../useCartMessages';

/** The host's deadline and spending limit, which can be changed while members choose. */
export const HostLimits = ({ messages }: { messages: CartMessages }) => {
  const { updateGroupOrderCartThunk: updateGroupOrder, refreshCartQuietly } = useCart();
  const { suggestedTime = '', orderLimit = 0 } = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const orderTime = useAppSelector(({ cartReducer }) => cartReducer.store.schedule?.date ?? '');
  /** The last chosen deadline was refused. */
  const [isRefused, setRefused] = useState(false);
  // This must stay below the hooks, which have to run in the same order on every render.
  if (!store) return null;

  const limits: GroupOrderLimits = { orderBy: parseTime(suggestedTime), limit: orderLimit };
  // Used twice: for a newly chosen deadline, and on each render for the stored one, which can
  // become too late when the order time changes.
  const isLate = (orderBy: LocalTime) => isDeadlineTooLate(orderBy, orderTime, store);
  const change = async (changes: Partial<GroupOrderLimits>) => {
    const { orderBy, limit } = { ...limits, ...changes };
    // Only a change of the deadline can be refused here. If just the limit changes, it is sent
    // even while the stored deadline is too late.
    const isTimeRefused = changes.orderBy !== undefined && isLate(orderBy);
    // Set on every change, so that the next acceptable one also clears the earlier refusal.
    setRefused(isTimeRefused);
    if (isTimeRefused) return;
    analyticsUpdateGroupOrder('yes', 'Order Overlay');
    const newTime = orderBy && toServiceTime(orderBy);
    // Both values go along even if one has changed: raising the limit from 20 to 30 sends the
    // stored deadline again with the 30.
    const outcome = await updateGroupOrder({ isLocked: false, suggestedTime: newTime, orderLimit: limit });
    if (outcome.ok) return;
    // it has ended on the host's other phone: reading it shows that on every screen
    if (groupEndFromRefusedRead(outcome)) void refreshCartQuietly();
    else messages.showRefusal(outcome);
  };
  return (
    <GroupLimitFields
      store={store}
      isDeadlineTooLate={isRefused || isLate(limits.orderBy)}
      limits={limits}
      onChange={(changes) => void change(changes)}
    />
  );
};
