import { cardName } from '@/config/featuresConstants';
import type { EnteredCard, GiftCardEntry, WalletCard } from '@/types/customer';
import type { SelectedPayment } from '@/types/payment';
import type { BillingScheme } from '@/types/store';
import { isSameGiftCard } from '@/utils/giftCards';
import { sumPrices, toCents, toDollars } from '@/utils/money';
import type { RootState } from '../state';

/*
 * An order is paid by one wallet or card, by gift cards, or by both. How much each pays follows from the cart's total.
 */

/** What a choice stands for: a wallet that the restaurant takes, by its name, or a card, by its id. */
export const paymentFor = (
  choice: string,
  schemes: readonly BillingScheme[],
  cards: readonly (WalletCard | EnteredCard)[],
): SelectedPayment | undefined => {
  const amount = 0;
  if (choice === cardName.APPLEPAY || choice === cardName.GOOGLEPAY) {
    const scheme = schemes.find(({ name }) => name === choice);
    return (
      scheme && { paymentType: 'digitalwallet', amount, walletDetail: { wallet: choice, billingschemeid: scheme.id } }
    );
  }
  const card = cards.find(({ id }) => id === choice);
  if (!card) return undefined;
  return 'tokenId' in card
    ? { paymentType: 'creditcardtoken', amount, cardTokenDetail: card }
    : { paymentType: 'creditcard', amount, cardDetail: card };
};

/** What is to pay the order, each gift card with what is on it by now. One that has gone pays nothing. */
export const chosenPayments = ({
  checkoutReducer,
  userReducer,
}: Pick<RootState, 'checkoutReducer' | 'userReducer'>): SelectedPayment[] =>
  checkoutReducer.selectedpaymentmethod.flatMap((payment) => {
    if (!('giftcardDetails' in payment)) return payment;
    const card = userReducer.giftCardsList.find((one) => isSameGiftCard(one, payment.giftcardDetails));
    return card ? giftCardPayment(card) : [];
  });

export const giftCardPayment = (giftcardDetails: GiftCardEntry): SelectedPayment => ({
  paymentType: giftcardDetails.number ? 'storedvalue' : 'billingaccount',
  amount: 0,
  giftcardDetails,
});

/**
 * Gives each payment its share, in dollars. Gift cards go first, the smallest balance before the others, and the wallet or
 * card pays the rest; it is left out when there is none. Of a free order all stay, with nothing to pay.
 */
export const splitPayments = (total: number, payments: readonly SelectedPayment[]): SelectedPayment[] => {
  let rest = toCents(total);
  const pay = (most: number) => {
    const share = Math.min(rest, most);
    rest -= share;
    return toDollars(share);
  };
  const giftCards = payments
    .flatMap((payment) => ('giftcardDetails' in payment ? payment : []))
    .sort((one, other) => balanceOf(one) - balanceOf(other))
    .map((payment) => ({ ...payment, amount: pay(balanceOf(payment)) }));
  const others = payments
    .filter((payment) => !('giftcardDetails' in payment))
    .map((payment) => ({ ...payment, amount: pay(rest) }));
  return [...others.filter(({ amount }) => amount > 0 || toCents(total) === 0), ...giftCards];
};

/** The payments that pay something; of a free order all. */
export const payingOf = (payments: readonly SelectedPayment[]) => {
  const paying = payments.filter(({ amount }) => amount > 0);
  return paying.length ? paying : payments;
};

/** Whether the shares make up the total. */
export const isCovered = (total: number, payments: readonly SelectedPayment[]) =>
  payments.length > 0 && sumPrices(payments.map(({ amount }) => amount)) >= total;

const balanceOf = ({ giftcardDetails }: { giftcardDetails: GiftCardEntry }) =>
  toCents(giftcardDetails.extra.metadata.balance);
