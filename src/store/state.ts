import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { SearchSuggestion } from '@/types/places';
import type { CartState } from './cart/state';
import type { FavouriteAndRecentDishesState } from './cartFavourites/outcomes';
import type { CheckoutState } from './checkout/slice';
import type { GuestCardState } from './guest/slice';
import type { HomepageState } from './homepage/slice';
import type { LocationState } from './location/slice';
import type { LoyaltyState } from './loyalty/outcomes';
import type { LoyaltyProgrammeState } from './maintenance/slice';
import type { MenuState } from './menu/slice';
import type { OrderState } from './order/slice';
import type { RewardsState } from './rewards/slice';
import type { UserState } from './user/slice';
import type { VehicleState } from './vehicle/outcomes';

/**
 * The whole state. It is written out, not inferred, because operations need its type and the reducers need the
 * operations.
 */
export interface RootState {
  /** The cart, the selection, the signed-in user, and the allergens by which the menu is filtered. */
  cartReducer: CartState;
  locationReducer: LocationState;
  /** Places recently chosen in a search, not dishes. */
  recentsReducer: SearchSuggestion[];
  /** What belongs to the member: saved cards, addresses, past orders. The session is in `cartReducer`. */
  userReducer: UserState;
  /** The last placed order. */
  orderReducer: OrderState;
  /** The chosen payments, the last contact details, the note for the driver. */
  checkoutReducer: CheckoutState;
  /** Points, saved dollars and tier. */
  rewardReducer: RewardsState;
  /** Rewards and deals. */
  loyaltyReducer: LoyaltyState;
  /** Which loyalty programme is active, and whether it is paused. */
  maintenanceReducer: LoyaltyProgrammeState;
  vechicleReducer: VehicleState;
  menuReducer: MenuState;
  /** The member's favourite and recently ordered dishes at one restaurant. */
  cartFavouritesReducer: FavouriteAndRecentDishesState;
  /** Only the payment card that was entered for this order. */
  guestReducer: GuestCardState;
  homepageReducer: HomepageState;
}

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
