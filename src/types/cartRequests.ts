/** What the app sends to change a cart. `locationId` is the store, by either of its ids. */
import type { HandoffMode, ModifierNode } from './cart.ts';

export interface AddProductRequest {
  locationId: string;
  productId: string;
  quantity: number;
  itemModifiers: ModifierNode[];
  specialInstructions?: string;
  /** For the record: the service prices by its own menu. */
  productPrice?: number;
  /** The product again, when it was a suggestion. */
  sgslProductId?: string;
  /** Whose line it is in a group order. */
  memberId?: string;
}

/**
 * `options` has the ids of all `itemModifiers`, joined by ",", and is left out without any. With `options` "" and no
 * `itemModifiers` only the quantity changes.
 */
export interface EditProductRequest extends AddProductRequest {
  options?: string;
}

export interface DeliveryAddressRequest {
  building: string;
  address1: string;
  address2?: string;
  city: string;
  postalCode: string;
  locationId: string;
  isDefault: boolean;
  specialInstructions?: string;
}

export interface ApplyRewardRequest {
  loyaltyId: string;
  /** A deal's `reference`, the `id` of a points reward, or "banked". */
  code: string;
  locationId: string;
}

export interface PromoCodeRequest {
  code: string;
  locationId: string;
}

export interface HandoffRequest {
  mode: HandoffMode;
  locationId: string;
}

/** The wanted time as it was taken, in two-digit texts. */
export interface WantedTime {
  day: string;
  month: string;
  hour: string;
  minute: string;
}

/** The store's wall clock; the year has four digits, the hour runs from 00 to 23. */
export interface ScheduleRequest extends WantedTime {
  year: string;
  locationId: string;
}

export interface TipRequest {
  tipsAmount: number;
  locationId: string;
}
