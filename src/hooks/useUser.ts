import { deleteAccount, signOut, userResetPassword } from '@/store/user/account';
import { addAddress, editAddress, getSavedAddress, removeAddress } from '@/store/user/addresses';
import { getCards, getPlatformCards, removeCard, setDefaultCard } from '@/store/user/cards';
import { editProfile } from '@/store/user/editProfile';
import { addGiftCard, getGiftCards, needsPin, removeGiftCard } from '@/store/user/giftCards';
import { getOrderHistory } from '@/store/user/orders';
import {
  getAllergens,
  loadAvoidedAllergens,
  saveAllergens,
  updateNotificationPreferences,
} from '@/store/user/preferences';
import { getProfile } from '@/store/user/profile';
import {
  handleUserSignUp,
  signInUserWithMailPassword,
  signInWithApple,
  signInWithBiometrics,
  signInWithFacebook,
  turnBiometricsOff,
} from '@/store/user/signIn';
import { addSavedStore, getRecentStores, getSavedStores, removeSavedStore } from '@/store/user/stores';
import { addVehicle, editVehicle, getVehicle, removeVehicle } from '@/store/vehicle/operations';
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
    signOut,
    deleteAccount,
    userResetPassword,

    getProfile,
    editProfile,
    updateNotificationPreferences,
    getAllergens,
    loadAvoidedAllergens,
    saveAllergens,

    getSavedAddress,
    addAddress,
    editAddress,
    removeAddress,
    getVehicle,
    addVehicle,
    editVehicle,
    removeVehicle,
    getSavedStores,
    addSavedStore,
    removeSavedStore,
    getRecentStores,

    getCards,
    getPlatformCards,
    setDefaultCard,
    removeCard,
    getGiftCards,
    needsPin,
    addGiftCard,
    removeGiftCard,

    getOrderHistory,
  });
