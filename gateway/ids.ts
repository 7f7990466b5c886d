import type { BrandName } from './state.ts';

/** The first digit of the brand's ids. */
export const brandDigit = (brand: BrandName) => (brand === 'pomelin' ? 1 : 2);

/** The id of a product by its number, which can be the same in both brands: 11 is "pro-111" and "pro-211". */
export const productId = (brand: BrandName, number: number) => `pro-${brandDigit(brand) * 100 + number}`;

/** The location id of a restaurant by its number: 1 is "10001" and "20001". */
export const locationId = (brand: BrandName, number: number) =>
  `${brandDigit(brand)}${String(number).padStart(4, '0')}`;
