import { fpConsumerWalletFlag } from '@/config/flags';
import { useAppSelector } from '@/hooks/store';
import { useFlag } from '@/hooks/useFlag';
import type { WalletCard } from '@/types/customer';
import { checkExpiration, distinctCards } from '@/utils/payment';
import { savesCards } from '../savesCards';

/** The cards of the account; undefined if the payment processor does not know the selected restaurant. */
export const useSavedCards = () => {
  const isWalletOn = useFlag(fpConsumerWalletFlag);
  const isKnown = useAppSelector(({ cartReducer }) => savesCards(cartReducer, isWalletOn, true));
  const cards = useAppSelector(({ userReducer }) => userReducer.profilePaymentList);
  return isKnown ? distinctCards(cards) : undefined;
};

/** The cards that can be the default: those that the processor still has. */
export const payingCards = (cards: readonly WalletCard[]) =>
  cards.filter(({ token }) => !checkExpiration(token.expiration));
