/*
 * The services use dollars, as numbers or texts ("1.4900"). Add and compare amounts in whole cents, because 0.7 + 0.1
 * is not 0.8. Invalid amounts count as 0.
 */
type Dollars = number | string | null | undefined;

export const toCents = (dollars: Dollars) => Math.round(Number(dollars) * 100) || 0;

export const toDollars = (cents: number) => cents / 100;

export const sumPrices = (amounts: readonly Dollars[]) =>
  toDollars(amounts.reduce<number>((sum, amount) => sum + toCents(amount), 0));

/** "1234.50" */
export const formatAmount = (dollars: Dollars) => toDollars(toCents(dollars)).toFixed(2);

/** "$1,234.50". Negative amounts are shown as "$0.00". */
export const formatPrice = (dollars: Dollars) =>
  `$${formatAmount(Math.max(0, toDollars(toCents(dollars)))).replace(/\B(?=(\d{3})+\.)/g, ',')}`;

/** "1,500", also on a phone whose language would write "1.500". */
export const formatPoints = (points: number) => points.toLocaleString('en-US');

/** `percent` of an amount, such as a tip. */
export const getPercentage = (dollars: Dollars, percent: number) =>
  toDollars(Math.round((toCents(dollars) * percent) / 100));

/** How many percent `part` is of `whole`; 0 if `whole` is 0. */
export const calculatePercentage = (part: Dollars, whole: Dollars) =>
  toCents(whole) === 0 ? 0 : (toCents(part) / toCents(whole)) * 100;
