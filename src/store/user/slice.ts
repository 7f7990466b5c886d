import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressRequest, Allergen, GiftCardEntry, SavedAddress, Vehicle, WalletCard } from '@/types/customer';
import type { OrderHistoryEntry } from '@/types/order';
import { setters } from '../setters';

/** What the app knows of the member besides the session, and what the screens of the account tell one another. */
export interface UserState {
  /** The default address first. */
  savedAddress: SavedAddress[];
  /** An address on its way into the form, and the saved one that the form changes. */
  address: AddressRequest | null;
  modifyAddress: AddressRequest | null;
  addressId: string;
  modifyVehicle: Vehicle | null;
  /** All allergens, and which of them the member avoids. */
  preferences: Allergen[];

  orderhistorylist: OrderHistoryEntry[];

  /** The saved cards: those that can pay for this order, and those of the account. */
  cardsList: WalletCard[];
  profilePaymentList: WalletCard[];
  /** The saved gift cards, and those entered here. */
  giftCardsList: GiftCardEntry[];

  isBiometricsEnabled: boolean;
  isShowBioMetricInitialPrompt: boolean;
  isSessionExpired: boolean;
  tokenRefreshInProgress: boolean;

  isAppUpdateNotShown: boolean;

  /** Whether the app that this one replaces may still have left a member's address on the phone. */
  legacyData: { canFetch: boolean };
}

export const initialState: UserState = {
  savedAddress: [],
  address: null,
  modifyAddress: null,
  addressId: '',
  modifyVehicle: null,
  preferences: [],
  orderhistorylist: [],
  cardsList: [],
  profilePaymentList: [],
  giftCardsList: [],
  isBiometricsEnabled: false,
  isShowBioMetricInitialPrompt: false,
  isSessionExpired: false,
  tokenRefreshInProgress: false,
  isAppUpdateNotShown: true,
  legacyData: { canFetch: true },
};

const { set, setAll } = setters<UserState>();

const user = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setLegacyData: set('legacyData'),

    setAddress: set('address'),
    setModifyAddress: (state, { payload }: PayloadAction<{ address: AddressRequest; id: string } | null>) => {
      state.modifyAddress = payload?.address ?? null;
      state.addressId = payload?.id ?? '';
    },
    setModifyVehicle: set('modifyVehicle'),

    /** Puts an entered gift card before the others, in the place of the one of the same number. */
    setGiftCardsList: (state, { payload }: PayloadAction<GiftCardEntry>) => {
      const known = state.giftCardsList.find(({ number }) => number === payload.number);
      state.giftCardsList = [{ ...known, ...payload }, ...state.giftCardsList.filter((card) => card !== known)];
    },
    replaceGiftCardsList: set('giftCardsList'),

    setBiometricSelection: setAll('isBiometricsEnabled'),
    setBiometricInitialPrompt: setAll('isShowBioMetricInitialPrompt'),
    setIsSessionExpired: set('isSessionExpired'),
    setTokenRefreshInProgress: set('tokenRefreshInProgress'),

    isAppUpdateNotShown: set('isAppUpdateNotShown'),
  },
});

export const {
  setLegacyData,
  setAddress,
  setModifyAddress,
  setModifyVehicle,
  setGiftCardsList,
  replaceGiftCardsList,
  setBiometricSelection,
  setBiometricInitialPrompt,
  setIsSessionExpired,
  setTokenRefreshInProgress,
  isAppUpdateNotShown,
} = user.actions;
export const userReducer = user.reducer;
