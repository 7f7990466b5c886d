/** A member's saved data. */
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
  /** The name that the member gave the address. */
  locationName: string;
  address1: string;
  address2?: string;
  city: string;
  state: string;
  postalCode: string;
  default: boolean;
  deliveryInstructions?: string;
  /** "Leave at Door" or "Hand It to me". */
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
  /** The name that the member gave the dish. */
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

/** A saved card. Only the payment processor knows its number. */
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

/** A card for a single order, in the format of a saved one. It is never stored. */
export interface EnteredCard extends Omit<WalletCard, 'tokenId' | 'ref' | 'metadata' | 'token'> {
  metadata: WalletCard['metadata'] & { cardNumber: string; cvv: string };
  /** `type` is empty if the number does not reveal it. */
  token: { value: ''; type: CardType | ''; expiration: string };
}

/** The fields of the form for a card. */
export interface CardForm {
  /** Digits, with or without spaces. */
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

/** A card that is saved at the ordering platform, for restaurants without a payment processor. */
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

/** A gift card. One that was entered on this device has a number, a saved one an account. */
export interface GiftCardEntry {
  number?: string;
  /** A text, because it can begin with zeros. */
  pin?: string | null;
  accountid?: number;
  extra: { metadata: { lastfour: string; balance: number } };
}

export interface Allergen {
  id: string;
  /** The allergens of a dish are words from `key` or `title`. */
  key: string;
  title: string;
  /** The address of a picture. */
  icon: string;
  enable: boolean;
}

export interface AllergensRequest {
  allergenData: { allergenId: string; enable: boolean }[];
}
