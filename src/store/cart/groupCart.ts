import { goMemberStatus, groupOrderType } from '@/config/featuresConstants';
import { type AnyCart, type CartState, cartFieldsResetAfterOrder, groupFields, type OwnOrder } from './state';

/** Whether the host plans a group order that does not exist yet. */
export const isGroupOrderBeingSetUp = ({ groupOrder, ownOrder }: Pick<CartState, 'groupOrder' | 'ownOrder'>) =>
  !groupOrder.groupOrderId && ownOrder !== null;

/** Puts one's own order aside until the group order is over. The group order starts with the same selection. */
export const putOwnOrderAside = (state: CartState) => {
  const fields = Object.keys({ ...cartFieldsResetAfterOrder, store: {}, billingschemes: [] }) as (keyof OwnOrder)[];
  state.ownOrder = Object.fromEntries(fields.map((field) => [field, state[field]])) as unknown as OwnOrder;
  Object.assign(state, cartFieldsResetAfterOrder);
};

/** The group order is over, or was not started: one's own order is back as it was. */
export const takeOwnOrderBack = (state: CartState) => {
  const hadGroup = Boolean(state.groupOrder.groupOrderId);
  // the member may have changed it with another phone meanwhile
  const unsettled = hadGroup || state.ownOrder?.unsettled === true;
  // what the person has not read is about the group order, or about their own if the other was only planned
  const unreadChange = hadGroup ? null : state.unreadChange;
  Object.assign(state, state.ownOrder, groupFields, { unsettled, unreadChange });
};

/** This phone's participant, if this is the cart of a group order in which they still take part. */
export const ownParticipant = (cart: AnyCart) =>
  'participants' in cart
    ? cart.participants.find(({ isMine, memberStatus }) => isMine && memberStatus !== goMemberStatus.CANCELLED)
    : undefined;

/**
 * Whether this is a group's cart in which this phone's member has finished choosing. They order for themselves from
 * then on.
 */
export const hasOwnParticipantFinished = (cart: AnyCart) => {
  const own = ownParticipant(cart);
  return own?.type === groupOrderType.GUEST && own.memberStatus === goMemberStatus.COMPLETED;
};

/** Whether such a member leaves the group order now. If it is over, they read that first. */
export const canFinishedMemberLeave = ({ Cart: cart, groupOrderStatus }: CartState) =>
  hasOwnParticipantFinished(cart) && !groupOrderStatus;
