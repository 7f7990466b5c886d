import { giftCardPayment, isTotalCovered, paymentForChoice, splitPayments } from '@/store/checkout/payments';
import type { EnteredCard, GiftCardEntry, WalletCard } from '@/types/customer';
import type { SelectedPayment } from '@/types/payment';
import type { BillingScheme } from '@/types/store';
import { isSameGiftCard } from '@/utils/giftCards';

/** The selection on the payment page. The shares follow from the total. */
export interface PaymentDraft {
  /** The wallet's name or the card's id; empty if gift cards pay everything. */
  choice: string;
  giftCards: readonly GiftCardEntry[];
}

/** Whether the gift cards cover the total. */
export const isPaidByGiftCards = (giftCards: readonly GiftCardEntry[], total: number) =>
  isTotalCovered(total, splitPayments(total, giftCards.map(giftCardPayment)));

/** Selects a wallet or card. Gift cards that cover the total are deselected, because nothing would be left to pay. */
export const selectPayment = ({ giftCards }: PaymentDraft, choice: string, total: number): PaymentDraft => ({
  choice,
  giftCards: isPaidByGiftCards(giftCards, total) ? [] : giftCards,
});

export const isSelected = ({ giftCards }: PaymentDraft, card: GiftCardEntry) =>
  giftCards.some((one) => isSameGiftCard(one, card));

/** Selects or deselects a gift card. If gift cards now cover the total, the card is deselected. */
export const toggleGiftCard = (draft: PaymentDraft, card: GiftCardEntry, total: number): PaymentDraft => {
  const others = draft.giftCards.filter((one) => !isSameGiftCard(one, card));
  const giftCards = isSelected(draft, card) ? others : [...others, card];
  return { choice: isPaidByGiftCards(giftCards, total) ? '' : draft.choice, giftCards };
};

/** The selection without what has nothing left to pay, because the total or a balance has changed. */
export const removeUnneeded = ({ choice, giftCards }: PaymentDraft, total: number): PaymentDraft => ({
  choice: isPaidByGiftCards(giftCards, total) ? '' : choice,
  giftCards: splitPayments(total, giftCards.map(giftCardPayment)).flatMap((payment) =>
    'giftcardDetails' in payment && (payment.amount > 0 || total === 0) ? payment.giftcardDetails : [],
  ),
});

/** The selected payments with their shares. */
export const paymentsOf = (
  { choice, giftCards }: PaymentDraft,
  total: number,
  schemes: readonly BillingScheme[],
  cards: readonly (WalletCard | EnteredCard)[],
): SelectedPayment[] => {
  const chosen = choice ? paymentForChoice(choice, schemes, cards) : undefined;
  return splitPayments(total, [...(chosen ? [chosen] : []), ...giftCards.map(giftCardPayment)]);
};
