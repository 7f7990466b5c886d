import { combineReducers, configureStore, createAction, type Reducer } from '@reduxjs/toolkit';
import { cartReducer } from './cart/slice';
import { cartFavouritesReducer } from './cartFavourites/slice';
import { checkoutReducer } from './checkout/slice';
import { guestReducer } from './guest/slice';
import { homepageReducer } from './homepage/slice';
import { locationReducer } from './location/slice';
import { loyaltyReducer } from './loyalty/slice';
import { maintenanceReducer } from './maintenance/slice';
import { menuReducer } from './menu/slice';
import { orderReducer } from './order/slice';
import { recentsReducer } from './recents/slice';
import { rewardReducer } from './rewards/slice';
import type { RootState } from './state';
import { userReducer } from './user/slice';
import { vechicleReducer } from './vehicle/slice';

const parts = combineReducers({
  cartReducer,
  locationReducer,
  recentsReducer,
  userReducer,
  orderReducer,
  checkoutReducer,
  rewardReducer,
  loyaltyReducer,
  maintenanceReducer,
  vechicleReducer,
  menuReducer,
  cartFavouritesReducer,
  guestReducer,
  homepageReducer,
});

/** Parts of the state come back from the device. */
export const restored = createAction<Partial<RootState>>('restored');

const reducer: Reducer<RootState> = (state, action) =>
  restored.match(action) ? { ...parts(state, action), ...action.payload } : parts(state, action);

/** A store with every part at its start. The app makes one; each test makes its own. */
export const createStore = () =>
  configureStore({
    reducer,
    // in development only: looking through a whole menu after each action takes long
    middleware: (getDefault) => getDefault({ immutableCheck: false, serializableCheck: { warnAfter: 128 } }),
  });

export type Store = ReturnType<typeof createStore>;
