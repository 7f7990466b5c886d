import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { createRetryGuard } from './createRetryGuard';
import { dataOf, operation, success, type Thunk } from './operation';

/*
 * Operations for lists that the service keeps for a member, such as addresses. If a change fails, the list is read
 * again: an entry that is gone counts as removed, and one that is there as saved, whatever the answer was.
 */

/** The outcome of a change. `find` returns the change's result if the list shows that it was made. */
export const resolveFailedListChange =
  <T, Entry>(changed: Outcome<T>, read: Thunk<Entry[]>, find: (entries: Entry[]) => Outcome<T> | undefined): Thunk<T> =>
  async (dispatch) => {
    if (changed.ok) return changed;
    const list = await dispatch(read);
    return (list.ok && find(list.value)) || changed;
  };

/**
 * Makes an operation that changes the list. If the last answer was lost, a retry first checks whether the change was
 * made.
 */
export const listChangeOperation = <T, Argument, Entry>(
  type: string,
  send: (argument: Argument) => Promise<Outcome<T>>,
  load: () => Thunk<Entry[]>,
  find: (entries: Entry[], argument: Argument) => Outcome<T> | undefined,
) => {
  const once = createRetryGuard<T>();
  return operation<T, Argument>(type, (argument) => async (dispatch) => {
    const findListed = async () => {
      const entries = await dispatch(load());
      return entries.ok ? find(entries.value, argument) : entries;
    };
    const make = async () =>
      dispatch(resolveFailedListChange(await send(argument), load(), (entries) => find(entries, argument)));
    return once(JSON.stringify(argument) ?? '', findListed, make);
  });
};

/**
 * The entry as the list has it now. Requests send whole entries, and another phone may have changed some fields. If the
 * entry is gone, returns `known`, which the service will refuse.
 */
export const fetchSavedEntryAgain = async <Entry extends { id: string }>(
  known: Entry,
  read: () => Promise<ApiResponse<Entry[]> | undefined>,
): Promise<Outcome<Entry>> => {
  const entries = dataOf(await read());
  return entries.ok ? success(entries.value.find(({ id }) => id === known.id) ?? known) : entries;
};

/** For `find`: the saved entry, or whether the change was made. */
export const successOrUndefined = <T>(saved: T | undefined) => saved && success(saved);
export const doneOrUndefined = (isMade: boolean) => (isMade ? success(undefined) : undefined);

/** Whether `saved` has all fields of `wanted`. The service stores missing fields as empty texts. */
export const hasAllValuesOf = (saved: object, wanted: object): boolean => {
  const kept = new Map<string, unknown>(Object.entries(saved));
  return Object.entries(wanted).every(([key, value]) => {
    const found = kept.get(key) || '';
    return value && typeof value === 'object' && typeof found === 'object'
      ? hasAllValuesOf(found, value)
      : found === (value || '');
  });
};
