/** Takes `value` out of the list when it is there, else adds it: a tap on one of several choices. */
export const selectCheckbox = <T>(value: T, list: readonly T[]): T[] =>
  list.includes(value) ? list.filter((entry) => entry !== value) : [...list, value];

/** The list with `saved` in the place of the entry of the same id, or at its end. */
export const withSaved = <T extends { id: string }>(list: readonly T[], saved: T): T[] =>
  list.some(({ id }) => id === saved.id)
    ? list.map((entry) => (entry.id === saved.id ? saved : entry))
    : [...list, saved];

/** The texts whose lower-case form is among `lowerCase`, in their own order. */
export const findCommonElements = (texts: readonly string[] | undefined, lowerCase: readonly string[]) =>
  texts?.filter((text) => lowerCase.includes(text.toLowerCase()));

/** Whether every value is absent or the empty text; 0 is a value. */
export const checkHasNullOrUndefined = (...values: unknown[]) =>
  values.every((value) => value === undefined || value === null || value === '');
