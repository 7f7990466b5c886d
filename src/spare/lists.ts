/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

/** The texts that are in `lowerCase` when written in lower case. Keeps their order. */
export const findCommonElements = (texts: readonly string[] | undefined, lowerCase: readonly string[]) =>
  texts?.filter((text) => lowerCase.includes(text.toLowerCase()));

/** Whether every value is undefined, null or an empty text. */
export const checkHasNullOrUndefined = (...values: unknown[]) =>
  values.every((value) => value === undefined || value === null || value === '');
