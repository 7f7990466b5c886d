import type { AsyncThunk } from '@reduxjs/toolkit';
import type { ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { onceOnly } from './onceOnly';
import { type Config, dataOf, done, operation, outcomeOf, type Thunk } from './operation';

/*
 * The lists that the service keeps for a member. A change that failed is looked up there before anybody is told: what is
 * gone is gone, whoever removed it, and what is saved is saved, whatever became of the answer.
 */

/** How a change has ended. `find` gives what it would have given, once the list shows that it was made. */
export const asListed =
  <T, Entry>(changed: Outcome<T>, read: Thunk<Entry[]>, find: (entries: Entry[]) => Outcome<T> | undefined): Thunk<T> =>
  async (dispatch) => {
    if (changed.ok) return changed;
    const list = await dispatch(read);
    return (list.ok && find(list.value)) || changed;
  };

type SavedList<Entry> = AsyncThunk<Entry[], void, Config>;

export const reading =
  <Entry>(list: SavedList<Entry>): Thunk<Entry[]> =>
  (dispatch) =>
    outcomeOf(dispatch(list()));

/** An operation that is one such change. One of which nobody has heard is looked for before it is sent once more. */
export const listChange = <T, Argument, Entry>(
  type: string,
  send: (argument: Argument) => Promise<Outcome<T>>,
  list: SavedList<Entry>,
  find: (entries: Entry[], argument: Argument) => Outcome<T> | undefined,
) => {
  const once = onceOnly<T>();
  return operation<T, Argument>(type, async (argument, { dispatch, rejectWithValue }) => {
    const findListed = async () => {
      const entries = await dispatch(reading(list));
      return entries.ok ? find(entries.value, argument) : entries;
    };
    const make = async () =>
      dispatch(asListed(await send(argument), reading(list), (entries) => find(entries, argument)));
    const changed = await once(JSON.stringify(argument) ?? '', findListed, make);
    return changed.ok ? changed.value : rejectWithValue(changed);
  });
};

/**
 * The entry to change, as the list has it now: a request carries the whole entry, and another phone may have changed some
 * of it. What is no longer there is sent as it was `known`, for the service to refuse.
 */
export const latestOf = async <Entry extends { id: string }>(
  known: Entry,
  read: () => Promise<ApiResponse<Entry[]> | undefined>,
): Promise<Outcome<Entry>> => {
  const entries = dataOf(await read());
  return entries.ok ? done(entries.value.find(({ id }) => id === known.id) ?? known) : entries;
};

/** For `find`: what was saved, or whether a change that gives nothing was made. */
export const ifFound = <T>(saved: T | undefined) => saved && done(saved);
export const ifMade = (isMade: boolean) => (isMade ? done(undefined) : undefined);

/** Whether a record has everything that was to be saved; a service keeps what is left out as an empty text. */
export const hasAll = (saved: object, wanted: object): boolean => {
  const kept = new Map<string, unknown>(Object.entries(saved));
  return Object.entries(wanted).every(([key, value]) => {
    const found = kept.get(key) || '';
    return value && typeof value === 'object' && typeof found === 'object'
      ? hasAll(found, value)
      : found === (value || '');
  });
};
