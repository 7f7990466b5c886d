/*
 * Applies presses to a draft one after another, against a total of 10, and compares the shares
 * that come out. Each press takes the draft that the one before returned, so the order of presses
 * within a row is part of the case. The last test starts from a finished draft and lowers the
 * total instead.
 */
import type { GiftCardEntry } from '@/types/customer';
import type { BillingScheme } from '@/types/store';
import { type PaymentDraft, paymentsOf, removeUnneeded, selectPayment, toggleGiftCard } from './paymentDraft';

const TOTAL = 10;
const schemes: BillingScheme[] = [{ id: '3', type: 'ApplePay', name: 'Apple Pay' }];
/**
 * The balance ends the number, so gift(5) pressed twice is one card, while gift(7) is another.
 */
const gift = (balance: number): GiftCardEntry => ({
  number: `600010001000${balance}`,
  extra: { metadata: { lastfour: '1001', balance } },
});
const wallet = (draft: PaymentDraft) => selectPayment(draft, 'Apple Pay', TOTAL);
const card = (balance: number) => (draft: PaymentDraft) => toggleGiftCard(draft, gift(balance), TOTAL);

test.each([
  ['a wallet pays it all', [wallet], ['10']],
  ['or what a gift card leaves', [wallet, card(5)], ['5', '5 of 5']],
  ['and nothing once gift cards pay it all', [wallet, card(5), card(7)], ['5 of 5', '5 of 7']],
  ['a card chosen then takes their place', [card(5), card(7), wallet], ['10']],
  ['a gift card pressed twice pays nothing', [wallet, card(5), card(5)], ['10']],
  ['gift cards alone may fall short', [card(3)], ['3 of 3']],
])('%s', (_, presses, paid) => {
  const draft = presses.reduce<PaymentDraft>((before, press) => press(before), { choice: '', giftCards: [] });
  const shares = paymentsOf(draft, TOTAL, schemes, []).map((payment) =>
    'giftcardDetails' in payment
      ? `${payment.amount} of ${payment.giftcardDetails.extra.metadata.balance}`
      : `${payment.amount}`,
  );
  expect(shares).toEqual(paid);
});

test('after the total has fallen, only what still pays is selected', () => {
  // With 6 to pay, 2 pays 2 and 5 pays the other 4, which leaves nothing for 7 or the wallet.
  const draft = { choice: 'Apple Pay', giftCards: [gift(7), gift(2), gift(5)] };
  expect(removeUnneeded(draft, 6)).toEqual({ choice: '', giftCards: [gift(2), gift(5)] });
});
