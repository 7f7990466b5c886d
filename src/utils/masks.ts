import { phoneUnmask } from './phone';
import {
  acceptChange,
  addressAcceptanceValidator,
  alphabetsOnlyAcceptanceValidator,
  nameAcceptanceValidator,
} from './validators';

/*
 * A mask is called on every change with the new text and the one before it. It limits the length itself: a field that
 * also has a `maxLength` cuts a number off that is pasted with its own signs.
 */

/** A person's name, and that of an address, a favourite or a group order. */
export const maskName = (text: string, previous = '') => acceptChange(previous, text, alphabetsOnlyAcceptanceValidator);
export const maskThingName = (text: string, previous = '') => acceptChange(previous, text, nameAcceptanceValidator);

/** "Suite 4, c/o Ada" */
export const maskBuilding = (text: string, previous = '') => acceptChange(previous, text, addressAcceptanceValidator);

/** "(555) 010-0001" */
export const maskPhone = (text: string, previous = '') =>
  fill('(999) 999-9999', phoneUnmask(digitsLeft(text, previous)));

/** "4111 1111 1111 1111" */
export const maskCardNumber = (text: string, previous = '') => fill('9999 9999 9999 9999', digitsLeft(text, previous));

/** Five groups of four digits. */
export const maskGiftCard = (text: string, previous = '') =>
  fill('9999 9999 9999 9999 9999', digitsLeft(text, previous));

/** "12 / 30"; phones fill in "12/2030" too, and people type it, or "5/" for May. */
export const maskExpiry = (text: string, previous = '') => {
  const full = text.length > previous.length ? text.replace(/^(\d)\D/, '0$1') : text;
  return fill('99 / 99', digitsLeft(full, previous).replace(/^(\d\d)20(\d\d?)$/, '$1$2'));
};

/** The digits of an amount, for its field to judge. */
export const unmaskCurrency = (text: string) => text.replace('$', '').replace(',', '');

export const maskTextAndNumber = (text: string) => text.replace(/[^A-Za-z0-9]/g, '');

/** Puts the digits in the places of the nines and ends behind the last one, so that deleting never meets a sign. */
const fill = (pattern: string, digits: string) => {
  let used = 0;
  let filled = '';
  for (const place of pattern) {
    if (used === digits.length) break;
    filled += place === '9' ? digits[used++] : place;
  }
  return filled;
};

/** The digits that a change leaves. Where it only took out one of the mask's signs, the digit before that goes instead. */
const digitsLeft = (text: string, previous: string) => {
  const digits = text.replace(/\D/g, '');
  const at = [...previous].findIndex((sign, place) => sign !== text[place]);
  const tookSign = /\D/.test(previous[at] ?? '') && text === previous.slice(0, at) + previous.slice(at + 1);
  if (!tookSign) return digits;
  const before = previous.slice(0, at).replace(/\D/g, '').length;
  return digits.slice(0, Math.max(before - 1, 0)) + digits.slice(before);
};
