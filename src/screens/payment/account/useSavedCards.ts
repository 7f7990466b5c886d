import { fpConsumerWalletFlag } from '@/config/flags';
import { useAppSelector } from '@/hooks/store';
import { useFlag } from '@/hooks/useFlag';
import type { WalletCard } from '@/types/customer';
import { checkExpiration, distinctCards } from '@/utils/payment';
import { savesCards } from '../savesCards';

/** The cards of the account; nothing where the chosen restaurant's processor knows none. */
export const useSavedCards = () => {
  const isWalletOn = useFlag(fpConsumerWalletFlag);
  const isKnown = useAppSelector(({ cartReducer }) => savesCards(cartReducer, isWalletOn, true));
  const cards = useAppSelector(({ userReducer }) => userReducer.profilePaymentList);
  return isKnown ? distinctCards(cards) : undefined;
};

/** Those that can be the default: the processor has not forgotten them. */
export const payingCards = (cards: readonly WalletCard[]) =>
  cards.filter(({ token }) => !checkExpiration(token.expiration));
