import { createRef, type RefObject, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import type { CardForm } from '@/types/customer';
import { type CardField, cardError, cardFields, emptyCard } from './cardForm';

/** The form of a card. What is wrong with a field shows once it was left, or once somebody wanted to go on. */
export const useCardForm = () => {
  const [card, setCard] = useState(emptyCard);
  const [left, setLeft] = useState<readonly CardField[]>([]);
  const [inputs] = useState(createInputs);
  // phones fill in several fields at once
  const change = (changes: Partial<CardForm>) => setCard((latest) => ({ ...latest, ...changes }));

  return {
    card,
    change,
    /** What a field needs to take part. The return key leads to the next one. */
    fieldProps: (field: CardField) => {
      const next = cardFields[cardFields.indexOf(field) + 1];
      return {
        value: card[field],
        onChangeText: (text: string) => change({ [field]: text }),
        onBlur: () => setLeft((fields) => [...fields, field]),
        error: left.includes(field) ? cardError(field, card) : undefined,
        inputRef: inputs[field],
        returnKeyType: next ? ('next' as const) : ('done' as const),
        submitBehavior: next ? ('submit' as const) : ('blurAndSubmit' as const),
        onSubmitEditing: () => next && inputs[next].current?.focus(),
      };
    },
    /** Whether all is well; if not, every field says what it lacks, and the first of them waits to be mended. */
    isReady: () => {
      setLeft(cardFields);
      const wrong = cardFields.find((field) => cardError(field, card));
      if (wrong) inputs[wrong].current?.focus();
      return !wrong;
    },
  };
};

const createInputs = (): Record<CardField, RefObject<TextInputInstance | null>> => ({
  cardName: createRef(),
  cardNumber: createRef(),
  expiryDate: createRef(),
  cvv: createRef(),
  zipCode: createRef(),
});
