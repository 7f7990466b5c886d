/** Adds `value` to the list, or removes it if it is there, like a checkbox. */
export const selectCheckbox = <T>(value: T, list: readonly T[]): T[] =>
  list.includes(value) ? list.filter((entry) => entry !== value) : [...list, value];

/** The list with `saved` in place of the entry with the same id, or at the end. */
export const replaceOrAdd = <T extends { id: string }>(list: readonly T[], saved: T): T[] =>
  list.some(({ id }) => id === saved.id)
    ? list.map((entry) => (entry.id === saved.id ? saved : entry))
    : [...list, saved];
