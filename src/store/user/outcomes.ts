import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { GiftCard, GiftCardEntry, PlatformCard, SavedAddress, WalletCard } from '@/types/customer';
import { formatAddressList } from '@/utils/address';
import { isSameGiftCard } from '@/utils/giftCards';
import { replaceOrAdd } from '@/utils/lists';
import { onLogin, onUpdateUserDetails } from '../cart/slice';
import { addAddress, editAddress, getSavedAddress, removeAddress } from './addresses';
import { getCards, getPlatformCards, removeCard, setDefaultCard } from './cards';
import { getGiftCards, removeGiftCard } from './giftCards';
import { getOrderHistory } from './orders';
import { getAllergens, saveAllergens } from './preferences';
import { initialState, type UserState, userReducer as user } from './slice';

/** A failed load keeps the previous list. */
export const userReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getSavedAddress.fulfilled, (state, { payload }) => {
      state.savedAddress = formatAddressList(payload);
    })
    .addCase(removeAddress.fulfilled, (state, { meta }) => {
      state.savedAddress = state.savedAddress.filter(({ id }) => id !== meta.arg);
    })
    .addCase(getCards.fulfilled, (state, { payload }) => {
      Object.assign(state, { cardsList: payload, profilePaymentList: payload });
    })
    .addCase(getPlatformCards.fulfilled, (state, { payload }) => {
      state.cardsList = payload.map(walletCard);
    })
    .addCase(setDefaultCard.fulfilled, (state, { meta }) => {
      changeCards(state, (cards) => cards.map((card) => ({ ...card, default: card.tokenId === meta.arg.tokenId })));
    })
    .addCase(removeCard.fulfilled, (state, { payload }) => {
      changeCards(state, (cards) => cards.filter(({ tokenId }) => !payload.includes(tokenId)));
    })
    .addCase(getGiftCards.fulfilled, (state, { payload }) => {
      const saved = payload.map(savedGiftCard);
      const entered = state.giftCardsList.filter(
        (card) => card.accountid === undefined && !saved.some((one) => isSameGiftCard(one, card)),
      );
      state.giftCardsList = [...saved, ...entered];
    })
    .addCase(removeGiftCard.fulfilled, (state, { meta }) => {
      state.giftCardsList = state.giftCardsList.filter((card) => !isSameGiftCard(card, meta.arg));
    })
    .addCase(getOrderHistory.fulfilled, (state, { payload }) => {
      state.orderhistorylist = payload;
    })
    .addCase(getAllergens.fulfilled, (state, { payload }) => {
      state.preferences = payload;
    })
    // do not keep the guest's choices for the member
    .addCase(onLogin, (state) => {
      state.preferences = [];
    })
    .addCase(onUpdateUserDetails, (state) => {
      state.isDeletionUnheard = false;
    })
    .addCase(saveAllergens.fulfilled, (state, { payload }) => {
      state.preferences = payload;
    })
    .addMatcher(isAnyOf(addAddress.fulfilled, editAddress.fulfilled), (state, { payload }) => {
      const others = payload.address.default ? state.savedAddress.map(ordinary) : state.savedAddress;
      state.savedAddress = formatAddressList(replaceOrAdd(others, payload));
    })
    .addDefaultCase(user),
);

/** Only one address can be the default. */
const ordinary = (saved: SavedAddress): SavedAddress => ({ ...saved, address: { ...saved.address, default: false } });

const changeCards = (state: UserState, change: (cards: WalletCard[]) => WalletCard[]) => {
  state.cardsList = change(state.cardsList);
  state.profilePaymentList = change(state.profilePaymentList);
};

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

const savedGiftCard = ({ Id, lastFour, balance }: GiftCard): GiftCardEntry => ({
  accountid: Id,
  pin: null,
  extra: { metadata: { lastfour: lastFour, balance } },
});
