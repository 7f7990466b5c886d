import { phoneUnmask } from './phone';

/** Rejects two dots in a row and a dot at the end, where phones insert one for two spaces. */
export const emailValidator = (email: string) =>
  email.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(email) && !/\.(\.|$)/.test(email);

/** Ten digits that start like an area code. */
export const phoneValidator = (phone: string) => /^[2-9]\d{9}$/.test(phoneUnmask(phone));

/*
 * The characters that certain fields accept. Names can be in any script, with apostrophes (which phones make round),
 * hyphens and full stops. Some scripts need a middle dot or joining characters without width. Names of things also have
 * digits, and addresses a few more characters.
 */
export const alphabetsOnlyAcceptanceValidator = (text: string) =>
  /^[\p{L}\p{M}\p{Join_Control}\p{Zs}'‘’.·・-]*$/u.test(text);
export const nameAcceptanceValidator = (text: string) => alphabetsOnlyAcceptanceValidator(text.replace(/\d/g, ''));
export const addressAcceptanceValidator = (text: string) => nameAcceptanceValidator(text.replace(/[#@$,/]/g, ''));
export const numberAcceptanceValidator = (text: string) => /^\d+$/.test(text);

/** The text of such a field after a change: new characters are kept only if `accepts` allows them, old ones always. */
export const filterNewCharacters = (previous: string, text: string, accepts: (text: string) => boolean) => {
  // arrays of whole characters, because some take two places in a text
  const [before, after] = [[...previous], [...text]];
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && after[start] === before[start]) start++;
  let end = 0;
  while (end < shorter - start && after.at(-1 - end) === before.at(-1 - end)) end++;
  const rest = after.length - end;
  return after.filter((character, index) => index < start || index >= rest || accepts(character)).join('');
};

/** The missing parts of a gift card, by field. */
export const giftCardValidationSchema = (card: { number: string; pin: string }, isPinRequired: boolean) =>
  ({
    number: card.number ? undefined : 'addGiftCard.enterCardNumber',
    pin: card.pin || !isPinRequired ? undefined : 'addGiftCard.enterPinNumber',
  }) as const;
