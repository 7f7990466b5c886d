import type { Account } from '../accounts/accounts.ts';
import { cardTypeOf, isDeclined } from '../accounts/cardNumbers.ts';
import { isDeclinedToken } from '../accounts/processor.ts';
import { savePlatformCard } from '../accounts/wallet.ts';
import { type Body, listOf, recordOf, textOf } from '../body.ts';
import type { CartBook } from './cartBook.ts';
import { balanceOf, prepareSpending, saveGiftCard } from './giftCards.ts';
import { PlatformError } from './platformError.ts';

/** A payment that was checked but not yet made. */
export interface Payment {
  /** "Visa ending in 1111" */
  description: string;
  /** Takes the money, and saves the card if the guest wants that. */
  settle: () => void;
}

interface Payer {
  book: CartBook;
  member: Account | undefined;
  cents: number;
}

/** Checks one of the request's payments. Rejects it if it cannot be made. */
export const preparePayment = (payer: Payer, account: Body): Payment => {
  const prepare = Object.hasOwn(methods, textOf(account.billingmethod)) && methods[textOf(account.billingmethod)];
  if (!prepare) throw new PlatformError(107);
  return prepare(payer, account);
};

const nothing = () => {};

const paidBy = (name: string, digits: string, settle = nothing): Payment => ({
  description: `${name} ending in ${digits.slice(-4)}`,
  settle,
});

/** The checks for each `billingmethod`. */
const methods: Record<string, (payer: Payer, account: Body) => Payment> = {
  creditcard: ({ member }, account) => {
    const cardnumber = textOf(account.cardnumber);
    const type = cardTypeOf(cardnumber);
    if (!type || isDeclined(cardnumber)) throw new PlatformError(107);
    const card = { cardnumber, expirymonth: Number(account.expirymonth), expiryyear: Number(account.expiryyear) };
    return paidBy(type, cardnumber, () => {
      if (member && account.saveonfile === true) savePlatformCard(member, card);
    });
  },

  creditcardtoken: ({ book }, account) => {
    const token = textOf(account.token);
    if (!token || isDeclinedToken(book.accounts, token)) throw new PlatformError(107);
    return paidBy(textOf(account.cardtype) || 'Card', textOf(account.cardlastfour));
  },

  digitalwallet: (_payer, account) => {
    if (!textOf(account.token)) throw new PlatformError(107);
    return paidBy(textOf(account.billingschemeid) === '4' ? 'Google Pay' : 'Apple Pay', textOf(account.cardlastfour));
  },

  /** A card that the ordering platform has saved, or with a `billingschemeid` a saved gift card. */
  billingaccount: ({ book, member, cents }, account) => {
    const id = textOf(account.billingaccountid);
    if (textOf(account.billingschemeid)) {
      const gift = member?.giftCards.find(({ Id }) => String(Id) === id);
      return paidBy('Gift Card', gift?.lastFour ?? '', prepareSpending(book, gift?.number ?? '', cents));
    }
    const card = member?.platformCards.find((saved) => saved.billingAccountIdString === id || saved.ref === id);
    if (!card || card.declined) throw new PlatformError(107);
    return paidBy(card.cardType, card.last4);
  },

  /** A gift card that is not saved, with its number and PIN. */
  storedvalue: ({ book, member, cents }, account) => {
    const fields = listOf(account.billingfields).map(recordOf);
    const fieldOf = (field: string) => textOf(fields.find(({ name }) => name === field)?.value);
    const number = fieldOf('number');
    if (!balanceOf(book, number, fieldOf('pin')).success) throw new PlatformError(107);
    const spend = prepareSpending(book, number, cents);
    return paidBy('Gift Card', number, () => {
      spend();
      if (member && account.saveonfile === true) saveGiftCard(book, member, number);
    });
  },
};
