/*
 * Binds the general form hook to the card's fields, with its values returned as `card`.
 */
import { useForm } from '@/hooks/useForm';
import { cardError, cardFields, emptyCard } from './cardForm';

export const useCardForm = () => {
  const { values: card, ...form } = useForm(cardFields, emptyCard, cardError);
  return { card, ...form };
};
