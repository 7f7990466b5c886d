import { phoneUnmask } from './phone';
import {
  addressAcceptanceValidator,
  alphabetsOnlyAcceptanceValidator,
  filterNewCharacters,
  nameAcceptanceValidator,
} from './validators';

/*
 * A mask receives the new text and the previous one after every change. It limits the length itself. A field with a
 * `maxLength` would cut off pasted numbers that contain spaces or brackets.
 */

/** For names of people, addresses, favourites and group orders. */
export const maskName = (text: string, previous = '') =>
  filterNewCharacters(previous, text, alphabetsOnlyAcceptanceValidator);
export const maskNameWithDigits = (text: string, previous = '') =>
  filterNewCharacters(previous, text, nameAcceptanceValidator);

/** "Suite 4, c/o Ada" */
export const maskBuilding = (text: string, previous = '') =>
  filterNewCharacters(previous, text, addressAcceptanceValidator);

/** "(555) 010-0001" */
export const maskPhone = (text: string, previous = '') =>
  fill('(999) 999-9999', phoneUnmask(remainingDigits(text, previous)));

/** "4111 1111 1111 1111" */
export const maskCardNumber = (text: string, previous = '') =>
  fill('9999 9999 9999 9999', remainingDigits(text, previous));

/** Five groups of four digits. */
export const maskGiftCard = (text: string, previous = '') =>
  fill('9999 9999 9999 9999 9999', remainingDigits(text, previous));

/** "12 / 30". Also accepts "12/2030", as phones fill it in, and "5/" for May. */
export const maskExpiry = (text: string, previous = '') => {
  const full = text.length > previous.length ? text.replace(/^(\d)\D/, '0$1') : text;
  return fill('99 / 99', remainingDigits(full, previous).replace(/^(\d\d)20(\d\d?)$/, '$1$2'));
};

/** The digits of an amount. */
export const unmaskCurrency = (text: string) => text.replace('$', '').replace(',', '');

export const maskTextAndNumber = (text: string) => text.replace(/[^A-Za-z0-9]/g, '');

/**
 * Replaces the nines of the pattern by the digits and stops after the last digit, so that deleting always removes a
 * digit.
 */
export const fill = (pattern: string, digits: string) => {
  let used = 0;
  let filled = '';
  for (const character of pattern) {
    if (used === digits.length) break;
    filled += character === '9' ? digits[used++] : character;
  }
  return filled;
};

/** The digits after a change. If the change only removed a separator, the digit before it is removed instead. */
const remainingDigits = (text: string, previous: string) => {
  const digits = text.replace(/\D/g, '');
  const changedIndex = [...previous].findIndex((character, index) => character !== text[index]);
  const onlySeparatorRemoved =
    /\D/.test(previous[changedIndex] ?? '') &&
    text === previous.slice(0, changedIndex) + previous.slice(changedIndex + 1);
  if (!onlySeparatorRemoved) return digits;
  const before = previous.slice(0, changedIndex).replace(/\D/g, '').length;
  return digits.slice(0, Math.max(before - 1, 0)) + digits.slice(before);
};
