import type { PayloadAction } from '@reduxjs/toolkit';
import { goMemberStatus, groupOrderType } from '@/config/featuresConstants';
import type { Cart } from '@/types/cart';
import type { GroupCart, GroupOrderParticipant } from '@/types/groupOrder';
import { type CartState, noCart } from './state';

/** Stores a cart that the service sent, one's own or a group's; an empty list says that there is none any more. */
export const takeCart = (state: CartState, { payload }: PayloadAction<Cart | GroupCart | []>) => {
  if (Array.isArray(payload)) Object.assign(state, noCart);
  else if ('groupOrderId' in payload) takeGroupCart(state, payload);
  else Object.assign(state, { Cart: payload, cartId: payload.cartId, products: payload.products });
};

const takeGroupCart = (state: CartState, cart: GroupCart) => {
  state.Cart = cart;
  state.cartId = cart.cartId;
  Object.assign(state.groupOrder, groupOrderOf(cart));
  const own = cart.participants.find(({ isMine, memberStatus }) => isMine && memberStatus !== goMemberStatus.CANCELLED);
  if (!own) return;
  state.products = own.cartItems;
  Object.assign(state.groupOrder, ownPart(own));
};

const groupOrderOf = (cart: GroupCart): CartState['groupOrder'] => {
  const amI = (type: GroupOrderParticipant['type']) => cart.participants.some((one) => one.isMine && one.type === type);
  return {
    isGroupOrder: true,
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
    joinGroupOrderId: '',
    hideBanner: true,
  };
};

const ownPart = ({ id, name, memberStatus, subTotal }: GroupOrderParticipant): CartState['groupOrder'] => ({
  memberId: id,
  userName: name,
  memberStatus,
  subTotal,
});
