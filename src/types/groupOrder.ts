/** Group orders: a host and guests add their dishes to one order. */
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
  /** Whether the participant is the one who asks. */
  isMine: boolean;
  cartItems: CartProduct[];
}

export interface GroupCart extends Cart {
  groupOrderId: string;
  /** The same as `cartId`. */
  groupBasketId: string;
  name: string;
  orderStatus: GroupOrderStatus;
  /** "YYYYMMDD HH:mm", or empty. */
  timeLimit: string;
  /** The host's limit for each person, in dollars. 0 is no limit. */
  orderLimit: number;
  minGroupOrderSubTotal: number;
  maxGroupOrderSubTotal: number;
  participants: GroupOrderParticipant[];
}

/** The group order that this device takes part in. */
export interface GroupOrder {
  groupOrderId: string;
  groupName: string;
  orderStatus: GroupOrderStatus;
  /** Until when members can order: "YYYYMMDD HH:mm", or empty. */
  suggestedTime: string;
  orderLimit: number;
  minGroupOrderSubTotal: number;
  maxGroupOrderSubTotal: number;
  locationId: string;
  /** This device's participant. */
  memberId: string;
  userName: string;
  memberStatus: GroupMemberStatus;
  subTotal: number;
  isHost: boolean;
  isGOMember: boolean;
  /** All but the host. */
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
  /** Moves the dishes of a member who leaves to a cart of their own. */
  moveItems: boolean;
  locationId: string;
}

/** Asks whether the group's dishes are available at a time. */
export type GroupAvailabilityRequest =
  | { scheduleType: Extract<TimeMode, 'asap'>; asapTime: string }
  | { scheduleType: Extract<TimeMode, 'schedule'>; desiredTime: string };
