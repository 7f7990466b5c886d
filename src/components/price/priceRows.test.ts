import { setBrand } from '@/config/brand';
import { discountRow, feeRows, type Price, priceRows } from './priceRows';

const service = { amount: 0.36, description: 'Service Fee', note: '' };
const delivery = { amount: 1.99, description: 'Convenience Fee', note: '' };

const pickup: Price = {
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
  discount: '0.00',
  discounts: [],
};
const brought: Price = {
  ...pickup,
  fees: [delivery, service],
  taxesAndFees: 3.15,
  deliveryFee: 3.99,
  deliverymode: 'dispatch',
  tip: 2,
};

test.each([
  ['doviks', pickup, { subTotal: 11.98, taxesAndFee: 1.16 }, { taxes: [0.7, 0.1], serviceFee: [0.36] }],
  [
    'doviks',
    brought,
    { subTotal: 11.98, taxesAndFee: 3.15, deliveryFee: 3.99, tip: 2 },
    { taxes: [0.7, 0.1], convenienceFee: [1.99], serviceFee: [0.36] },
  ],
  ['pomelin', pickup, { subTotal: 11.98, taxes: 0.8, fees: 0.36 }, { serviceFee: [0.36] }],
  [
    'pomelin',
    brought,
    { subTotal: 11.98, taxes: 0.8, fees: 2.35, deliveryFee: 3.99, tip: 2 },
    { convenienceFee: [1.99], serviceFee: [0.36] },
  ],
])('%s: what an order costs, and what its fees are', (brand, price, rows, fees) => {
  setBrand(brand);
  const nameOf = (label: string) => label.replace('priceList.', '');
  expect(Object.fromEntries(priceRows(price).map(({ label, amount }) => [nameOf(label), amount]))).toEqual(rows);
  expect(Object.fromEntries(feeRows(price).map(({ label, amounts }) => [nameOf(label), amounts]))).toEqual(fees);
});

test('an offer stands above the subtotal, with what it costs in points', () => {
  const discounts = [{ description: 'Free side' }];
  expect(discountRow(pickup)).toBeUndefined();
  expect(discountRow({ ...pickup, discount: '2.50', discounts })).toEqual({ title: 'Free side', amount: '-$2.50' });
  expect(discountRow({ ...pickup, discount: 2.5, discounts, pointsSpent: 200 })?.title).toBe('Free side, -200 pts');
});
