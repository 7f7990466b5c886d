/** How a card behaves by its number. */
import type { CardType } from '../../src/types/customer.ts';

/** Undefined when no card has this number. */
export const cardTypeOf = (number: string): CardType | undefined => forms.find(({ form }) => form.test(number))?.type;

const forms: { type: CardType; form: RegExp }[] = [
  { type: 'Visa', form: /^4\d{15}$/ },
  { type: 'Mastercard', form: /^5[1-5]\d{14}$/ },
  { type: 'American Express', form: /^3[47]\d{13}$/ },
  { type: 'Discover', form: /^6\d{15}$/ },
  { type: 'Diners Club', form: /^3(0[0-5]|[689]\d)\d{11}$/ },
  { type: 'JCB', form: /^35(2[89]|[3-8]\d)\d{12}$/ },
];

/** An order paid with it is refused. */
export const isDeclined = (number: string) => number === '4000000000000002';

/** The payment processor does not store it. */
export const isRefusedByProcessor = (number: string) => number === '4000000000000069';

/** The payment processor stores it, but the user service does not. */
export const isRefusedByWallet = (number: string) => number === '4000000000000127';

/** The moment after a card's last month. */
export const cardEnd = (month: number, year: number) => new Date(Date.UTC(year, month)).toISOString();
