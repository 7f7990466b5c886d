import { cardName } from '@/config/featuresConstants';
import type { SelectedPayment } from '@/types/payment';

interface PaymentView {
  id: string;
  /** The brand or the wallet, which also chooses the logo. */
  type: string;
  /** The last digits, by which a card is known. */
  last4?: string;
}

/** How a chosen payment is shown: a wallet by its name, any card by its last digits. */
export const paymentView = (payment: SelectedPayment): PaymentView => {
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
