/*
 * Checks how a total is split over gift cards and a card, and how the chosen payments and the tip
 * are turned into accounts for the ordering platform. The amounts in the tables are dollars, while
 * the code under test calculates in cents.
 */
import type { SelectedPayment } from '@/types/payment';
import type { BillingScheme } from '@/types/store';
import { giftCardPayment, isTotalCovered, paymentForChoice, splitPayments } from './payments';
import { paymentsForOrderingPlatform } from './paymentsForOrderingPlatform';

const card: SelectedPayment = {
  paymentType: 'creditcard',
  amount: 0,
  cardDetail: {
    id: '1',
    nickname: '',
    default: false,
    type: 'credit',
    metadata: { name: '', month: 5, year: 2030, last4: '1111', cardNumber: '4111111111111111', cvv: '123' },
    token: { value: '', type: 'Visa', expiration: '' },
    billing: { zip: '' },
    createdAt: '',
    updatedAt: '',
  },
};
/**
 * The balance doubles as the card number, so gift cards with different balances also differ in
 * number.
 */
const gift = (balance: number) =>
  giftCardPayment({ number: `${balance}`, extra: { metadata: { lastfour: '1001', balance } } });

/** "creditcard 13", "storedvalue 7" */
const shares = (total: number, ...payments: SelectedPayment[]) =>
  splitPayments(total, payments).map(({ paymentType, amount }) => `${paymentType} ${amount}`);

// Each row has a title, the total, the payments, the expected shares and whether they cover the
// total. For 18.6 the gift card pays 525 of 1860 cents and the card the other 1335. The card is
// listed first although it pays last. Without payments even a total of 0 is not covered.
test.each([
  ['the smallest gift card goes first', 10, [gift(7), gift(5)], ['storedvalue 5', 'storedvalue 5'], true],
  ['the card pays the rest', 18.6, [gift(5.25), card], ['creditcard 13.35', 'storedvalue 5.25'], true],
  ['a card that is not needed is left out', 6, [card, gift(7)], ['storedvalue 6'], true],
  ['of a free order all stay', 0, [card, gift(7)], ['creditcard 0', 'storedvalue 0'], true],
  ['cents add up', 0.8, [gift(0.7), gift(0.1)], ['storedvalue 0.1', 'storedvalue 0.7'], true],
  ['a fraction of a cent is not due', 1.1 + 2.2, [gift(5)], ['storedvalue 3.3'], true],
  ['gift cards may not be enough', 25, [gift(7)], ['storedvalue 7'], false],
  ['nothing pays nothing', 0, [], [], false],
])('%s', (_, total, payments, expected, covered) => {
  expect(shares(total, ...payments)).toEqual(expected);
  expect(isTotalCovered(total, splitPayments(total, payments))).toBe(covered);
});

test('a wallet that was chosen at another restaurant pays with the scheme of this one', () => {
  const schemeWithId = (id: string): BillingScheme => ({ id, type: 'ApplePay', name: 'Apple Pay' });
  const wallet = paymentForChoice('Apple Pay', [schemeWithId('3')], []);
  const payer = { tip: 0, schemes: [schemeWithId('9')], isMember: false };
  const [account] = paymentsForOrderingPlatform(wallet ? [wallet] : [], payer);
  expect(account).toMatchObject({ billingschemeid: '9' });
});

// A tip of 3 goes whole to the first payment of at least 3. With 2.5 and 2 there is none, so the
// first takes 2.5 and the second the remaining 0.5.
test.each([
  [[20, 2], 3, [3, 0]],
  [[2, 20], 3, [0, 3]],
  [[2.5, 2], 3, [2.5, 0.5]],
  [[5], 0, [0]],
])('splits over payments of %j a tip of %d as %j', (amounts, tip, expected) => {
  const payments = amounts.map((amount) => ({ ...card, amount }));
  const accounts = paymentsForOrderingPlatform(payments, { tip, schemes: [], isMember: false });
  expect(accounts.map(({ tipportion }) => tipportion)).toEqual(expected);
});
