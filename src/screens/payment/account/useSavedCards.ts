import { fpConsumerWalletFlag } from '@/config/flags';
import { useAppSelector } from '@/hooks/store';
import { useFlag } from '@/hooks/useFlag';
import type { WalletCard } from '@/types/customer';
import { checkExpiration, distinctCards } from '@/utils/payment';
import { canSaveCards } from '../canSaveCards';

/** The cards of the account; undefined if the payment processor does not know the selected restaurant. */
export const useSavedCards = () => {
  const isWalletOn = useFlag(fpConsumerWalletFlag);
  const canSave = useAppSelector(({ cartReducer }) => canSaveCards(cartReducer, isWalletOn, true));
  const cards = useAppSelector(({ userReducer }) => userReducer.profilePaymentList);
  return canSave ? distinctCards(cards) : undefined;
};

/** The cards that can be the default: those that the processor still has. */
export const cardsWithValidToken = (cards: readonly WalletCard[]) =>
  cards.filter(({ token }) => !checkExpiration(token.expiration));
