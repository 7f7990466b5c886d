import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Allergen, GiftCardEntry, SavedAddress, WalletCard } from '@/types/customer';
import type { OrderHistoryEntry } from '@/types/order';
import { replaceOrAdd } from '@/utils/lists';
import { createFieldSetters } from '../createFieldSetters';

/** What the app knows about the member besides the session. */
export interface UserState {
  /** The default address first. */
  savedAddress: SavedAddress[];
  /** All allergens, and which of them the member avoids. */
  preferences: Allergen[];

  orderhistorylist: OrderHistoryEntry[];

  /** The saved cards: those that can pay for this order, and those of the account. */
  cardsList: WalletCard[];
  profilePaymentList: WalletCard[];
  /** Saved gift cards, and those entered on this phone. */
  giftCardsList: GiftCardEntry[];

  isBiometricsEnabled: boolean;
  /** Whose account it opens, as `hashEmail` writes it; empty if it is off. */
  biometricsOwner: string;
  /** The sign-in page starts sign-in by face or fingerprint by itself. */
  isShowBioMetricInitialPrompt: boolean;
  /** The session has just expired: open sheets close. */
  isSessionExpired: boolean;
  /** The last sign-in or sign-up had no answer. It may have moved the guest's cart into the account. */
  isSignInAnswerLost: boolean;
  /** The account may be gone: its deletion had no answer, and neither a profile nor new tokens have come since. */
  isDeletionAnswerLost: boolean;
  /** The member's address while the service has not confirmed that this phone gets their push messages. */
  emailToRegisterForPush: string;

  /** The update notice is still due. */
  isAppUpdateNotShown: boolean;

  /** Whether an older version of the app may have left a member's address on the phone. */
  legacyData: { canFetch: boolean };
}

export const initialState: UserState = {
  savedAddress: [],
  preferences: [],
  orderhistorylist: [],
  cardsList: [],
  profilePaymentList: [],
  giftCardsList: [],
  isBiometricsEnabled: false,
  biometricsOwner: '',
  isShowBioMetricInitialPrompt: false,
  isSessionExpired: false,
  isSignInAnswerLost: false,
  isDeletionAnswerLost: false,
  emailToRegisterForPush: '',
  isAppUpdateNotShown: true,
  legacyData: { canFetch: true },
};

const { set, setAll } = createFieldSetters<UserState>();

const user = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setLegacyData: set('legacyData'),

    /** Adds a card that was just saved. Only one card can be the default. */
    storeSavedCard: (state, { payload }: PayloadAction<WalletCard>) => {
      const add = (cards: WalletCard[]) =>
        replaceOrAdd(payload.default ? cards.map((card) => ({ ...card, default: false })) : cards, payload);
      state.cardsList = add(state.cardsList);
      state.profilePaymentList = add(state.profilePaymentList);
    },

    /** Adds an entered gift card at the front, or replaces the one with the same number. */
    setGiftCardsList: (state, { payload }: PayloadAction<GiftCardEntry>) => {
      const known = state.giftCardsList.find(({ number }) => number === payload.number);
      state.giftCardsList = [{ ...known, ...payload }, ...state.giftCardsList.filter((card) => card !== known)];
    },
    /** Updates an entered gift card, or removes it if it is empty. */
    setGiftCardBalance: (state, { payload }: PayloadAction<{ number: string; balance: number }>) => {
      const card = state.giftCardsList.find(({ number }) => number === payload.number);
      if (card) card.extra.metadata.balance = payload.balance;
      state.giftCardsList = state.giftCardsList.filter((one) => one !== card || payload.balance > 0);
    },
    replaceGiftCardsList: set('giftCardsList'),

    setBiometricSelection: setAll('isBiometricsEnabled', 'biometricsOwner'),
    setBiometricInitialPrompt: setAll('isShowBioMetricInitialPrompt'),
    setIsSessionExpired: set('isSessionExpired'),
    setSignInAnswerLost: set('isSignInAnswerLost'),
    setDeletionAnswerLost: set('isDeletionAnswerLost'),
    setEmailToRegisterForPush: set('emailToRegisterForPush'),

    /** Sets whether the update notice is still due. */
    isAppUpdateNotShown: set('isAppUpdateNotShown'),
  },
});

export const {
  setLegacyData,
  storeSavedCard,
  setGiftCardBalance,
  setGiftCardsList,
  replaceGiftCardsList,
  setBiometricSelection,
  setBiometricInitialPrompt,
  setIsSessionExpired,
  setSignInAnswerLost,
  setDeletionAnswerLost,
  setEmailToRegisterForPush,
  isAppUpdateNotShown,
} = user.actions;
export const userReducer = user.reducer;
