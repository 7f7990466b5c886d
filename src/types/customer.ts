/** What a member has saved. */
import type { ModifierNode } from './cart.ts';
import type { OrderProduct } from './order.ts';

export interface SavedAddress {
  id: string;
  userId: number;
  userDocId: string;
  latitude: number;
  longitude: number;
  placeId: string;
  address: Required<AddressRequest>;
  /** ISO 8601 */
  createdAt: string;
  updatedAt: string;
}

export interface AddressRequest {
  /** The member's name for the place. */
  locationName: string;
  address1: string;
  address2?: string;
  city: string;
  state: string;
  postalCode: string;
  default: boolean;
  deliveryInstructions?: string;
  /** In the brand's own words: "Leave at Door", "Hand It to me". */
  dropOff?: string;
}

export interface VehicleRequest {
  make: string;
  model: string;
  color: string;
}

export interface Vehicle extends VehicleRequest {
  id: string;
}

export interface FavouriteProduct {
  id: string;
  /** The member's name for it. */
  name: string;
  productId: string;
  product: Pick<OrderProduct, 'chainproductId' | 'itemName' | 'isAvailable' | 'calories' | 'images' | 'selections'> & {
    id: string;
  };
}

export interface FavouriteProductRequest {
  locationId: string;
  /** The product's id. */
  id: string;
  name: string;
  quantity: number;
  recipient: string;
  specialInstructions: string;
  itemModifiers: ModifierNode[];
}

/** A saved card. Only the payment processor ever sees its number. */
export interface WalletCard {
  id: string;
  tokenId: string;
  ref: string;
  nickname: string;
  default: boolean;
  type: 'credit';
  /** `month` runs from 1 to 12, `year` has four digits. */
  metadata: { name: string; month: number; year: number; last4: string };
  token: { value: string; type: CardType; expiration: string };
  billing: { zip: string };
  createdAt: string;
  updatedAt: string;
}

/** A card entered to pay one order, in the form of a saved one. It lives in memory only. */
export interface EnteredCard extends Omit<WalletCard, 'tokenId' | 'ref' | 'metadata' | 'token'> {
  metadata: WalletCard['metadata'] & { cardNumber: string; cvv: string };
  /** The type is empty when the number tells none. */
  token: { value: ''; type: CardType | ''; expiration: string };
}

/** The form in which a card is entered. */
export interface CardForm {
  /** Digits, with or without blanks. */
  cardNumber: string;
  /** "05 / 27" */
  expiryDate: string;
  cardName: string;
  cvv: string;
  zipCode: string;
  isDefault: boolean;
}

export type CardType = 'Visa' | 'Mastercard' | 'American Express' | 'Discover' | 'Diners Club' | 'JCB';

export type WalletCardRequest = Pick<
  WalletCard,
  'nickname' | 'ref' | 'default' | 'type' | 'metadata' | 'token' | 'billing'
>;

export interface DefaultCardRequest {
  isDefault: true;
}

/** A card kept by the ordering platform, for stores without a payment processor. */
export interface PlatformCard {
  ref: string;
  billingAccountIdString: string;
  month: number;
  year: number;
  last4: string;
  cardType: CardType;
}

export interface GiftCard {
  Id: number;
  lastFour: string;
  balance: number;
}

/** A gift card to pay with: entered here and known by its number, or saved and known by its account. */
export interface GiftCardEntry {
  number?: string;
  /** As it was typed: zeros may lead. */
  pin?: string | null;
  accountid?: number;
  extra: { metadata: { lastfour: string; balance: number } };
}

export interface Allergen {
  id: string;
  /** A product's allergens are words of `key` or `title`. */
  key: string;
  title: string;
  /** Address of a picture. */
  icon: string;
  enable: boolean;
}

export interface AllergensRequest {
  allergenData: { allergenId: string; enable: boolean }[];
}
