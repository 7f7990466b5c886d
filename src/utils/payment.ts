import { cardNameLowerCase } from '@/config/featuresConstants';
import type { CardType, WalletCard } from '@/types/customer';
import type { OrderDetail } from '@/types/order';
import type { BillingScheme, StoreLocation } from '@/types/store';

type Payment = OrderDetail['payments'][number];

type CardName = (typeof cardNameLowerCase)[keyof typeof cardNameLowerCase];

export interface ShownPayment extends Payment {
  lastFour?: string;
  /** Selects the logo. */
  cardType?: CardName;
  /** Whether to show the last digits. */
  showEnding?: boolean;
}

const { GIFTCARD, APPLEPAY, GOOGLEPAY, VISA, MASTER, AMERICAN, DISCOVER, AMEX, DINERS, JCB } = cardNameLowerCase;

/** The payments of an order, parsed from descriptions such as "Visa ending in 1111". */
export const paymentList = (payments: readonly Payment[]): ShownPayment[] =>
  payments.map((payment) => {
    const words = payment.description.toLowerCase().split(' ');
    if (words.length <= 2) return payment;
    const kinds = [GIFTCARD, APPLEPAY, GOOGLEPAY, VISA, MASTER, AMERICAN, DISCOVER, AMEX, DINERS, JCB];
    const cardType = kinds.find((kind) => words.join(' ').includes(kind)) ?? VISA;
    return {
      ...payment,
      lastFour: words.at(-1),
      cardType,
      showEnding: cardType !== APPLEPAY && cardType !== GOOGLEPAY,
    };
  });

/** Whether the payment processor handles cards: the cart accepts wallets, and the processor knows the restaurant. */
export const hasFreedomPay = (
  schemes: readonly Pick<BillingScheme, 'type'>[],
  store: Pick<StoreLocation, 'sId' | 'terminalId'> | null | undefined,
) => schemes.some(({ type }) => type === 'ApplePay' || type === 'GooglePay') && !!store?.sId && !!store.terminalId;

/** Whether a card has expired. Accepts "MM/YY" and "MM/YYYY" with or without spaces. Invalid dates count as expired. */
export const checkExpiryStatus = (expiry: string, now = new Date()) => {
  const [, month = '', year = ''] = /^(0?[1-9]|1[0-2])\/(?:20)?(\d\d)$/.exec(expiry.replace(/\s/g, '')) ?? [];
  const months = (2000 + Number(year)) * 12 + Number(month) - 1;
  return !month || months < now.getFullYear() * 12 + now.getMonth();
};

/** `checkExpiryStatus` for a saved or entered card. */
export const isCardExpired = ({ metadata: { month, year } }: Pick<WalletCard, 'metadata'>, now?: Date) =>
  checkExpiryStatus(`${month}/${year}`, now);

/**
 * The copies of a card. A card is saved twice if the system or the member repeats a request that the service was still
 * working on.
 */
export const copiesOf = (card: WalletCard, cards: readonly WalletCard[]) =>
  cards.filter((other) => other.tokenId === card.tokenId || cardFingerprint(other) === cardFingerprint(card));

/** What tells a saved card from others: type, last digits and expiry date. Without digits, only its id does. */
export const cardFingerprint = ({ metadata: { last4, month, year }, token, tokenId }: WalletCard) =>
  last4 ? [token.type.toLowerCase().replace(' ', '-'), last4, month, year % 100].join() : tokenId;

/** Each card once: the default copy, otherwise the last one. */
export const distinctCards = (cards: readonly WalletCard[]) =>
  cards.filter((card) => {
    const copies = copiesOf(card, cards);
    return card === (copies.find((copy) => copy.default) ?? copies.at(-1));
  });

/** Whether a moment, in ISO 8601, has passed. */
export const checkExpiration = (moment: string, now = Date.now()) => Date.parse(moment) < now;

export interface CardNetwork {
  key: 'visa' | 'mastercard' | 'american-express' | 'discover' | 'diners-club' | 'jcb';
  name: CardType;
  /** The number of digits of the card number and of the security code. */
  size: 14 | 15 | 16;
  codeLength: 3 | 4;
}

/** The card types by their first digits. */
const cardNetworks: readonly (CardNetwork & { begins: RegExp })[] = [
  { key: 'visa', name: 'Visa', size: 16, codeLength: 3, begins: /^4/ },
  {
    key: 'mastercard',
    name: 'Mastercard',
    size: 16,
    codeLength: 3,
    begins: /^(5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720)/,
  },
  { key: 'american-express', name: 'American Express', size: 15, codeLength: 4, begins: /^3[47]/ },
  { key: 'discover', name: 'Discover', size: 16, codeLength: 3, begins: /^(6011|64[4-9]|65)/ },
  { key: 'diners-club', name: 'Diners Club', size: 14, codeLength: 3, begins: /^3([689]|0[0-5])/ },
  { key: 'jcb', name: 'JCB', size: 16, codeLength: 3, begins: /^35(2[89]|[3-8])/ },
];

export const findCardNetwork = (number: string): CardNetwork | undefined =>
  cardNetworks.find(({ begins }) => begins.test(number.replace(/\s/g, '')));

/** Whether this can be a card number: the right length for its type and a valid check digit. */
export const isCardNumber = (number: string) => {
  const digits = [...number.replace(/\s/g, '')].reverse().map(Number);
  const sum = digits.reduce((total, digit, index) => {
    const weighted = index % 2 ? digit * 2 : digit;
    return total + (weighted > 9 ? weighted - 9 : weighted);
  }, 0);
  const size = findCardNetwork(number)?.size;
  return (size ? digits.length === size : digits.length > 10) && sum > 0 && sum % 10 === 0;
};
