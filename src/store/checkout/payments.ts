import { cardName } from '@/config/featuresConstants';
import type { EnteredCard, GiftCardEntry, WalletCard } from '@/types/customer';
import type { SelectedPayment } from '@/types/payment';
import type { BillingScheme } from '@/types/store';
import { isSameGiftCard } from '@/utils/giftCards';
import { sumPrices, toCents, toDollars } from '@/utils/money';
import { hasFreedomPay } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';
import type { RootState } from '../state';

/*
 * An order is paid by one wallet or card, by gift cards, or by both. Their shares follow from the cart's total.
 */

/** Finds the payment for a choice: a wallet by its name, if the restaurant accepts it, or a card by its id. */
export const paymentForChoice = (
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

/**
 * The chosen payments with the gift cards' current balances. Leaves out what the cart's restaurant does not accept, and
 * payments that no longer exist: the member may have removed them on another phone.
 */
export const chosenPayments = ({
  cartReducer,
  checkoutReducer,
  userReducer,
}: Pick<RootState, 'cartReducer' | 'checkoutReducer' | 'userReducer'>): SelectedPayment[] =>
  checkoutReducer.selectedpaymentmethod.flatMap((payment) => {
    if (!isAccepted(payment, cartReducer)) return [];
    if ('cardTokenDetail' in payment) return isSaved(payment.cardTokenDetail, userReducer.cardsList) ? payment : [];
    if (!('giftcardDetails' in payment)) return payment;
    const card = userReducer.giftCardsList.find((one) => isSameGiftCard(one, payment.giftcardDetails));
    return card ? giftCardPayment(card) : [];
  });

/** Whether the cart's restaurant accepts the payment. Everything counts as accepted until its ways to pay are loaded. */
const isAccepted = (payment: SelectedPayment, cart: RootState['cartReducer']) => {
  const { billingschemes: schemes } = cart;
  if (schemes.length === 0) return true;
  if ('walletDetail' in payment) return schemes.some(({ name }) => name === payment.walletDetail.wallet);
  if ('giftcardDetails' in payment) return giftCardSchemeId(schemes) !== '';
  if (!('cardTokenDetail' in payment)) return true;
  // cards kept by the processor work only at restaurants with the processor, and other cards only elsewhere
  return Boolean(payment.cardTokenDetail.token.value) === hasFreedomPay(schemes, getSelectedStore(cart));
};

/** The list has either the processor's cards or the ordering platform's. It says nothing about a card of the other. */
const isSaved = (card: WalletCard, cards: readonly WalletCard[]) =>
  cards.some(({ tokenId, token }) => tokenId === card.tokenId || !token.value !== !card.token.value);

export const giftCardPayment = (giftcardDetails: GiftCardEntry): SelectedPayment => ({
  paymentType: giftcardDetails.number ? 'storedvalue' : 'billingaccount',
  amount: 0,
  giftcardDetails,
});

/**
 * Splits the total over the payments, in dollars. Gift cards pay first, the smallest balance before the others. The
 * wallet or card pays the rest and is left out if nothing is left to pay. If the order is free, all payments stay with
 * an amount of zero.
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

/** The payments that pay something; all of them if the order is free. */
export const paymentsWithAmount = (payments: readonly SelectedPayment[]) => {
  const paying = payments.filter(({ amount }) => amount > 0);
  return paying.length ? paying : payments;
};

/** Whether the payments cover the total. */
export const isTotalCovered = (total: number, payments: readonly SelectedPayment[]) =>
  payments.length > 0 && toCents(sumPrices(payments.map(({ amount }) => amount))) >= toCents(total);

/** The restaurant's scheme for gift cards, with which they are checked and pay; empty if it accepts none. */
export const giftCardSchemeId = (schemes: readonly BillingScheme[]) =>
  schemes.findLast(({ type }) => type === 'giftcard')?.id ?? '';

const balanceOf = ({ giftcardDetails }: { giftcardDetails: GiftCardEntry }) =>
  toCents(giftcardDetails.extra.metadata.balance);
