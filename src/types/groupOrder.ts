/** One order to which a host and guests add their own lines. */
import type { Cart, CartProduct, TimeMode } from './cart.ts';

export type GroupOrderStatus = 'INPROGRESS' | 'LOCKED' | 'COMPLETED' | 'CANCELLED';

export type GroupMemberStatus = 'INPROGRESS' | 'COMPLETED' | 'CANCELLED';

export interface GroupOrderParticipant {
  id: string;
  userId: string;
  basketId: string;
  deviceId: string;
  type: 'HOST' | 'GUEST';
  name: string;
  memberStatus: GroupMemberStatus;
  subTotal: number;
  /** The participant is the caller. */
  isMine: boolean;
  cartItems: CartProduct[];
}

export interface GroupCart extends Cart {
  groupOrderId: string;
  /** The same as `cartId`: the cart of the whole group. */
  groupBasketId: string;
  name: string;
  orderStatus: GroupOrderStatus;
  /** "YYYYMMDD HH:mm", empty when there is none. */
  timeLimit: string;
  /** Dollars a person should spend; 0: no limit. */
  orderLimit: number;
  minGroupOrderSubTotal: number;
  maxGroupOrderSubTotal: number;
  participants: GroupOrderParticipant[];
}

/** The group order in which this device takes part. */
export interface GroupOrder {
  groupOrderId: string;
  groupName: string;
  orderStatus: GroupOrderStatus;
  /** The order-by time: "YYYYMMDD HH:mm", empty when there is none. */
  suggestedTime: string;
  orderLimit: number;
  minGroupOrderSubTotal: number;
  maxGroupOrderSubTotal: number;
  locationId: string;
  /** The device's own participant. */
  memberId: string;
  userName: string;
  memberStatus: GroupMemberStatus;
  subTotal: number;
  isHost: boolean;
  isGOMember: boolean;
  /** The others, without the host. */
  participants: GroupOrderParticipant[];
}

export interface StartGroupOrderRequest {
  locationId: string;
  /** "YYYYMMDD HH:mm" or empty. */
  suggestedTime: string;
  orderName: string;
  orderLimit: number;
  hostName: string;
}

export interface ChangeGroupOrderRequest {
  isLocked: boolean;
  suggestedTime?: string;
  orderLimit?: number;
}

export interface JoinGroupOrderRequest {
  groupOrderId: string;
  name: string;
}

export interface MemberStatusRequest {
  status: GroupMemberStatus;
  /** A member who leaves takes the lines along. */
  moveItems: boolean;
  locationId: string;
}

/** Asks whether the group's lines can be had at a time. */
export type GroupAvailabilityRequest =
  | { scheduleType: Extract<TimeMode, 'asap'>; asapTime: string }
  | { scheduleType: Extract<TimeMode, 'schedule'>; desiredTime: string };
