/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

/** The texts that are in `lowerCase` when written in lower case. Keeps their order. */
export const findCommonElements = (texts: readonly string[] | undefined, lowerCase: readonly string[]) =>
  texts?.filter((text) => lowerCase.includes(text.toLowerCase()));

/** Whether every value is undefined, null or an empty text. */
export const checkHasNullOrUndefined = (...values: unknown[]) =>
  values.every((value) => value === undefined || value === null || value === '');

export const checkStringIsExistInArray = (list: readonly string[], value: string) => list.includes(value);
export const getUnavailableFlag = (choiceId: string, choiceIds: readonly string[]) => choiceIds.includes(choiceId);

export const checkValidateString = (pattern: RegExp | string, text: string) => new RegExp(pattern).test(text);

/** The entry with the item's id, or the item itself if there is none. */
export const checkExistence = <Item extends { id: unknown }>(item: Item, list?: readonly Item[] | null) =>
  list?.find(({ id }) => id === item.id) ?? item;

/** The style without its empty values. */
export const filterFalsyStyles = (style: Record<string, unknown> = {}) =>
  Object.fromEntries(Object.entries(style).filter(([, value]) => value));

/** The whole numbers after `first` up to `last`: "2,3,4" for 1 and 4. Always has the last one. */
export const generateStrWithSeparator = (first: number, last: number, separator: string) => {
  const length = Math.max(last - first, 1);
  return Array.from({ length }, (_, index) => last - length + 1 + index).join(separator);
};

/** The rows of the account menu. */
export const formatAccountMenus = <Entry extends object>(
  entries: readonly Entry[],
  color: string,
  rightIconColor: string,
  rightSubCategoryIconColor: string,
) =>
  entries.map((entry) => ({
    ...entry,
    color,
    Icon: 'chevron-right',
    rightIcon: 'chevron-right',
    rightIconColor,
    rightSubCategoryIcon: 'chevron-left',
    rightSubCategoryIconColor,
  }));
