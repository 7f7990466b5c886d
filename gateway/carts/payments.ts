import type { Account } from '../accounts/accounts.ts';
import { cardTypeOf, isDeclined } from '../accounts/cardNumbers.ts';
import { isDeclinedToken } from '../accounts/processorCards.ts';
import { savePlatformCard } from '../accounts/wallet.ts';
import { type Body, listOf, recordOf, textOf } from '../body.ts';
import type { CartDatabase } from './cartDatabase.ts';
import { balanceOf, prepareSpending, saveGiftCard } from './giftCards.ts';
import { PlatformError } from './platformError.ts';

/** A payment that was checked but not yet made. */
export interface Payment {
  /** "Visa ending in 1111" */
  description: string;
  /** Takes the money, and saves the card if the guest wants that. */
  settle: () => void;
}

interface PaymentContext {
  database: CartDatabase;
  member: Account | undefined;
  cents: number;
}

/** Checks one of the request's payments. Rejects it if it cannot be made. */
export const preparePayment = (context: PaymentContext, account: Body): Payment => {
  const prepare = Object.hasOwn(methods, textOf(account.billingmethod)) && methods[textOf(account.billingmethod)];
  if (!prepare) throw new PlatformError(107);
  return prepare(context, account);
};

const doNothing = () => {};

const paymentWith = (name: string, digits: string, settle = doNothing): Payment => ({
  description: `${name} ending in ${digits.slice(-4)}`,
  settle,
});

/** The checks for each `billingmethod`. */
const methods: Record<string, (context: PaymentContext, account: Body) => Payment> = {
  creditcard: ({ member }, account) => {
    const cardnumber = textOf(account.cardnumber);
    const type = cardTypeOf(cardnumber);
    if (!type || isDeclined(cardnumber)) throw new PlatformError(107);
    const card = { cardnumber, expirymonth: Number(account.expirymonth), expiryyear: Number(account.expiryyear) };
    return paymentWith(type, cardnumber, () => {
      if (member && account.saveonfile === true) savePlatformCard(member, card);
    });
  },

  creditcardtoken: ({ database }, account) => {
    const token = textOf(account.token);
    if (!token || isDeclinedToken(database.accounts, token)) throw new PlatformError(107);
    return paymentWith(textOf(account.cardtype) || 'Card', textOf(account.cardlastfour));
  },

  digitalwallet: (_context, account) => {
    if (!textOf(account.token)) throw new PlatformError(107);
    return paymentWith(
      textOf(account.billingschemeid) === '4' ? 'Google Pay' : 'Apple Pay',
      textOf(account.cardlastfour),
    );
  },

  /** A card that the ordering platform has saved, or with a `billingschemeid` a saved gift card. */
  billingaccount: ({ database, member, cents }, account) => {
    const id = textOf(account.billingaccountid);
    if (textOf(account.billingschemeid)) {
      const gift = member?.giftCards.find(({ Id }) => String(Id) === id);
      return paymentWith('Gift Card', gift?.lastFour ?? '', prepareSpending(database, gift?.number ?? '', cents));
    }
    const card = member?.platformCards.find((saved) => saved.billingAccountIdString === id || saved.ref === id);
    if (!card || card.declined) throw new PlatformError(107);
    return paymentWith(card.cardType, card.last4);
  },

  /** A gift card that is not saved, with its number and PIN. */
  storedvalue: ({ database, member, cents }, account) => {
    const fields = listOf(account.billingfields).map(recordOf);
    const fieldOf = (field: string) => textOf(fields.find(({ name }) => name === field)?.value);
    const number = fieldOf('number');
    if (!balanceOf(database, number, fieldOf('pin')).success) throw new PlatformError(107);
    const spend = prepareSpending(database, number, cents);
    return paymentWith('Gift Card', number, () => {
      spend();
      if (member && account.saveonfile === true) saveGiftCard(database, member, number);
    });
  },
};
