/** What a card's number determines: its type, and whether it is declined. */
import type { CardType } from '../../src/types/customer.ts';

/** Undefined if the number is not valid. */
export const cardTypeOf = (number: string): CardType | undefined =>
  patterns.find(({ pattern }) => pattern.test(number))?.type;

const patterns: { type: CardType; pattern: RegExp }[] = [
  { type: 'Visa', pattern: /^4\d{15}$/ },
  { type: 'Mastercard', pattern: /^5[1-5]\d{14}$/ },
  { type: 'American Express', pattern: /^3[47]\d{13}$/ },
  { type: 'Discover', pattern: /^6\d{15}$/ },
  { type: 'Diners Club', pattern: /^3(0[0-5]|[689]\d)\d{11}$/ },
  { type: 'JCB', pattern: /^35(2[89]|[3-8]\d)\d{12}$/ },
];

/** Payments with this card fail. */
export const isDeclined = (number: string) => number === '4000000000000002';

export const isRejectedByProcessor = (number: string) => number === '4000000000000069';

/** The payment processor stores this card, but the user service rejects it. */
export const isRejectedByWallet = (number: string) => number === '4000000000000127';

/** The end of a card's last valid month. */
export const cardEnd = (month: number, year: number) => new Date(Date.UTC(year, month)).toISOString();
