import type { CartSelection } from '../../src/types/cart.ts';
import type {
  FavouriteProduct,
  GiftCard,
  PlatformCard,
  SavedAddress,
  Vehicle,
  WalletCard,
} from '../../src/types/customer.ts';
import type { Balance } from '../../src/types/rewards.ts';
import type { Profile } from '../../src/types/session.ts';
import type { ProcessorCard } from './processorCards.ts';
import type { SignIn } from './tokens.ts';

/** A card that the ordering platform has saved. */
export interface SavedPlatformCard extends PlatformCard {
  /** Payments with this card fail. */
  declined: boolean;
}

interface SavedGiftCard extends GiftCard {
  number: string;
}

export interface SavedFavourite extends Pick<FavouriteProduct, 'id' | 'name' | 'productId'> {
  /** The ordering id of the restaurant where it was saved. */
  storeId: string;
  selections: CartSelection[];
}

export interface Account {
  profile: Profile;
  /** Empty for members who only sign in through another service. */
  password: string;
  /** The account counts as complete without a phone number. */
  mayLackPhone?: boolean;
  /** The services through which the member can sign in, with their tokens: "facebook dev-social". */
  socialIds: string[];
  /** The number of wrong passwords since the last sign-in. */
  wrongPasswords: number;
  /** In milliseconds, on the gateway's clock. */
  lockedUntil: number;
  signIns: SignIn[];
  /** How long new access tokens are valid. */
  accessSeconds: number;
  balance: Balance;
  addresses: SavedAddress[];
  vehicles: Vehicle[];
  /** Ordering ids, the latest first. */
  favouriteStores: string[];
  favouriteProducts: SavedFavourite[];
  cards: WalletCard[];
  /** The member's cards at the payment processor, also those that were not saved in the app. */
  processorCards: ProcessorCard[];
  platformCards: SavedPlatformCard[];
  giftCards: SavedGiftCard[];
  /** Ids of the allergens to avoid. */
  allergens: string[];
  /** Ids of the deals that the member unlocked with a code. */
  unlockedDeals: number[];
  /** A promo code for banked dollars that has not been used yet. */
  coupon?: { code: string; dollars: number };
}
