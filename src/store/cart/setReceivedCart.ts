import type { PayloadAction } from '@reduxjs/toolkit';
import { groupOrderType } from '@/config/featuresConstants';
import type { GroupCart, GroupOrderParticipant } from '@/types/groupOrder';
import { isGroupOrderBeingSetUp, ownParticipant, putOwnOrderAside } from './groupCart';
import { type AnyCart, type CartState, cartFieldsResetWithCart } from './state';

/** Stores a cart that the service sent, one's own or a group's. An empty list means that there is no cart any more. */
export const setReceivedCart = (state: CartState, { payload }: PayloadAction<AnyCart | []>) => {
  if (Array.isArray(payload)) {
    Object.assign(state, cartFieldsResetWithCart);
    return;
  }
  const own = ownParticipant(payload);
  // ignore the cart of a group order that the member has left
  if ('groupOrderId' in payload && !own) return;

  if (own && !state.groupOrder.groupOrderId && !isGroupOrderBeingSetUp(state)) putOwnOrderAside(state);
  const { missed, isOtherTipSelected } = state.tipAmountReducer;
  // a typed tip was meant for the driver, or for another way of pickup
  const isTipOutdated = isOtherTipSelected && payload.deliverymode !== state.Cart.deliverymode;
  if (isTipOutdated || (missed !== undefined && payload.subTotal !== state.Cart.subTotal))
    state.tipAmountReducer = { tipPercentage: missed };
  // ways to pay belong to the restaurant
  if (payload.locationId !== state.Cart.locationId) state.billingschemes = [];
  state.Cart = payload;
  state.cartId = payload.cartId;
  state.unsettled = false;
  state.products = own?.cartItems ?? payload.products;
  if ('groupOrderId' in payload && own) Object.assign(state.groupOrder, groupFieldsOf(payload), ownFieldsOf(own));
};

const groupFieldsOf = (cart: GroupCart): CartState['groupOrder'] => {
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

const ownFieldsOf = ({ id, name, memberStatus, subTotal }: GroupOrderParticipant): CartState['groupOrder'] => ({
  memberId: id,
  userName: name,
  memberStatus,
  subTotal,
});
