/** The cards that the payment processor stores. */
import type { ProcessorCardToken } from '../../src/types/cardProcessor.ts';
import { type Body, recordOf, textOf } from '../body.ts';
import type { Account } from './accounts.ts';
import { cardEnd, cardTypeOf, isDeclined, isRejectedByProcessor, isRejectedByWallet } from './cardNumbers.ts';
import { newId } from './savedLists.ts';

/** A stored card, without its number. */
export interface ProcessorCard {
  token: string;
  /**
   * Decided when the card is stored and read later by `isDeclinedToken`, which answers false for
   * an unknown token.
   */
  declined: boolean;
  /** The user service rejects this card. */
  unsavable: boolean;
}

/** Stores a member's card. Returns an error message if it is rejected. */
export const storeCard = (account: Account, request: Body, now: number): ProcessorCardToken | string => {
  // Needed for the checks and for the mask: of 16 digits, the answer shows twelve stars and the
  // last four.
  const number = textOf(request.cardNumber);
  const cardType = cardTypeOf(number);
  const [expiryMonth, expiryYear] = [Number(request.expiryMonth), Number(request.expiryYear)];
  if (!cardType) return 'The card number is not valid.';
  // Written as a negation so that a missing or unreadable month or year, which becomes NaN, is
  // rejected too. The year needs four digits: 30 fails, 2030 passes.
  if (!(expiryMonth >= 1 && expiryMonth <= 12 && expiryYear >= 2000 && expiryYear < 2100)) {
    return 'The expiry date is not valid.';
  }
  const tokenExpirationDate = cardEnd(expiryMonth, expiryYear);
  // A card whose end is exactly now counts as expired.
  if (Date.parse(tokenExpirationDate) <= now) return 'The card has expired.';
  if (isRejectedByProcessor(number)) return 'The card could not be stored.';

  // Comes after all checks, so a rejected card leaves nothing in the account.
  const token = `card-${newId()}`;
  // Both flags are worked out now, because the full number isn't kept and can't be checked later.
  account.processorCards.push({ token, declined: isDeclined(number), unsavable: isRejectedByWallet(number) });
  return {
    token,
    nickname: textOf(request.nickname),
    merchantReferenceCode: textOf(request.merchantReferenceCode),
    isPreferred: request.isPreferred === true,
    nameOnCard: textOf(request.nameOnCard),
    expiryMonth,
    expiryYear,
    maskedCardNumber: number.slice(-4).padStart(number.length, '*'),
    cardType,
    tokenExpirationDate,
    billingAddress: { postalCode: textOf(recordOf(request.billingAddress).PostalCode) },
  };
};

/** Whether payments with this stored card fail. */
export const isDeclinedToken = (accounts: Account[], token: string) =>
  accounts.some(({ processorCards }) => processorCards.some((card) => card.token === token && card.declined));
