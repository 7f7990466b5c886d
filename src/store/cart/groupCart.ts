import { goMemberStatus, groupOrderType } from '@/config/featuresConstants';
import type { Cart } from '@/types/cart';
import type { GroupCart } from '@/types/groupOrder';
import { type CartState, noUtensils, utensilsOf } from './state';

/** Whether a group order is being set up but does not exist yet. */
export const isGroupOrderBeingSetUp = ({ groupOrder, beforeGroup }: Pick<CartState, 'groupOrder' | 'beforeGroup'>) =>
  !groupOrder.groupOrderId && beforeGroup.handoff !== undefined;

/** Puts the selection and the utensils of one's own order aside until the group order is over. */
export const putOwnOrderAside = (state: CartState) => {
  state.beforeGroup = state.store;
  state.utensilsBeforeGroup = utensilsOf(state);
  Object.assign(state, noUtensils);
};

/** The group order is over, or was not set up. The utensils are those of one's own order again. */
export const forgetGroupOrder = (state: CartState) => {
  Object.assign(state, state.utensilsBeforeGroup);
  Object.assign(state, { groupOrder: {}, beforeGroup: {}, utensilsBeforeGroup: noUtensils });
};

/** This phone's participant in a group order, if they still take part. */
export const ownParticipant = ({ participants }: GroupCart) =>
  participants.find(({ isMine, memberStatus }) => isMine && memberStatus !== goMemberStatus.CANCELLED);

/**
 * Whether this is a group's cart in which this phone's member has finished choosing. They order for themselves from
 * then on.
 */
export const hasOwnParticipantFinished = (cart: Cart | GroupCart) => {
  const own = 'groupOrderId' in cart ? ownParticipant(cart) : undefined;
  return own?.type === groupOrderType.GUEST && own.memberStatus === goMemberStatus.COMPLETED;
};
