/** Placed orders. Times are "YYYYMMDD HH:mm" in the restaurant's time zone. */
import type { CartSelection, Fee, HandoffMode, TimeMode } from './cart.ts';
import type { GroupOrderParticipant } from './groupOrder.ts';
import type { ProductImage } from './menu.ts';

export type OrderStatus =
  | 'Scheduled'
  | 'In Progress'
  | 'PickupInProgress'
  | 'DeliveryInProgress'
  | 'Delivered'
  | 'Completed'
  | 'Transmitting'
  | 'Pending'
  | 'Canceled'
  | 'Cancelled';

export interface OrderProduct {
  id: number;
  itemName: string;
  /** The product's id in the menu. */
  chainproductId: string;
  vxltId: string;
  itemQuantity: number;
  totalCost: number;
  calories: string;
  isAvailable: boolean;
  images: ProductImage[];
  selections: CartSelection[];
}

export interface OrderParticipant extends Pick<GroupOrderParticipant, 'type' | 'name' | 'memberStatus' | 'subTotal'> {
  cartItems: OrderProduct[];
}

export interface ReceivingUser {
  firstName: string;
  lastName: string;
  emailAddress: string;
  /** Only digits. */
  contactNumber: string;
}

export interface OrderDetail {
  orderId: string;
  /** The order number that the guest sees. */
  externalId: string;
  status: OrderStatus;
  deliveryMode: HandoffMode;
  timeMode: TimeMode;
  created: string;
  timePlaced: string;
  ready: string;
  locationId: string;
  locationName: string;
  receivingUser: ReceivingUser;
  /** Only with `deliveryMode` "dispatch". */
  deliveryAddress?: {
    locationName: string;
    streetAddress1: string;
    building: string;
    city: string;
    postalCode: string;
    comments: string;
  };
  /** Empty for a group order: its participants have the dishes. */
  products: OrderProduct[];
  participants: OrderParticipant[];
  subTotal: number;
  salesTax: number;
  fees: Fee[];
  taxesAndFees: number;
  deliveryFees: number;
  tip: number;
  total: number;
  discount: number;
  discounts: { description: string }[];
  pointsSpent: number;
  redeemedPoints: number;
  earnedPoints: number;
  /** "Visa ending in 1111": at least three words, with the digits at the end. */
  payments: { description: string; amount: number }[];
}

export interface OrderHistoryEntry {
  orderId: string;
  externalId: string;
  locationId: string;
  locationName: string;
  isGroupOrder: boolean;
  orderStatus: OrderStatus;
  handOff: 'pickup' | 'curbside' | 'drive-thru' | 'dispatch';
  orderDate: string;
  /** Empty until the order is finished. */
  deliveryDate: string;
  deliveryAddress: {
    streetAddress1: string;
    streetAddress2: string;
    building: string;
    city: string;
    postalCode: string;
  };
  itemCount: number;
  totalAmount: number;
  earnedPoints: number;
  pointsSpent: number;
}

export interface RecentOrder {
  orderDate: string;
  products: OrderProduct[];
}

export type LoyaltyType = 'rewards' | 'deals';

/** Reports an order to the order service after the ordering platform has accepted it. */
export interface OrderReportRequest {
  orderId: string;
  timeMode: TimeMode;
  externalId: string;
  receivingUser: ReceivingUser;
  isGroupOrder?: boolean;
  groupOrderId?: string;
  loyaltyType?: LoyaltyType;
  pointsSpent?: number;
}
