/*
 * Runs the gift card form: it finds out whether the number needs a PIN, adds the card and places a
 * refusal where it belongs. Leaving the number field or pressing the add button asks for the PIN
 * rule, and both share one request per number. Rule and refusal are stored with the values they
 * were given for, so editing a field outdates them without any reset.
 */
import { useRef, useState } from 'react';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { useBusyButton } from '@/hooks/useBusyButton';
import { type FieldProblem, useForm } from '@/hooks/useForm';
import { useIsFocusedRef } from '@/hooks/useIsFocusedRef';
import { useUser } from '@/hooks/useUser';
import type { Refusal } from '@/store/operation';
import { giftCardRefusalCodes } from '@/store/user/giftCards';
import type { Outcome } from '@/types/outcome';
import { giftCardValidationSchema } from '@/utils/validators';

type Field = 'number' | 'pin';
type Fields = Record<Field, string>;

const { NUMBER, PIN } = giftCardRefusalCodes;

/**
 * Spaces and other separators are dropped, so "6000 1000" and "60001000" count as the same number.
 */
const digitsOf = ({ number }: Pick<Fields, 'number'>) => number.replace(/\D/g, '');

/** The form of a gift card. As soon as its number is complete, the platform is asked whether it needs a PIN. */
export const useGiftCardForm = (onAdded: () => void) => {
  const { validateGiftCardPinThunk: needsPin, addGiftCard } = useUser();
  const isHere = useIsFocusedRef();
  const [isBusy, run] = useBusyButton();
  const [pinRule, setPinRule] = useState<{ number: string; isPinNeeded: boolean }>();
  /** The refusal of exactly these values. */
  const [lastRefusal, setLastRefusal] = useState<Refusal & { card: Fields }>();
  const pinRequest = useRef<{ number: string; answer: Promise<Outcome<boolean>> }>(undefined);

  // Until an answer for this very number is in, the PIN counts as needed.
  const isPinUnneeded = ({ number }: Fields) => pinRule?.number === digitsOf({ number }) && !pinRule.isPinNeeded;
  const refusalOf = (card: Fields) =>
    lastRefusal?.card.number === card.number && lastRefusal.card.pin === card.pin ? lastRefusal : undefined;
  const errorOf = (field: Field, card: Fields): FieldProblem | undefined => {
    const refusal = refusalOf(card);
    // The platform's refusal goes before the local check, but only at the field its code names.
    if (refusal?.code === (field === 'number' ? NUMBER : PIN)) return { message: refusal.message };
    return giftCardValidationSchema(card, !isPinUnneeded(card))[field];
  };
  const { values, fieldProps, validate } = useForm<Field, Fields>(['number', 'pin'], { number: '', pin: '' }, errorOf);
  const refusal = refusalOf(values);

  const loadPinRule = async (): Promise<Outcome<boolean>> => {
    const number = digitsOf(values);
    // Pressing the add button while in the number field triggers both blur and add; the second
    // call awaits the first one's promise.
    if (pinRequest.current?.number !== number) pinRequest.current = { number, answer: needsPin(number) };
    const answer = await pinRequest.current.answer;
    // A failed answer is not kept, so the next attempt asks again.
    if (answer.ok) setPinRule({ number, isPinNeeded: answer.value });
    else pinRequest.current = undefined;
    return answer;
  };

  const showRefusal = (refusal: Refusal) => {
    // `values` are those of the render in which the attempt began, so text edited meanwhile does
    // not show this refusal.
    if (isHere.current) setLastRefusal({ ...refusal, card: values });
    else showToastOnCurrentScreen({ type: 'error', message: refusal.message, timeout: 6000 });
  };
  const add = async () => {
    const pinNeeded = await loadPinRule();
    if (!pinNeeded.ok) return showRefusal(pinNeeded);
    if (pinNeeded.value && !values.pin) return void validate();
    // A PIN typed before the rule was known is left out if the card needs none.
    const outcome = await addGiftCard(digitsOf(values), pinNeeded.value ? values.pin : '');
    if (outcome.ok) onAdded();
    else showRefusal(outcome);
  };

  return {
    isBusy,
    isPinUnneeded: isPinUnneeded(values),
    /** An error that belongs to neither field. */
    failure: refusal && refusal.code !== NUMBER && refusal.code !== PIN ? refusal.message : '',
    numberProps: {
      ...fieldProps('number'),
      onBlur: () => {
        fieldProps('number').onBlur();
        if (values.number) void loadPinRule();
      },
    },
    pinProps: fieldProps('pin'),
    add: () => {
      if (values.number) run(add);
      else validate();
    },
  };
};
