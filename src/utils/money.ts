/*
 * The services give and take dollars, as numbers or as texts ("1.4900"). Whatever is added up or compared is reckoned
 * in whole cents, or 0.7 and 0.1 would not make 0.8. What is no number counts as nothing.
 */
type Dollars = number | string | null | undefined;

export const toCents = (dollars: Dollars) => Math.round(Number(dollars) * 100) || 0;

export const toDollars = (cents: number) => cents / 100;

export const sumPrices = (amounts: readonly Dollars[]) =>
  toDollars(amounts.reduce<number>((sum, amount) => sum + toCents(amount), 0));

/** "1234.50" */
export const formatAmount = (dollars: Dollars) => toDollars(toCents(dollars)).toFixed(2);

/** "$1,234.50"; "$0.00" also below zero. */
export const formatPrice = (dollars: Dollars) =>
  `$${formatAmount(Math.max(0, toDollars(toCents(dollars)))).replace(/\B(?=(\d{3})+\.)/g, ',')}`;

/** `percent` of an amount: a tip. */
export const getPercentage = (dollars: Dollars, percent: number) =>
  toDollars(Math.round((toCents(dollars) * percent) / 100));

/** How many percent one amount is of another; 0 of nothing. */
export const calculatePercentage = (part: Dollars, whole: Dollars) =>
  toCents(whole) === 0 ? 0 : (toCents(part) / toCents(whole)) * 100;
