import { phoneUnmask } from './phone';

/** Nobody's address has two dots in a row, or one at its end, where phones put it for two blanks. */
export const emailValidator = (email: string) =>
  email.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(email) && !/\.(\.|$)/.test(email);

/** Ten digits, the first of which begins an area code. The rest is for the telephone company to know. */
export const phoneValidator = (phone: string) => /^[2-9]\d{9}$/.test(phoneUnmask(phone));

/*
 * What may stand in a field that takes certain characters only. People write their names in every script, with
 * apostrophes (which phones make round), hyphens and full stops; in some a dot stands between the parts of a name, or a
 * sign without width joins its letters. The name of a thing has digits too, and an address a few signs more.
 */
export const alphabetsOnlyAcceptanceValidator = (text: string) =>
  /^[\p{L}\p{M}\p{Join_Control}\p{Zs}'‘’.·・-]*$/u.test(text);
export const nameAcceptanceValidator = (text: string) => alphabetsOnlyAcceptanceValidator(text.replace(/\d/g, ''));
export const addressAcceptanceValidator = (text: string) => nameAcceptanceValidator(text.replace(/[#@$,/]/g, ''));
export const numberAcceptanceValidator = (text: string) => /^\d+$/.test(text);

/**
 * Such a field after a change: what the change brings in is taken as it was typed, without the characters that `accepts`
 * refuses. What stood there before stays.
 */
export const acceptChange = (previous: string, text: string, accepts: (text: string) => boolean) => {
  // whole characters: some take two places in a text
  const [before, after] = [[...previous], [...text]];
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && after[start] === before[start]) start++;
  let end = 0;
  while (end < shorter - start && after.at(-1 - end) === before.at(-1 - end)) end++;
  const rest = after.length - end;
  return after.filter((sign, place) => place < start || place >= rest || accepts(sign)).join('');
};

/** What is missing of a gift card, field by field. */
export const giftCardValidationSchema = (card: { number: string; pin: string }, isPinRequired: boolean) =>
  ({
    number: card.number ? undefined : 'addGiftCard.enterCardNumber',
    pin: card.pin || !isPinRequired ? undefined : 'addGiftCard.enterPinNumber',
  }) as const;
