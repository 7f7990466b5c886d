/*
 * Checks how payments and cards are recognised: payments by the words of their descriptions, card
 * types by leading digits, and copies of a saved card by what they have in common. Expiry dates
 * are compared with a fixed day, so the results stay the same over time.
 */
import type { WalletCard } from '@/types/customer';
import { checkExpiryStatus, distinctCards, findCardNetwork, hasFreedomPay, isCardNumber, paymentList } from './payment';

test('parses payments from their descriptions', () => {
  const shown = [
    'Gift Card ending in 1001',
    'Apple Pay ending in 1111',
    'Diners Club ending in 5904',
    'House account of 12',
    'Cash',
  ].map((description) => paymentList([{ description, amount: 5 }]));
  // A text of more than two words gets its last word as the ending and, if it names no known kind,
  // the type "visa", as the house account shows. "Cash" is too short to parse and comes back
  // unchanged.
  expect(shown.flat()).toEqual([
    { description: 'Gift Card ending in 1001', amount: 5, lastFour: '1001', cardType: 'gift', showEnding: true },
    { description: 'Apple Pay ending in 1111', amount: 5, lastFour: '1111', cardType: 'apple', showEnding: false },
    { description: 'Diners Club ending in 5904', amount: 5, lastFour: '5904', cardType: 'diners', showEnding: true },
    { description: 'House account of 12', amount: 5, lastFour: '12', cardType: 'visa', showEnding: true },
    { description: 'Cash', amount: 5 },
  ]);
});

test.each([
  ['06/25', false],
  ['5/25', true],
  ['05 / 2025', true],
  ['12 / 24', true],
  ['01/2026', false],
  ['13/30', true],
  ['', true],
])('whether a card valid until %s has expired in June 2025: %s', (expiry, expired) => {
  // Month 5 is June, as months count from 0. A card lasts through its whole month, so 06/25 still
  // holds on June 30.
  expect(checkExpiryStatus(expiry, new Date(2025, 5, 30))).toBe(expired);
});

test.each([
  ['4111 1111 1111 1111', 'visa', true],
  ['2221 0000 0000 0009', 'mastercard', true],
  ['3782 822463 10005', 'american-express', true],
  ['6011111111111117', 'discover', true],
  ['3056 9309 0259 04', 'diners-club', true],
  ['36 0000 0000 0008', 'diners-club', true],
  ['3566 0020 2036 0505', 'jcb', true],
  ['4111111111111112', 'visa', false],
  ['4111 1111 1111 116', 'visa', false],
  ['0000000000000000', undefined, false],
  ['42', 'visa', false],
])('the number %s is of the type %s and can be a card: %s', (number, kind, valid) => {
  expect(findCardNetwork(number)?.key).toBe(kind);
  // The type needs only the first digits, so "42" is already Visa. The 15-digit Visa number has a
  // valid check digit and fails on length alone; the zeros fail because their sum must be above 0.
  expect(isCardNumber(number)).toBe(valid);
});

test('the processor handles cards if the cart accepts wallets and the restaurant has both ids', () => {
  const wallets = [{ type: 'ApplePay' }] as const;
  expect(hasFreedomPay(wallets, { sId: 's', terminalId: 't' })).toBe(true);
  expect(hasFreedomPay(wallets, { sId: 's', terminalId: '' })).toBe(false);
  expect(hasFreedomPay([{ type: 'creditcard' }], { sId: 's', terminalId: 't' })).toBe(false);
});

test('a card saved twice is shown once, but cards without known digits are not taken for one', () => {
  const shownOf = (last4: string) =>
    distinctCards(
      ['a', 'b'].map((tokenId) => ({
        ...{ id: tokenId, tokenId, default: false },
        metadata: { name: 'Ada', last4, month: 12, year: 2030 },
        token: { type: 'Visa', value: tokenId },
      })) as WalletCard[],
    ).length;
  // Equal digits, type and expiry make the two cards copies. Without digits each is told apart by
  // its token id.
  expect([shownOf('1111'), shownOf('')]).toEqual([1, 2]);
});
