/*
 * Checks the price rows, the tax and fee rows and the offer texts for both brands with tables of
 * cases. Each case sets the brand first, because the functions under test look it up when they are
 * called. The two price fixtures share their subtotal and taxes and differ in fees, mode and tip.
 */
import { setBrand } from '@/config/brand';
import { offerRow, savingsText } from './offerRow';
import { type PriceAmounts, priceRows, taxAndFeeRows } from './priceRows';

const service = { amount: 0.36, description: 'Service Fee', note: '' };
/**
 * Its description must not contain the service fee's text, because on a delivery the first fee
 * without that text becomes the convenience fee.
 */
const delivery = { amount: 1.99, description: 'Convenience Fee', note: '' };

/**
 * The sums agree: 0.70 + 0.10 + 0.36 = 1.16, and 11.98 + 1.16 = 13.14.
 */
const pickup: PriceAmounts = {
  subTotal: 11.98,
  taxes: [
    { label: 'State', tax: 0.7 },
    { label: 'City', tax: 0.1 },
  ],
  fees: [service],
  taxesAndFees: 1.16,
  deliveryFee: 0,
  deliverymode: 'pickup',
  tip: 0,
  total: 13.14,
};
/**
 * The added fee raises taxesAndFees from 1.16 to 3.15.
 */
const delivered: PriceAmounts = {
  ...pickup,
  fees: [delivery, service],
  taxesAndFees: 3.15,
  deliveryFee: 3.99,
  deliverymode: 'dispatch',
  tip: 2,
};

// In the second brand the fees are what is left after taxes: 1.16 - 0.80 = 0.36 and 3.15 - 0.80 =
// 2.35.
test.each([
  ['doviks', pickup, { subTotal: 11.98, taxesAndFee: 1.16 }, { taxes: [0.7, 0.1], serviceFee: [0.36] }],
  [
    'doviks',
    delivered,
    { subTotal: 11.98, taxesAndFee: 3.15, deliveryFee: 3.99, tip: 2 },
    { taxes: [0.7, 0.1], convenienceFee: [1.99], serviceFee: [0.36] },
  ],
  ['pomelin', pickup, { subTotal: 11.98, taxes: 0.8, fees: 0.36 }, { serviceFee: [0.36] }],
  [
    'pomelin',
    delivered,
    { subTotal: 11.98, taxes: 0.8, fees: 2.35, deliveryFee: 3.99, tip: 2 },
    { convenienceFee: [1.99], serviceFee: [0.36] },
  ],
])('%s: lists an order’s price and fees', (brand, price, rows, fees) => {
  setBrand(brand);
  const nameOf = (label: string) => label.replace('priceList.', '');
  // An object ignores the order of its keys, so this compares labels and amounts but not the
  // sequence of the rows.
  expect(Object.fromEntries(priceRows(price).map(({ label, amount }) => [nameOf(label), amount]))).toEqual(rows);
  expect(Object.fromEntries(taxAndFeeRows(price).map(({ label, amounts }) => [nameOf(label), amounts]))).toEqual(fees);
});

// Every case runs as a guest, yet only the SAVE2 promo gets the guest text. The last offer is also
// a promo, but it counts as banked, which has a single text for guests and members.
test.each([
  [
    'doviks',
    { kind: 'reward', label: 'Free side', points: 1200, savedCents: 250 },
    { title: 'Reward Redeemed', label: 'Free side, -1,200 pts', amount: '-$2.50' },
    "Reward applied! You saved $2.50 by being a Dovik's Member.",
  ],
  [
    'pomelin',
    { kind: 'deal', label: '$1 off', points: 0, savedCents: 100 },
    { title: 'Offer Selected', label: '$1 off', amount: '-$1.00' },
    'Offer applied! You saved $1.00 by being a Pomelin Member',
  ],
  [
    'pomelin',
    { kind: 'promo', label: 'SAVE2: $2 off', points: 0, savedCents: 200 },
    { title: 'Offer applied', label: 'SAVE2: $2 off', amount: '-$2.00' },
    'Offer applied! You saved $2.00, join Pomelin rewards program.',
  ],
  [
    'doviks',
    { kind: 'promo', label: 'Banked Rewards Coupon', points: 0, savedCents: 0 },
    { title: 'Banked Rewards Dollars', label: 'Banked Rewards Coupon', amount: '$0.00' },
    "Banked Rewards $ applied! You saved $0.00 by being a Dovik's Member",
  ],
] as const)('%s shows the offer %j', (brand, offer, row, saved) => {
  setBrand(brand);
  expect([offerRow(offer), savingsText(offer, true)]).toEqual([row, saved]);
});
