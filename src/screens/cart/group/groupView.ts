import type { CartState } from '@/store/cart/state';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import { groupLimits } from '@/utils/groupLimits';
import type { WithTimeZone } from '@/utils/storeClock';

/** What the cart shows about a group order. */
export const groupView = (
  { groupOrder, Cart: cart }: Pick<CartState, 'groupOrder' | 'Cart'>,
  store: WithTimeZone,
  now: number,
) => {
  const { groupOrderId, isHost = false, isGOMember = false, participants = [] } = groupOrder;
  const isDone = ({ memberStatus }: GroupOrderParticipant) => memberStatus !== 'INPROGRESS';
  return {
    isActive: !!groupOrderId,
    isHost,
    isMember: isGOMember,
    name: groupOrder.groupName ?? '',
    /** The host sees all members, others only those who are done. */
    members: isHost ? participants : participants.filter(({ memberStatus }) => memberStatus === 'COMPLETED'),
    memberCount: participants.length,
    doneCount: participants.filter(isDone).length,
    /** Nobody has joined, or everybody has left. */
    hasNoMembers: isHost && participants.every(({ memberStatus }) => memberStatus === 'CANCELLED'),
    ...groupLimits(groupOrder, store, now),
    spendingLimit: groupOrder.orderLimit ?? 0,
    /** In dollars and without taxes; only one's own dishes. */
    subTotal: groupOrder.subTotal ?? 0,
    /** The minimum or maximum of the whole order, if it is not met. */
    missedMinimum:
      isHost && cart.subTotal < (groupOrder.minGroupOrderSubTotal ?? 0) ? groupOrder.minGroupOrderSubTotal : undefined,
    exceededMaximum:
      isHost && cart.subTotal > (groupOrder.maxGroupOrderSubTotal ?? Number.POSITIVE_INFINITY)
        ? groupOrder.maxGroupOrderSubTotal
        : undefined,
  };
};

export type GroupView = ReturnType<typeof groupView>;
