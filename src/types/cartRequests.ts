/** Requests that change a cart. `locationId` can be either of the restaurant's ids. */
import type { HandoffMode, ModifierNode } from './cart.ts';

export interface AddProductRequest {
  locationId: string;
  productId: string;
  quantity: number;
  itemModifiers: ModifierNode[];
  specialInstructions?: string;
  /** The service ignores it and uses its own prices. */
  productPrice?: number;
  /** The product's id, if it was a suggestion. */
  sgslProductId?: string;
  /** In a group order, the member whose line it is. */
  memberId?: string;
}

/**
 * `options` has the ids of all `itemModifiers`, separated by ",". Without options it is missing. To change only the
 * quantity, send `options` as "" and no `itemModifiers`.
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
  /** A deal's `reference`, the `id` of a reward, or "banked". */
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

/** The accepted time, in texts of two digits. */
export interface WantedTime {
  day: string;
  month: string;
  hour: string;
  minute: string;
}

/** In the restaurant's time zone. The year has four digits; hours are from 00 to 23. */
export interface ScheduleRequest extends WantedTime {
  year: string;
  locationId: string;
}

export interface TipRequest {
  tipsAmount: number;
  locationId: string;
}
