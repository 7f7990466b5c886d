import { giftCardPayment, isCovered, paymentFor, splitPayments } from '@/store/checkout/payments';
import type { EnteredCard, GiftCardEntry, WalletCard } from '@/types/customer';
import type { SelectedPayment } from '@/types/payment';
import type { BillingScheme } from '@/types/store';
import { isSameGiftCard } from '@/utils/giftCards';

/** What the guest has marked on the page; what each of it pays follows from the total. */
export interface PaymentDraft {
  /** The wallet's name or the card's id; empty when gift cards pay alone. */
  choice: string;
  giftCards: readonly GiftCardEntry[];
}

/** Whether gift cards need no help. */
export const coverAll = (giftCards: readonly GiftCardEntry[], total: number) =>
  isCovered(total, splitPayments(total, giftCards.map(giftCardPayment)));

/** A wallet or card takes the place of gift cards that would leave it nothing to pay. */
export const withChoice = ({ giftCards }: PaymentDraft, choice: string, total: number): PaymentDraft => ({
  choice,
  giftCards: coverAll(giftCards, total) ? [] : giftCards,
});

export const isMarked = ({ giftCards }: PaymentDraft, card: GiftCardEntry) =>
  giftCards.some((one) => isSameGiftCard(one, card));

/** Marks a gift card, or no longer. Once gift cards pay it all, no card is marked beside them. */
export const withGiftCard = (draft: PaymentDraft, card: GiftCardEntry, total: number): PaymentDraft => {
  const others = draft.giftCards.filter((one) => !isSameGiftCard(one, card));
  const giftCards = isMarked(draft, card) ? others : [...others, card];
  return { choice: coverAll(giftCards, total) ? '' : draft.choice, giftCards };
};

/** The payments that a draft stands for, each with its share. */
export const paymentsOf = (
  { choice, giftCards }: PaymentDraft,
  total: number,
  schemes: readonly BillingScheme[],
  cards: readonly (WalletCard | EnteredCard)[],
): SelectedPayment[] => {
  const chosen = choice ? paymentFor(choice, schemes, cards) : undefined;
  return splitPayments(total, [...(chosen ? [chosen] : []), ...giftCards.map(giftCardPayment)]);
};
