/*
 * Holds the gift cards that can pay for a cart, and answers for their balances. Balances are kept
 * in dollars but compared and reduced in cents. Spending takes two steps: `prepareSpending`
 * refuses before any money moves, and the function it returns takes the amount later. Accounts
 * hold their own copy of a saved card's balance, so spending has to update those copies too.
 */
import type { GiftCardBalance } from '../../src/types/payment.ts';
import type { Account } from '../accounts/accounts.ts';
import { MAX_GIFT_CARDS } from '../accounts/wallet.ts';
import type { CartDatabase } from './cartDatabase.ts';
import { toCents } from './cents.ts';
import { PlatformError } from './platformError.ts';

export interface IssuedGiftCard {
  number: string;
  /** Empty if the card has none. */
  pin: string;
  /** In dollars. */
  balance: number;
}

const cards: IssuedGiftCard[] = [
  { number: '6000100010001001', pin: '0123', balance: 25 },
  { number: '6000100010001002', pin: '', balance: 10 },
  { number: '6000100010001003', pin: '', balance: 0 },
  { number: '6000100010001004', pin: '', balance: 0.99 },
  ...[1, 2, 3, 4, 5, 6].map((last) => ({ number: `600010001000200${last}`, pin: '', balance: 5 })),
];

/**
 * Copies each card, because spending writes to `balance`, and a shared object would carry that
 * change into the other lists made here.
 */
export const createGiftCards = () => cards.map((card) => ({ ...card }));

/**
 * Reads the example list, not a database. An unknown number gives false.
 */
export const needsPin = (number: string) => cards.some((card) => card.number === number && card.pin !== '');

const findGiftCard = ({ giftCards }: CartDatabase, number: string) => giftCards.find((card) => card.number === number);

export const balanceOf = (database: CartDatabase, number: string, pin: string): GiftCardBalance => {
  const refusal = (message: string) => ({ success: false, balance: 0, message });
  const card = findGiftCard(database, number);
  if (!card) return refusal('The gift card number you entered is either invalid or inactive.');
  if (card.pin && card.pin !== pin) return refusal('The card balance was not retrieved. Please check the PIN.');
  return { success: true, balance: card.balance, message: '' };
};

/** Checks a gift card's balance and returns a function that takes the money. */
export const prepareSpending = (database: CartDatabase, number: string, cents: number) => {
  const card = findGiftCard(database, number);
  if (!card || toCents(card.balance) < cents) throw new PlatformError(108);
  return () => {
    // With 25 dollars and 1333 cents, 2500 - 1333 leaves 1167, so 11.67. The balance is read again
    // here, and the maximum stops it at zero if it fell since the check.
    card.balance = Math.max(0, toCents(card.balance) - cents) / 100;
    const saved = database.accounts.flatMap(({ giftCards }) => giftCards).filter((entry) => entry.number === number);
    for (const entry of saved) entry.balance = card.balance;
  };
};

/** Saves a gift card for the member, if money is left on it. */
export const saveGiftCard = (database: CartDatabase, { giftCards }: Account, number: string) => {
  // An unknown number counts as a balance of 0, so it is not saved.
  const balance = findGiftCard(database, number)?.balance ?? 0;
  const isSaved = giftCards.some((card) => card.number === number);
  if (balance <= 0 || isSaved || giftCards.length >= MAX_GIFT_CARDS) return;
  database.lastNumber += 1;
  giftCards.push({ Id: FIRST_ID + database.lastNumber, lastFour: number.slice(-4), balance, number });
};

/** Higher than the ids of the example cards. */
const FIRST_ID = 100_000;
