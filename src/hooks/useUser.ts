import type { AppDispatch, RootState } from '@/store/state';
import * as account from '@/store/user/account';
import * as addresses from '@/store/user/addresses';
import * as cards from '@/store/user/cards';
import { editUserProfileThunk } from '@/store/user/editProfile';
import * as giftCards from '@/store/user/giftCards';
import * as orders from '@/store/user/orders';
import * as preferences from '@/store/user/preferences';
import { getLoggedInUserContactInfo } from '@/store/user/profile';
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
    signOut: bind(account.signOutThunk),
    deleteAccount: bind(account.deleteAccountThunk),
    userResetPassword: bind(account.userResetPassword),

    getProfile: bindThunk(getLoggedInUserContactInfo),
    editProfile: bind(editUserProfileThunk),
    saveNotifications: bind(preferences.updateNotificationPreferences),
    getAllergens: bind(preferences.getAllPrefernces),
    saveAllergens: bind(preferences.setAllergenceThunk),

    getSavedAddress: bind(addresses.getSavedAddress),
    addAddress: bind(addresses.addNewAddressThunk),
    editAddress: bind(addresses.editAddressThunk),
    removeAddress: bind(addresses.removeAddressThunk),
    getVehicle: bind(vehicles.getVehicle),
    addVehicle: bind(vehicles.addVehicle),
    editVehicle: bind(vehicles.editVehicleThunk),
    removeVehicle: bind(vehicles.removeVehicleThunk),
    getSavedStores: bindThunk(stores.getSavedStoreListBasedOnUser),
    addSavedStore: bindThunk(stores.addSavedStore),
    removeSavedStore: bindThunk(stores.removeFavouritStore),
    getRecentStores: bindThunk(stores.getRecentStoreListBasedOnUser),

    getCards: bind(cards.getCardsThunk),
    getPlatformCards: bind(cards.getOloSavedCardsThunk),
    setDefaultCard: bind(cards.editWalletDefaulterUserThunk),
    removeCard: bind(cards.removeCardThunk),
    getGiftCards: bind(giftCards.getGiftCardsThunk),
    needsPin: bindThunk(giftCards.validateGiftCardPinThunk),
    addGiftCard: bindThunk(giftCards.addGiftCard),
    removeGiftCard: bind(giftCards.removeGiftCardThunk),

    getOrderHistory: bind(orders.getOrderHistoryListThunk),
  };
};
