import { useRef, useState } from 'react';
import { toastInFront } from '@/components/QELToastMessage';
import { useBusy } from '@/hooks/useBusy';
import { type FieldFault, useForm } from '@/hooks/useForm';
import { useIsHere } from '@/hooks/useIsHere';
import { useUser } from '@/hooks/useUser';
import type { Refusal } from '@/store/operation';
import { giftCardRefusals } from '@/store/user/giftCards';
import type { Outcome } from '@/types/outcome';
import { giftCardValidationSchema } from '@/utils/validators';

type Field = 'number' | 'pin';
type Fields = Record<Field, string>;

const { NUMBER, PIN } = giftCardRefusals;

const digitsOf = ({ number }: Pick<Fields, 'number'>) => number.replace(/\D/g, '');

/** The form of a gift card. As soon as its number is complete, the platform is asked whether it needs a PIN. */
export const useGiftCardForm = (onAdded: () => void) => {
  const { needsPin, addGiftCard } = useUser();
  const isHere = useIsHere();
  const [isBusy, run] = useBusy();
  const [rule, setRule] = useState<{ number: string; isPinNeeded: boolean }>();
  /** The refusal of exactly these values. */
  const [refused, setRefused] = useState<Refusal & { card: Fields }>();
  const asked = useRef<{ number: string; answer: Promise<Outcome<boolean>> }>(undefined);

  const isPinFree = ({ number }: Fields) => rule?.number === digitsOf({ number }) && !rule.isPinNeeded;
  const refusalOf = (card: Fields) =>
    refused?.card.number === card.number && refused.card.pin === card.pin ? refused : undefined;
  const errorOf = (field: Field, card: Fields): FieldFault | undefined => {
    const refusal = refusalOf(card);
    if (refusal?.code === (field === 'number' ? NUMBER : PIN)) return { said: refusal.message };
    return giftCardValidationSchema(card, !isPinFree(card))[field];
  };
  const { values, fieldProps, isReady } = useForm<Field, Fields>(['number', 'pin'], { number: '', pin: '' }, errorOf);
  const refusal = refusalOf(values);

  const askForRule = async (): Promise<Outcome<boolean>> => {
    const number = digitsOf(values);
    if (asked.current?.number !== number) asked.current = { number, answer: needsPin(number) };
    const answer = await asked.current.answer;
    if (answer.ok) setRule({ number, isPinNeeded: answer.value });
    else asked.current = undefined;
    return answer;
  };

  const refuse = (refusal: Refusal) => {
    if (isHere.current) setRefused({ ...refusal, card: values });
    else toastInFront({ type: 'error', message: refusal.message, timeout: 6000 });
  };
  const add = async () => {
    const isNeeded = await askForRule();
    if (!isNeeded.ok) return refuse(isNeeded);
    if (isNeeded.value && !values.pin) return void isReady();
    const added = await addGiftCard(digitsOf(values), isNeeded.value ? values.pin : '');
    if (added.ok) onAdded();
    else refuse(added);
  };

  return {
    isBusy,
    isPinFree: isPinFree(values),
    /** An error that belongs to neither field. */
    failure: refusal && refusal.code !== NUMBER && refusal.code !== PIN ? refusal.message : '',
    numberProps: {
      ...fieldProps('number'),
      onBlur: () => {
        fieldProps('number').onBlur();
        if (values.number) void askForRule();
      },
    },
    pinProps: fieldProps('pin'),
    add: () => {
      if (values.number) run(add);
      else isReady();
    },
  };
};
