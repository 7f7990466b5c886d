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
import type { ProcessorCard } from './processor.ts';
import type { SignIn } from './tokens.ts';

/** A card that the ordering platform keeps. */
export interface SavedPlatformCard extends PlatformCard {
  /** An order paid with it is refused. */
  declined: boolean;
}

export interface SavedGiftCard extends GiftCard {
  number: string;
}

export interface SavedFavourite extends Pick<FavouriteProduct, 'id' | 'name' | 'productId'> {
  /** The ordering id of the store where it was saved. */
  storeId: string;
  selections: CartSelection[];
}

export interface Account {
  profile: Profile;
  /** Empty for those who always sign in through another service. */
  password: string;
  /** Is whole without a phone number. */
  mayLackPhone?: boolean;
  /** Who the member is at other services: "facebook …", "apple …". */
  socialIds: string[];
  /** In a row. */
  wrongPasswords: number;
  /** A moment of the gateway's clock. */
  lockedUntil: number;
  signIns: SignIn[];
  /** The life of the next access tokens. */
  accessSeconds: number;
  balance: Balance;
  addresses: SavedAddress[];
  vehicles: Vehicle[];
  /** Ordering ids. */
  favouriteStores: string[];
  favouriteProducts: SavedFavourite[];
  cards: WalletCard[];
  /** Every card that the payment processor has of the member, saved or not. */
  processorCards: ProcessorCard[];
  platformCards: SavedPlatformCard[];
  giftCards: SavedGiftCard[];
  /** Ids of the allergens to avoid. */
  allergens: string[];
  /** Ids of the deals that a code unlocked. */
  unlocked: number[];
  /** Banked dollars that were turned into a promo code and not used yet. */
  coupon?: { code: string; dollars: number };
}
