/*
 * Checks that amounts given as numbers, texts or missing values are rounded to whole cents before
 * they are added, compared or formatted.
 */
import { calculatePercentage, formatAmount, formatPrice, getPercentage, sumPrices, toCents } from './money';

test.each([
  [234.5, '$234.50'],
  [0.456, '$0.46'],
  ['10.4900', '$10.49'],
  ['12', '$12.00'],
  [999, '$999.00'],
  [1000, '$1,000.00'],
  [1234567.891, '$1,234,567.89'],
  [-3, '$0.00'],
  [null, '$0.00'],
  ['free', '$0.00'],
])('formats %p as %s', (amount, text) => {
  expect(formatPrice(amount)).toBe(text);
});

test('calculates in whole cents', () => {
  expect(sumPrices([0.7, '0.1000', undefined])).toBe(0.8);
  expect(toCents(1.15)).toBe(115);
  expect(formatAmount(1234.5)).toBe('1234.50');
  // 15 percent of 1230 cents is 184.5 cents, which rounds up to 185.
  expect(getPercentage(12.3, 15)).toBe(1.85);
  expect([calculatePercentage(2.5, 20), calculatePercentage(2.5, 0)]).toEqual([12.5, 0]);
});
