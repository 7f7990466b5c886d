/*
 * Holds the readers for what belongs to a member: profile, addresses, vehicles, favourites, cards
 * and allergens. Where both one entry and a list are exported, the list is built from the single
 * reader, so both follow the same rules.
 */
import type {
  Allergen,
  FavouriteProduct,
  GiftCard,
  PlatformCard,
  SavedAddress,
  Vehicle,
  WalletCard,
} from '@/types/customer';
import type { Profile } from '@/types/session';
import { selection } from './cart';
import { image } from './menu';
import { flag, list, number, record, text, textOrEmpty } from './read';

/** Names and subscriptions have no default values, because every change sends them back. */
export const profile = record<Profile>({
  user_id: number,
  first_name: textOrEmpty,
  last_name: textOrEmpty,
  email: '',
  phone: '',
  birthday: '',
  gender: '',
  user_code: '',
  referral_code: '',
  marketing_email_subscription: flag,
  marketing_pn_subscription: flag,
  sms_subscription: false,
  communicable_email: '',
});

/**
 * Only `id` and `address1` have no default; the other parts of an address may be missing.
 */
export const address = record<SavedAddress>({
  id: text,
  userId: 0,
  userDocId: '',
  latitude: 0,
  longitude: 0,
  placeId: '',
  address: {
    locationName: '',
    address1: text,
    address2: '',
    city: '',
    state: '',
    postalCode: '',
    default: false,
    deliveryInstructions: '',
    dropOff: '',
  },
  createdAt: '',
  updatedAt: '',
});
export const addresses = list(address);

export const vehicle = record<Vehicle>({ id: text, make: '', model: '', color: '' });
export const vehicles = list(vehicle);

/**
 * The selections use the reader of the cart lines, so both have the same shape.
 */
export const favouriteProduct = record<FavouriteProduct>({
  id: text,
  name: '',
  productId: '',
  product: {
    id: '',
    chainproductId: text,
    itemName: '',
    isAvailable: true,
    calories: '',
    images: [image],
    selections: [selection],
  },
});
export const favouriteProducts = list(favouriteProduct);

/**
 * Serves the answer to `addCard` as well as the list. The expiry month and year have no default,
 * so a missing one is not read as 0.
 */
export const walletCard = record<WalletCard>({
  id: text,
  tokenId: '',
  ref: '',
  nickname: '',
  default: false,
  type: 'credit',
  metadata: { name: '', month: number, year: number, last4: '' },
  token: { value: '', type: text, expiration: '' },
  billing: { zip: '' },
  createdAt: '',
  updatedAt: '',
});
export const walletCards = list(walletCard);

export const platformCards = list<PlatformCard>({
  ref: '',
  billingAccountIdString: text,
  month: number,
  year: number,
  last4: '',
  cardType: text,
});

/**
 * `balance` has no default, so that an unknown balance does not look like an empty card.
 */
export const giftCards = list<GiftCard>({ Id: number, lastFour: '', balance: number });

/**
 * An allergen without `enable` is read as not enabled.
 */
export const allergens = list<Allergen>({ id: text, key: text, title: text, icon: '', enable: false });
