import { combineReducers, configureStore, createAction, type Reducer } from '@reduxjs/toolkit';
import { sessionValues } from '@/config/sessionValues';
import { cartReducer } from './cart/outcomes';
import { cartFavouritesReducer } from './cartFavourites/outcomes';
import { checkoutReducer } from './checkout/slice';
import { guestReducer } from './guest/slice';
import { homepageReducer } from './homepage/outcomes';
import { locationReducer } from './location/slice';
import { loyaltyReducer } from './loyalty/outcomes';
import { maintenanceReducer } from './maintenance/slice';
import { menuReducer } from './menu/outcomes';
import { holdOrder, orderReducer } from './order/slice';
import { recentsReducer } from './recents/slice';
import { rewardReducer } from './rewards/outcomes';
import { sessionEnded, stopOutlived } from './sessionEnded';
import type { RootState } from './state';
import { userReducer } from './user/outcomes';
import { vechicleReducer } from './vehicle/outcomes';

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

const reducer: Reducer<RootState> = (state, action) => {
  if (restored.match(action)) return { ...parts(state, action), ...action.payload };
  if (!state || !sessionEnded.match(action)) return parts(state, action);
  const { cartReducer, orderReducer, userReducer, maintenanceReducer, homepageReducer } = state;
  const userId = cartReducer.user.userDetails?.user_id;
  const start = parts(undefined, action);
  return {
    ...start,
    orderReducer: {
      ...start.orderReducer,
      heldOrder: holdOrder(orderReducer, userId, action.payload.isSessionExpired),
    },
    userReducer: { ...start.userReducer, legacyData: userReducer.legacyData, ...action.payload },
    maintenanceReducer,
    // a splash that is over stays so: nobody would end a second one
    homepageReducer: { ...start.homepageReducer, hideSplash: homepageReducer.hideSplash },
  };
};

/** A store with every part at its start. The app makes one; each test makes its own. */
export const createStore = () => {
  const store = configureStore({
    reducer,
    // in development only: looking through a whole menu after each action takes long
    middleware: (getDefault) =>
      getDefault({ immutableCheck: false, serializableCheck: { warnAfter: 128 } }).prepend(stopOutlived),
  });
  // during a group order the cart's calls go to the group: to whose lines, only a member knows
  store.subscribe(() => {
    const { groupOrderId = '', memberId = '' } = store.getState().cartReducer.groupOrder;
    sessionValues.activeGroupOrderId = memberId && groupOrderId;
    sessionValues.activeMemberId = memberId;
  });
  return store;
};

export type Store = ReturnType<typeof createStore>;
