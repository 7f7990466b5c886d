import type { PayloadAction } from '@reduxjs/toolkit';
import { goMemberStatus, groupOrderType } from '@/config/featuresConstants';
import type { Cart } from '@/types/cart';
import type { GroupCart, GroupOrderParticipant } from '@/types/groupOrder';
import { type CartState, noCart } from './state';

/** Stores a cart that the service sent, one's own or a group's; an empty list says that there is none any more. */
export const takeCart = (state: CartState, { payload }: PayloadAction<Cart | GroupCart | []>) => {
  if (Array.isArray(payload)) {
    Object.assign(state, noCart);
    return;
  }
  const own = 'groupOrderId' in payload ? ownPartOf(payload) : undefined;
  // of a group order that the member has left nothing is taken over
  if ('groupOrderId' in payload && !own) return;

  // afterwards everybody is back at their own restaurant
  if (own && !state.groupOrder.groupOrderId && !isPlanned(state)) state.beforeGroup = state.store;
  // they are the restaurant's
  if (payload.locationId !== state.Cart.locationId) state.billingschemes = [];
  state.Cart = payload;
  state.cartId = payload.cartId;
  state.isCartMoving = false;
  state.products = own?.cartItems ?? payload.products;
  if ('groupOrderId' in payload && own) Object.assign(state.groupOrder, groupOrderOf(payload), ownPart(own));
  // a cart of one's own is what is left of a group order
  else if (state.groupOrder.groupOrderId) Object.assign(state, { groupOrder: {}, beforeGroup: {} });
};

/** Whether somebody is setting up a group order that is not there yet. */
export const isPlanned = ({ groupOrder, beforeGroup }: Pick<CartState, 'groupOrder' | 'beforeGroup'>) =>
  !groupOrder.groupOrderId && beforeGroup.handoff !== undefined;

/** The participant that this device is, if it still takes part. */
export const ownPartOf = ({ participants }: GroupCart) =>
  participants.find(({ isMine, memberStatus }) => isMine && memberStatus !== goMemberStatus.CANCELLED);

/** Whether a cart is a group's in which this device's member has finished choosing. From then on they order for themselves. */
export const isDone = (cart: Cart | GroupCart) => {
  const own = 'groupOrderId' in cart ? ownPartOf(cart) : undefined;
  return own?.type === groupOrderType.GUEST && own.memberStatus === goMemberStatus.COMPLETED;
};

const groupOrderOf = (cart: GroupCart): CartState['groupOrder'] => {
  const amI = (type: GroupOrderParticipant['type']) => cart.participants.some((one) => one.isMine && one.type === type);
  return {
    groupOrderId: cart.groupOrderId,
    groupName: cart.name,
    orderStatus: cart.orderStatus,
    suggestedTime: cart.timeLimit,
    orderLimit: cart.orderLimit,
    minGroupOrderSubTotal: cart.minGroupOrderSubTotal,
    maxGroupOrderSubTotal: cart.maxGroupOrderSubTotal,
    locationId: cart.locationId,
    isHost: amI(groupOrderType.HOST),
    isGOMember: amI(groupOrderType.GUEST),
    participants: cart.participants.filter(({ isMine, type }) => !isMine && type !== groupOrderType.HOST),
  };
};

const ownPart = ({ id, name, memberStatus, subTotal }: GroupOrderParticipant): CartState['groupOrder'] => ({
  memberId: id,
  userName: name,
  memberStatus,
  subTotal,
});
