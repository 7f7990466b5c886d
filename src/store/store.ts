import { combineReducers, configureStore, createAction, type Reducer } from '@reduxjs/toolkit';
import { sessionValues } from '@/config/sessionValues';
import { cartChanges } from '@/services/http';
import { cartReducer } from './cart/outcomes';
import { setLostChangeAt } from './cart/slice';
import { cartFavouritesReducer } from './cartFavourites/outcomes';
import { keepOwnPayments } from './checkout/ownPayments';
import { checkoutReducer } from './checkout/slice';
import { guestReducer } from './guest/slice';
import { homepageReducer } from './homepage/outcomes';
import { locationReducer } from './location/slice';
import { loyaltyReducer } from './loyalty/outcomes';
import { maintenanceReducer } from './maintenance/slice';
import { menuReducer } from './menu/outcomes';
import { orderReducer, orderToKeepAfterSession } from './order/slice';
import { recentsReducer } from './recents/slice';
import { resetSessionState, stopOutdatedOperations } from './resetSessionState';
import { rewardReducer } from './rewards/outcomes';
import { saveStateNow } from './saveStateNow';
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

/** Sets the parts of the state that were stored on the device. */
export const setRestoredState = createAction<Partial<RootState>>('restored');

const reducer: Reducer<RootState> = (state, action) => {
  if (setRestoredState.match(action)) return { ...parts(state, action), ...action.payload };
  if (!state) return parts(state, action);
  if (!resetSessionState.match(action)) return keepOwnPayments(state, parts(state, action));
  const { cartReducer, orderReducer, userReducer, maintenanceReducer, homepageReducer } = state;
  const { isBiometricsEnabled, ending } = action.payload;
  const start = parts(undefined, action);
  const isAccountGone = ending === 'deletion' || userReducer.isDeletionAnswerLost;
  const userId = isAccountGone ? undefined : cartReducer.user.userDetails?.user_id;
  return {
    ...start,
    orderReducer: ending
      ? { ...start.orderReducer, heldOrder: orderToKeepAfterSession(orderReducer, userId, ending === 'expired') }
      : orderReducer,
    userReducer: {
      ...start.userReducer,
      legacyData: userReducer.legacyData,
      isBiometricsEnabled,
      biometricsOwner: isBiometricsEnabled ? userReducer.biometricsOwner : '',
      isSessionExpired: ending === 'expired',
    },
    maintenanceReducer,
    // the splash screen does not come back
    homepageReducer: { ...start.homepageReducer, hideSplash: homepageReducer.hideSplash },
  };
};

/** Creates a store with initial state. The app has one; each test creates its own. */
export const createAppStore = () => {
  const store = configureStore({
    reducer,
    // only used in development; checking a whole menu after each action would be slow
    middleware: (getDefault) =>
      getDefault({ immutableCheck: false, serializableCheck: { warnAfter: 128 } }).prepend(stopOutdatedOperations),
  });
  // in a group order, requests about the cart go to the group
  store.subscribe(() => {
    const { groupOrderId = '', memberId = '' } = store.getState().cartReducer.groupOrder;
    sessionValues.activeGroupOrderId = memberId && groupOrderId;
    sessionValues.activeMemberId = memberId;
  });
  // stored first: if the app ends before the answer, the next start knows that the change may still be made
  cartChanges.note = async () => {
    const { lostChangeAt } = store.getState().cartReducer;
    store.dispatch(setLostChangeAt(Date.now()));
    await saveStateNow();
    return (isAnswered) => void store.dispatch(setLostChangeAt(isAnswered ? lostChangeAt : Date.now()));
  };
  return store;
};

export type AppStore = ReturnType<typeof createAppStore>;
