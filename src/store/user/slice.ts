import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressRequest, Allergen, GiftCardEntry, SavedAddress, Vehicle, WalletCard } from '@/types/customer';
import type { OrderDetail, OrderHistoryEntry } from '@/types/order';
import type { SubscriptionsRequest, UserNotifications } from '@/types/session';
import type { StoreLocation } from '@/types/store';
import { onStoreChange } from '../cart/slice';
import { setters } from '../setters';

/** What the app knows of the member besides the session, and what the screens of the account tell one another. */
export interface UserState {
  isLoading: boolean;
  /** Why the last of these requests failed. */
  error: string;

  savedAddress: SavedAddress[];
  /** An address on its way into the form, and the saved one that the form changes. */
  address: AddressRequest | null;
  modifyAddress: AddressRequest | null;
  addressId: string;
  modifyVehicle: Vehicle | null;
  vechileId: string;
  /** The allergens that the member avoids, and how saving them ended. */
  preferences: Allergen[];
  setAllergensePreferences: { code?: string } | null;

  orderhistorylist: OrderHistoryEntry[];
  selectedOrderHistory: OrderDetail | null;
  /** The store of the order that is shown. */
  locationConfirmation: { isLoading: boolean; error: string; location: StoreLocation[] };

  /** The saved cards: those for this order, and those of the account. */
  cardsList: WalletCard[];
  profilePaymentList: WalletCard[];
  giftCardsList: GiftCardEntry[];
  /** The code with which the last removal of a card ended. */
  response: string;
  responseSetDefaultCard: { code: string } | null;

  isSignInLoading: boolean;
  signInError: string;
  signInErrorCode?: string;
  isSignInClickedFlag: boolean;
  isFacebookAppleSignin: boolean;
  isBiometricsEnabled: boolean;
  isSignUpBiometricsEnabled: boolean;
  isShowBioMetricInitialPrompt: boolean;
  biometricType: 'face' | 'fingerprint' | null;
  isSessionExpired: boolean;
  tokenRefreshInProgress: boolean;

  isUserSignupError: boolean;
  isUserSignupErrorDetail: string;
  responseCode?: string;
  isSignupFromDrawer: boolean;
  /** Where a sign-up returns to. */
  isSignUpModalRoute: string;
  isShowSignupToast: boolean;
  isPrefilledSignUpClickedFlag: boolean;
  isFromSigninModal: boolean;
  isSigninReset: boolean;

  userNotifications: UserNotifications;
  updateProfileNotificationSuccess: boolean;
  updatePreferencesSuccess: boolean;
  isFavoriteClicked: boolean;
  isAppUpdateNotShown: boolean;

  /** The store whose details open again after a sign-in. */
  fromStoreDetails: string;
  isStoreDetailsModal: boolean;

  /** What the earlier app left behind on this phone. */
  legacyData: {
    canFetch: boolean;
    canNavigate: boolean;
    ShortProfile?: { Email?: string; AppleUserId?: string } | null;
  };
}

export const initialState: UserState = {
  isLoading: false,
  error: '',
  savedAddress: [],
  address: null,
  modifyAddress: null,
  addressId: '',
  modifyVehicle: null,
  vechileId: '',
  preferences: [],
  setAllergensePreferences: null,
  orderhistorylist: [],
  selectedOrderHistory: null,
  locationConfirmation: { isLoading: false, error: '', location: [] },
  cardsList: [],
  profilePaymentList: [],
  giftCardsList: [],
  response: '',
  responseSetDefaultCard: null,
  isSignInLoading: false,
  signInError: '',
  isSignInClickedFlag: false,
  isFacebookAppleSignin: false,
  isBiometricsEnabled: false,
  isSignUpBiometricsEnabled: false,
  isShowBioMetricInitialPrompt: false,
  biometricType: null,
  isSessionExpired: false,
  tokenRefreshInProgress: false,
  isUserSignupError: false,
  isUserSignupErrorDetail: '',
  isSignupFromDrawer: false,
  isSignUpModalRoute: '',
  isShowSignupToast: false,
  isPrefilledSignUpClickedFlag: false,
  isFromSigninModal: false,
  isSigninReset: false,
  userNotifications: {
    first_name: '',
    last_name: '',
    marketing_email_subscription: false,
    marketing_pn_subscription: false,
    sms_subscription: false,
    communicable_email: '',
  },
  updateProfileNotificationSuccess: false,
  updatePreferencesSuccess: false,
  isFavoriteClicked: false,
  isAppUpdateNotShown: true,
  fromStoreDetails: '',
  isStoreDetailsModal: false,
  legacyData: { canFetch: true, canNavigate: false, ShortProfile: null },
};

const { set, setAll } = setters<UserState>();

