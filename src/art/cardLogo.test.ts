/*
 * Checks that the lookup ignores case and accepts longer words, and that unknown, empty and absent
 * words give undefined.
 */
import { cardLogo } from './cardLogo';
import * as logos from './payment';

test.each([
  ['Visa', logos.VisaSvg],
  ['MASTERCARD', logos.MasterCardSvg],
  ['American Express', logos.AmericanExpressSvg],
  ['american', logos.AmericanExpressSvg],
  ['Amex', logos.AmericanExpressSvg],
  ['discover', logos.DiscoverSvg],
  ['applepay', logos.ApplePayLargeIcon],
  ['google', logos.GPayIcon],
  ['giftcard', logos.GiftCard],
  ['gift', logos.GiftCard],
  ['Diners Club', logos.PlainCardSvg],
  ['Unknown', undefined],
  ['', undefined],
  [undefined, undefined],
])('finds the logo for "%s"', (word, logo) => {
  // `toBe` compares identity, so the three American Express spellings must return the very same
  // object.
  expect(cardLogo(word)).toBe(logo);
});
