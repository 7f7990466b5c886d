/*
 * Holds the rules of the card form: its fields, its empty state and the check of a single field.
 * `cardError` finds the field's pair in `messages` and returns the first key for blank text, or
 * else whatever the validator says; undefined means no error.
 */
import type { TextKey } from '@/i18n/translate';
import type { CardForm } from '@/types/customer';
import { checkExpiryStatus, findCardNetwork, isCardNumber } from '@/utils/payment';

export type CardField = Exclude<keyof CardForm, 'isDefault'>;

/** In screen order. */
export const cardFields = ['cardName', 'cardNumber', 'expiryDate', 'cvv', 'zipCode'] as const;

export const emptyCard: CardForm = {
  cardName: '',
  cardNumber: '',
  expiryDate: '',
  cvv: '',
  zipCode: '',
  isDefault: false,
};

/** The error of a field, if any. */
export const cardError = (field: CardField, card: CardForm): TextKey | undefined => {
  // Spaces alone count as missing. The validator gets the trimmed text, but the other fields in
  // `card` are as typed.
  const text = card[field].trim();
  const [missing, invalid] = messages[field];
  return text ? invalid(text, card) : missing;
};

type Validator = (text: string, card: CardForm) => TextKey | undefined;

const messages: Record<CardField, readonly [missing: TextKey, invalid: Validator]> = {
  cardName: ['addCard.cardNameError', () => undefined],
  cardNumber: [
    'addCard.cardNumberError',
    (number) => {
      if (!isCardNumber(number)) return 'addCard.cardNumberErrorInvalid';
      // a valid card of a type that the restaurants do not accept
      return findCardNetwork(number) ? undefined : 'addCard.cardError';
    },
  ],
  expiryDate: [
    'addCard.expiryDateError',
    (date) => (checkExpiryStatus(date) ? 'addCard.expiryDateInvalid' : undefined),
  ],
  cvv: [
    'addCard.cvvError',
    (code, { cardNumber }) => {
      const codeLength = findCardNetwork(cardNumber)?.codeLength;
      // A known network demands its exact length. For an unknown one three characters are enough,
      // so "12" fails and "123" passes.
      return (codeLength ? code.length === codeLength : code.length > 2) ? undefined : 'addCard.cvvErrorInvalid';
    },
  ],
  zipCode: ['addCard.zipCodeError', (code) => (code.length === 5 ? undefined : 'addCard.zipCodeInvalid')],
};
