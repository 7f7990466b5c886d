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
  cartReducer: CartState;
  locationReducer: LocationState;
  recentsReducer: SearchSuggestion[];
  userReducer: UserState;
  orderReducer: OrderState;
  checkoutReducer: CheckoutState;
  rewardReducer: RewardsState;
  loyaltyReducer: LoyaltyState;
  maintenanceReducer: LoyaltyProgrammeState;
  vechicleReducer: VehicleState;
  menuReducer: MenuState;
  cartFavouritesReducer: FavouriteAndRecentDishesState;
  guestReducer: GuestCardState;
  homepageReducer: HomepageState;
}

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
