import type { AppDispatch, RootState } from '@/store/state';
import * as account from '@/store/user/account';
import * as addresses from '@/store/user/addresses';
import * as cards from '@/store/user/cards';
import { editProfile } from '@/store/user/editProfile';
import * as giftCards from '@/store/user/giftCards';
import * as orders from '@/store/user/orders';
import * as preferences from '@/store/user/preferences';
import { getProfile } from '@/store/user/profile';
import * as signIn from '@/store/user/signIn';
import * as stores from '@/store/user/stores';
import * as vehicles from '@/store/vehicle/operations';
import { useAppDispatch } from './store';
import { useBindOperation } from './useBindOperation';

/** The operations for members, and for signing in and up. Each returns an `Outcome`. */
export const useUser = () => {
  const bind = useBindOperation();
  const dispatch = useAppDispatch();
  const bindThunk =
    <T, Args extends unknown[]>(
      thunk: (...args: Args) => (dispatch: AppDispatch, getState: () => RootState) => Promise<T>,
    ) =>
    (...args: Args) =>
      dispatch(thunk(...args));

  return {
    signInUserWithMailPassword: bindThunk(signIn.signInUserWithMailPassword),
    signInWithBiometrics: bindThunk(signIn.signInWithBiometrics),
    turnBiometricsOff: bindThunk(signIn.turnBiometricsOff),
    signInWithFacebook: bindThunk(signIn.signInWithFacebook),
    signInWithApple: bindThunk(signIn.signInWithApple),
    handleUserSignUp: bindThunk(signIn.handleUserSignUp),
    signOut: bind(account.signOut),
    deleteAccount: bind(account.deleteAccount),
    userResetPassword: bind(account.userResetPassword),

    getProfile: bindThunk(getProfile),
    editProfile: bind(editProfile),
    updateNotificationPreferences: bind(preferences.updateNotificationPreferences),
    getAllergens: bind(preferences.getAllergens),
    saveAllergens: bind(preferences.saveAllergens),

    getSavedAddress: bind(addresses.getSavedAddress),
    addAddress: bind(addresses.addAddress),
    editAddress: bind(addresses.editAddress),
    removeAddress: bind(addresses.removeAddress),
    getVehicle: bind(vehicles.getVehicle),
    addVehicle: bind(vehicles.addVehicle),
    editVehicle: bind(vehicles.editVehicle),
    removeVehicle: bind(vehicles.removeVehicle),
    getSavedStores: bindThunk(stores.getSavedStores),
    addSavedStore: bindThunk(stores.addSavedStore),
    removeSavedStore: bindThunk(stores.removeSavedStore),
    getRecentStores: bindThunk(stores.getRecentStores),

    getCards: bind(cards.getCards),
    getPlatformCards: bind(cards.getPlatformCards),
    setDefaultCard: bind(cards.setDefaultCard),
    removeCard: bind(cards.removeCard),
    getGiftCards: bind(giftCards.getGiftCards),
    needsPin: bindThunk(giftCards.needsPin),
    addGiftCard: bindThunk(giftCards.addGiftCard),
    removeGiftCard: bind(giftCards.removeGiftCard),

    getOrderHistory: bind(orders.getOrderHistory),
  };
};
