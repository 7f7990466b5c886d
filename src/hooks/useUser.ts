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
import { useOutcomes } from './useOutcomes';

/** The operations for members, and for signing in and up. Each returns an `Outcome`. */
export const useUser = () => {
  const outcome = useOutcomes();
  const dispatch = useAppDispatch();
  const run =
    <T, Given extends unknown[]>(
      sequence: (...given: Given) => (dispatch: AppDispatch, getState: () => RootState) => Promise<T>,
    ) =>
    (...given: Given) =>
      dispatch(sequence(...given));

  return {
    signInUserWithMailPassword: run(signIn.signInUserWithMailPassword),
    signInWithBiometrics: run(signIn.signInWithBiometrics),
    turnBiometricsOff: run(signIn.turnBiometricsOff),
    signInWithFacebook: run(signIn.signInWithFacebook),
    signInWithApple: run(signIn.signInWithApple),
    handleUserSignUp: run(signIn.handleUserSignUp),
    signOut: outcome(account.signOutThunk),
    deleteAccount: outcome(account.deleteAccountThunk),
    userResetPassword: outcome(account.userResetPassword),

    getProfile: run(getLoggedInUserContactInfo),
    editProfile: outcome(editUserProfileThunk),
    saveNotifications: outcome(preferences.updateNotificationPreferences),
    getAllergens: outcome(preferences.getAllPrefernces),
    saveAllergens: outcome(preferences.setAllergenceThunk),

    getSavedAddress: outcome(addresses.getSavedAddress),
    addAddress: outcome(addresses.addNewAddressThunk),
    editAddress: outcome(addresses.editAddressThunk),
    removeAddress: outcome(addresses.removeAddressThunk),
    getVehicle: outcome(vehicles.getVehicle),
    addVehicle: outcome(vehicles.addVehicle),
    editVehicle: outcome(vehicles.editVehicleThunk),
    removeVehicle: outcome(vehicles.removeVehicleThunk),
    getSavedStores: run(stores.getSavedStoreListBasedOnUser),
    addSavedStore: run(stores.addSavedStore),
    removeSavedStore: run(stores.removeFavouritStore),
    getRecentStores: run(stores.getRecentStoreListBasedOnUser),

    getCards: outcome(cards.getCardsThunk),
    getPlatformCards: outcome(cards.getOloSavedCardsThunk),
    setDefaultCard: outcome(cards.editWalletDefaulterUserThunk),
    removeCard: outcome(cards.removeCardThunk),
    getGiftCards: outcome(giftCards.getGiftCardsThunk),
    needsPin: run(giftCards.validateGiftCardPinThunk),
    addGiftCard: run(giftCards.addGiftCard),
    removeGiftCard: outcome(giftCards.removeGiftCardThunk),

    getOrderHistory: outcome(orders.getOrderHistoryListThunk),
  };
};
