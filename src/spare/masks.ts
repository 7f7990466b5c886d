/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { fill } from '@/utils/masks';
import { formatAmount } from '@/utils/money';

/** The digits of a text, such as a phone number. */
export const formatPhoneNumber = (text: string) => text.replace(/\D/g, '');
export const maskToNumber = formatPhoneNumber;

/** The last ten characters: a phone number without its country code. */
export const getValidPhoneNumber = (phone: string) => phone.slice(-10);

/** "05/30" */
export const maskMonthDay = (text: string) => fill('99/99', formatPhoneNumber(text));

/** Groups the digits of a card number as its card does. */
export const maskCardNumbers = (text: string) => {
  const digits = formatPhoneNumber(text);
  const patterns: Record<number, string> = { 15: '9999 999999 99999', 16: '9999 9999 9999 9999' };
  const other = digits.length < 15 ? '9999 999999 9999' : '999999 9999999999999';
  return fill(patterns[digits.length] ?? other, digits);
};

/** "$4.50" */
export const maskPrice = (price = 0, symbol = '$') => symbol + formatAmount(price);

/** "250 cal" */
export const maskCalories = (calories = 0, unit = 'cal') => `${calories} ${unit}`;

/** The whole dollars of an amount: "$1234.00" for 1234.5. Empty without a number. */
export const maskCurrency = (value: number | string) => {
  const [dollars] = /^\d+/.exec(String(value)) ?? [];
  return dollars ? `$${dollars}.00` : '';
};

/** Keeps letters and spaces. */
export const maskText = (text: string | undefined) => text?.replace(/[^A-Za-z ]/g, '');
