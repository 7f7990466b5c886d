/*
 * Turns the results of the account operations into the user state. Loads replace a list with their
 * payload, while changes edit the lists already held, using either the payload or the argument in
 * `meta.arg`. An action that a case or matcher here takes does not reach the slice's own reducer,
 * which is only the default case. So adding a case for one of the slice's actions would switch off
 * its handling there.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { GiftCard, GiftCardEntry, PlatformCard, SavedAddress, WalletCard } from '@/types/customer';
import { formatAddressList } from '@/utils/address';
import { isSameGiftCard } from '@/utils/giftCards';
import { replaceOrAdd } from '@/utils/lists';
import { onLogin, onLoginSessionUpdate, onUpdateUserDetails } from '../cart/slice';
import { addNewAddressThunk, editAddressThunk, getSavedAddress, removeAddressThunk } from './addresses';
import { editWalletDefaulterUserThunk, getCardsThunk, getOloSavedCardsThunk, removeCardThunk } from './cards';
import { getGiftCardsThunk, removeGiftCardThunk } from './giftCards';
import { getOrderHistoryListThunk } from './orders';
import { getAllPrefernces, setAllergenceThunk } from './preferences';
import { initialState, type UserState, userReducer as user } from './slice';

/** A failed load keeps the previous list. */
export const userReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getSavedAddress.fulfilled, (state, { payload }) => {
      state.savedAddress = formatAddressList(payload);
    })
    .addCase(removeAddressThunk.fulfilled, (state, { meta }) => {
      state.savedAddress = state.savedAddress.filter(({ id }) => id !== meta.arg);
    })
    .addCase(getCardsThunk.fulfilled, (state, { payload }) => {
      Object.assign(state, { cardsList: payload, profilePaymentList: payload });
    })
    .addCase(getOloSavedCardsThunk.fulfilled, (state, { payload }) => {
      // The profile's payment list is left as it was, unlike after getCardsThunk.
      state.cardsList = payload.map(walletCard);
    })
    .addCase(editWalletDefaulterUserThunk.fulfilled, (state, { meta }) => {
      // Sets the mark on each card, so the former default loses it: choosing b from a and b gives
      // a false and b true.
      changeCards(state, (cards) => cards.map((card) => ({ ...card, default: card.tokenId === meta.arg.tokenId })));
    })
    .addCase(removeCardThunk.fulfilled, (state, { payload }) => {
      changeCards(state, (cards) => cards.filter(({ tokenId }) => !payload.includes(tokenId)));
    })
    .addCase(getGiftCardsThunk.fulfilled, (state, { payload }) => {
      const saved = payload.map(savedGiftCard);
      // Cards entered on this phone are not in the loaded list and would be lost. One that the
      // account now has is dropped: saved A and B with entered B and C give A, B, C.
      const entered = state.giftCardsList.filter(
        (card) => card.accountid === undefined && !saved.some((one) => isSameGiftCard(one, card)),
      );
      state.giftCardsList = [...saved, ...entered];
    })
    .addCase(removeGiftCardThunk.fulfilled, (state, { meta }) => {
      // Compares the cards themselves, since an entered card has no account id.
      state.giftCardsList = state.giftCardsList.filter((card) => !isSameGiftCard(card, meta.arg));
    })
    .addCase(getOrderHistoryListThunk.fulfilled, (state, { payload }) => {
      state.orderhistorylist = payload;
    })
    .addCase(getAllPrefernces.fulfilled, (state, { payload }) => {
      state.preferences = payload;
    })
    // do not keep the guest's choices for the member
    .addCase(onLogin, (state) => {
      state.preferences = [];
    })
    .addCase(setAllergenceThunk.fulfilled, (state, { payload }) => {
      state.preferences = payload;
    })
    // only an account that is still there has a profile, and gets new tokens
    .addMatcher(isAnyOf(onUpdateUserDetails, onLoginSessionUpdate), (state) => {
      state.isDeletionAnswerLost = false;
    })
    .addMatcher(isAnyOf(addNewAddressThunk.fulfilled, editAddressThunk.fulfilled), (state, { payload }) => {
      // The old marks go before the new entry is put in, or it would lose its own.
      const others = payload.address.default ? state.savedAddress.map(withoutDefault) : state.savedAddress;
      state.savedAddress = formatAddressList(replaceOrAdd(others, payload));
    })
    .addDefaultCase(user),
);

/** Only one address can be the default. */
const withoutDefault = (saved: SavedAddress): SavedAddress => ({
  ...saved,
  address: { ...saved.address, default: false },
});

/**
 * Both lists can hold the same card, so a change to only one would leave them contradicting each
 * other.
 */
const changeCards = (state: UserState, change: (cards: WalletCard[]) => WalletCard[]) => {
  state.cardsList = change(state.cardsList);
  state.profilePaymentList = change(state.profilePaymentList);
};

/**
 * The empty strings fill fields that are not taken from the platform's card. `tokenId` must be
 * set, because removal and the choice of a default find cards by it.
 */
const walletCard = ({ billingAccountIdString, ref, month, year, last4, cardType }: PlatformCard): WalletCard => ({
  id: ref,
  tokenId: billingAccountIdString,
  ref,
  nickname: '',
  default: false,
  type: 'credit',
  metadata: { name: '', month, year, last4 },
  token: { value: '', type: cardType, expiration: '' },
  billing: { zip: '' },
  createdAt: '',
  updatedAt: '',
});

/**
 * Has an account id but no number, so the list merge treats it as saved and
 * refreshGiftCardBalances does not ask for its balance singly.
 */
const savedGiftCard = ({ Id, lastFour, balance }: GiftCard): GiftCardEntry => ({
  accountid: Id,
  pin: null,
  extra: { metadata: { lastfour: lastFour, balance } },
});
