import { t } from '@/i18n/translate';
import { phoneUnmask } from './phone';

export const emailValidator = (email: string) => email.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(email);

export const phoneValidator = (phone: string) => phoneUnmask(phone).length === 10;

/** What may stand in a field that takes certain characters only. */
export const nameAcceptanceValidator = (text: string) => /^[A-Za-z0-9 ]+$/.test(text);
export const alphabetsOnlyAcceptanceValidator = (text: string) => /^[A-Za-z ]*$/.test(text);
export const numberAcceptanceValidator = (text: string) => /^\d+$/.test(text);
export const addressAcceptanceValidator = (text: string) => /^[A-Za-z0-9\s#@$.,/-]+$/.test(text);

/**
 * Such a field after a change: what the change brings in is taken without the characters that `accepts` refuses. What
 * stood there before stays, so that a name kept with an apostrophe can still be edited.
 */
export const acceptChange = (previous: string, text: string, accepts: (text: string) => boolean) => {
  const shorter = Math.min(previous.length, text.length);
  let start = 0;
  while (start < shorter && text[start] === previous[start]) start++;
  let end = 0;
  while (end < shorter - start && text.at(-1 - end) === previous.at(-1 - end)) end++;
  const rest = text.length - end;
  // "é" comes apart into a letter and its accent
  const added = [...text.slice(start, rest).normalize('NFD')].filter((sign) => accepts(sign));
  return text.slice(0, start) + added.join('') + text.slice(rest);
};

/** The messages under the fields of a gift card; empty where nothing is wrong. */
export const giftCardValidationSchema = (
  { giftCardNumber, pinNumber }: { giftCardNumber: string; pinNumber: string },
  isPinRequired: boolean,
) => ({
  giftCardNumber: giftCardNumber ? '' : t('addGiftCard.enterCardNumber'),
  pinNumber: pinNumber || !isPinRequired ? '' : t('addGiftCard.enterPinNumber'),
});
