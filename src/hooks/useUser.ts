import { deleteAccountThunk, signOutThunk, userResetPassword } from '@/store/user/account';
import { addNewAddressThunk, editAddressThunk, getSavedAddress, removeAddressThunk } from '@/store/user/addresses';
import {
  editWalletDefaulterUserThunk,
  getCardsThunk,
  getOloSavedCardsThunk,
  removeCardThunk,
} from '@/store/user/cards';
import { editUserProfileThunk } from '@/store/user/editProfile';
import { addGiftCard, getGiftCardsThunk, removeGiftCardThunk, validateGiftCardPinThunk } from '@/store/user/giftCards';
import { getOrderHistoryListThunk } from '@/store/user/orders';
import {
  getAllPrefernces,
  loadMenuAllergenFilter,
  setAllergenceThunk,
  updateNotificationPreferences,
} from '@/store/user/preferences';
import { getLoggedInUserContactInfo } from '@/store/user/profile';
import {
  handleUserSignUp,
  signInUserWithMailPassword,
  signInWithApple,
  signInWithBiometrics,
  signInWithFacebook,
  turnBiometricsOff,
} from '@/store/user/signIn';
import {
  addSavedStore,
  getRecentStoreListBasedOnUser,
  getSavedStoreListBasedOnUser,
  removeFavouritStore,
} from '@/store/user/stores';
import { addVehicle, editVehicleThunk, getVehicle, removeVehicleThunk } from '@/store/vehicle/operations';
import { useOperations } from './useOperations';

/** The operations for members, and for signing in and up. */
export const useUser = () =>
  useOperations({
    signInUserWithMailPassword,
    signInWithBiometrics,
    turnBiometricsOff,
    signInWithFacebook,
    signInWithApple,
    handleUserSignUp,
    signOutThunk,
    deleteAccountThunk,
    userResetPassword,

    getLoggedInUserContactInfo,
    editUserProfileThunk,
    updateNotificationPreferences,
    getAllPrefernces,
    loadMenuAllergenFilter,
    setAllergenceThunk,

    getSavedAddress,
    addNewAddressThunk,
    editAddressThunk,
    removeAddressThunk,
    getVehicle,
    addVehicle,
    editVehicleThunk,
    removeVehicleThunk,
    getSavedStoreListBasedOnUser,
    addSavedStore,
    removeFavouritStore,
    getRecentStoreListBasedOnUser,

    getCardsThunk,
    getOloSavedCardsThunk,
    editWalletDefaulterUserThunk,
    removeCardThunk,
    getGiftCardsThunk,
    validateGiftCardPinThunk,
    addGiftCard,
    removeGiftCardThunk,

    getOrderHistoryListThunk,
  });