const user = createSlice({
  name: 'user',
  initialState,
  reducers: {
    /** The earlier app's profile is offered once, whoever signs in. */
    resetUserInitialState: ({ legacyData }) => ({ ...initialState, legacyData }),
    setLegacyData: set('legacyData'),

    setSavedAddress: set('savedAddress'),
    resetSavedAddress: set('savedAddress'),
    setAddress: set('address'),
    setModifyAddress: (state, { payload }: PayloadAction<{ address: AddressRequest; id: string } | null>) => {
      state.modifyAddress = payload?.address ?? null;
      state.addressId = payload?.id ?? '';
    },
    setModifyVehicle: (state, { payload }: PayloadAction<Vehicle | null>) => {
      state.modifyVehicle = payload;
      state.vechileId = payload?.id ?? '';
    },
    setSavedAllergens: set('setAllergensePreferences'),

    resetUserCardsList: (state) => {
      state.cardsList = [];
      state.profilePaymentList = [];
    },
    removeResponseSetDefaultCard: set('responseSetDefaultCard'),
    /** Adds an entered gift card, or renews the one of the same number. */
    setGiftCardsList: ({ giftCardsList }, { payload }: PayloadAction<GiftCardEntry>) => {
      const known = giftCardsList.find(({ number }) => number === payload.number);
      if (known) Object.assign(known, payload);
      else giftCardsList.unshift(payload);
    },
    replaceGiftCardsList: set('giftCardsList'),
    resetGiftCardList: (state) => {
      state.giftCardsList = [];
    },
    removeGiftCardReducer: (state, { payload }: PayloadAction<string>) => {
      state.giftCardsList = state.giftCardsList.filter(({ number }) => number !== payload);
    },

    setSignInLoading: setAll('isSignInLoading', 'signInError', 'signInErrorCode'),
    setSignInFlagClicked: set('isSignInClickedFlag'),
    setIsFacebookAppleSignin: set('isFacebookAppleSignin'),
    setBiometricSelection: setAll('isBiometricsEnabled'),
    setBiometricSignUpSelection: (state, { payload }: PayloadAction<Pick<UserState, 'isBiometricsEnabled'>>) => {
      state.isSignUpBiometricsEnabled = payload.isBiometricsEnabled;
    },
    setBiometricInitialPrompt: setAll('isShowBioMetricInitialPrompt'),
    setBiometricType: set('biometricType'),
    setIsSessionExpired: set('isSessionExpired'),
    setTokenRefreshInProgress: set('tokenRefreshInProgress'),

    setUserSignupError: setAll('isUserSignupError', 'isUserSignupErrorDetail', 'responseCode'),
    setSignUpFromDrawer: set('isSignupFromDrawer'),
    setSignUpModalRoute: set('isSignUpModalRoute'),
    setSignUpToastFlag: setAll('isShowSignupToast'),
    setPrefilledSignUpFlagClicked: set('isPrefilledSignUpClickedFlag'),
    setSigninModalFlag: setAll('isFromSigninModal', 'isSigninReset'),

    setNotificationPreferences: (
      { userNotifications },
      { payload }: PayloadAction<Pick<SubscriptionsRequest, 'subscriptions'>>,
    ) => {
      userNotifications.marketing_email_subscription = payload.subscriptions.email;
      userNotifications.marketing_pn_subscription = payload.subscriptions.push;
    },
    setNotificationPreferencesSuccess: set('updatePreferencesSuccess'),
    resetUpdateProfileNotificationSuccess: (state) => {
      state.updateProfileNotificationSuccess = false;
    },
    setFavoriteClicked: setAll('isFavoriteClicked'),
    isAppUpdateNotShown: set('isAppUpdateNotShown'),

    setStoreDetailsID: set('fromStoreDetails'),
    setShowStoreDetailsModal: set('isStoreDetailsModal'),
  },
  extraReducers: (builder) => {
    // whoever has chosen a store no longer looks for the details of another
    builder.addCase(onStoreChange, (state) => {
      state.fromStoreDetails = '';
      state.isStoreDetailsModal = false;
    });
  },
});

export const {
  resetUserInitialState,
  setLegacyData,
  setSavedAddress,
  resetSavedAddress,
  setAddress,
  setModifyAddress,
  setModifyVehicle,
  setSavedAllergens,
  resetUserCardsList,
  removeResponseSetDefaultCard,
  setGiftCardsList,
  replaceGiftCardsList,
  resetGiftCardList,
  removeGiftCardReducer,
  setSignInLoading,
  setSignInFlagClicked,
  setIsFacebookAppleSignin,
  setBiometricSelection,
  setBiometricSignUpSelection,
  setBiometricInitialPrompt,
  setBiometricType,
  setIsSessionExpired,
  setTokenRefreshInProgress,
  setUserSignupError,
  setSignUpFromDrawer,
  setSignUpModalRoute,
  setSignUpToastFlag,
  setPrefilledSignUpFlagClicked,
  setSigninModalFlag,
  setNotificationPreferences,
  setNotificationPreferencesSuccess,
  resetUpdateProfileNotificationSuccess,
  setFavoriteClicked,
  isAppUpdateNotShown,
  setStoreDetailsID,
  setShowStoreDetailsModal,
} = user.actions;
export const userReducer = user.reducer;
