/*
 * Holds the card that a guest enters, turned from the form's text into the shape of a stored card.
 * A new card replaces the previous one, and the reset returns to the empty list.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CardForm, EnteredCard } from '@/types/customer';
import { findCardNetwork } from '@/utils/payment';

export interface GuestCardState {
  /** At most one: the last card entered. */
  cardsList: EnteredCard[];
}

const initialState: GuestCardState = { cardsList: [] };

/** A card that a guest entered for one order. It is never written to the device. */
const guest = createSlice({
  name: 'guest',
  initialState,
  reducers: {
    setGuestCardsList: (state, { payload }: PayloadAction<CardForm>) => {
      state.cardsList = [enteredCard(payload)];
    },
    resetGuestCardsList: () => initialState,
  },
});

export const { setGuestCardsList, resetGuestCardsList } = guest.actions;
export const guestReducer = guest.reducer;

const enteredCard = (form: CardForm): EnteredCard => {
  const cardNumber = form.cardNumber.replace(/\s/g, '');
  // `4/27` gives month 4 and year 2027, and `04/2027` gives the same because of the remainder. The
  // expiration then starts with `2027-04-01`, as the month is padded to two digits. Missing parts
  // count as 0.
  const [month = 0, shortYear = 0] = form.expiryDate.split('/').map(Number);
  const year = 2000 + (shortYear % 100);
  return {
    id: '1',
    nickname: form.cardName.split(' ')[0] ?? '',
    default: form.isDefault,
    type: 'credit',
    metadata: { name: form.cardName, month, year, last4: cardNumber.slice(-4), cardNumber, cvv: form.cvv },
    token: {
      value: '',
      type: findCardNetwork(cardNumber)?.name ?? '',
      expiration: `${year}-${String(month).padStart(2, '0')}-01T00:00:00.000Z`,
    },
    billing: { zip: form.zipCode },
    createdAt: '',
    updatedAt: '',
  };
};
