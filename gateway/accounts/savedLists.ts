/** Helpers for a member's lists, such as addresses and cards. */
import { randomBytes } from 'node:crypto';
import { ApiError } from '../apiError.ts';

/** 24 hex digits. */
export const newId = () => randomBytes(12).toString('hex');

export const findSaved = <T extends { id: string }>(list: T[], id: string): T => {
  const entry = list.find((entry) => entry.id === id);
  if (!entry) throw notFound();
  return entry;
};

export const notFound = () => new ApiError('404', 'This entry no longer exists.');

/** Rejects a new entry if the list is full. */
export const checkLimit = (list: unknown[], limit: number, listName: string) => {
  if (list.length >= limit) throw new ApiError('400', `You can save up to ${limit} ${listName}.`);
};

/** `offset` counts pages, not entries. */
export const pageOf = <T>(list: T[], { limit, offset }: Record<string, string | undefined>): T[] => {
  const size = Number.parseInt(limit ?? '', 10) || 10;
  const first = (Number.parseInt(offset ?? '', 10) || 0) * size;
  return list.slice(first, first + size);
};
