/** Takes `value` out of the list when it is there, else adds it: a tap on one of several choices. */
export const selectCheckbox = <T>(value: T, list: readonly T[]): T[] =>
  list.includes(value) ? list.filter((entry) => entry !== value) : [...list, value];

/** The list with `saved` in the place of the entry of the same id, or at its end. */
export const withSaved = <T extends { id: string }>(list: readonly T[], saved: T): T[] =>
  list.some(({ id }) => id === saved.id)
    ? list.map((entry) => (entry.id === saved.id ? saved : entry))
    : [...list, saved];
