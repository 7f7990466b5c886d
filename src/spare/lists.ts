/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

/** The texts whose lower-case form is among `lowerCase`, in their own order. */
export const findCommonElements = (texts: readonly string[] | undefined, lowerCase: readonly string[]) =>
  texts?.filter((text) => lowerCase.includes(text.toLowerCase()));

/** Whether every value is absent or the empty text; 0 is a value. */
export const checkHasNullOrUndefined = (...values: unknown[]) =>
  values.every((value) => value === undefined || value === null || value === '');
