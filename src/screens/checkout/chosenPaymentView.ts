import { cardName } from '@/config/featuresConstants';
import type { SelectedPayment } from '@/types/payment';

interface ChosenPaymentView {
  id: string;
  /** The card type or wallet, which also selects the logo. */
  type: string;
  /** The last digits of a card. */
  last4?: string;
}

/** How to show a chosen payment: a wallet with its name, a card with its last digits. */
export const chosenPaymentView = (payment: SelectedPayment): ChosenPaymentView => {
  if ('walletDetail' in payment) {
    const { wallet } = payment.walletDetail;
    return { id: wallet, type: wallet };
  }
  if ('giftcardDetails' in payment) {
    const { number, accountid, extra } = payment.giftcardDetails;
    return { id: number ?? `${accountid}`, type: cardName.GIFTCARD, last4: extra.metadata.lastfour };
  }
  const { id, token, metadata } = 'cardDetail' in payment ? payment.cardDetail : payment.cardTokenDetail;
  return { id, type: token.type, last4: metadata.last4 };
};
