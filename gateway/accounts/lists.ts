/** Helpers for a member's lists, such as addresses and cards. */
import { randomBytes } from 'node:crypto';
import { ApiError } from '../apiError.ts';

/** 24 hex digits. */
export const newId = () => randomBytes(12).toString('hex');

export const findSaved = <T extends { id: string }>(list: T[], id: string): T => {
  const found = list.find((entry) => entry.id === id);
  if (!found) throw notFound();
  return found;
};

export const notFound = () => new ApiError('404', 'This entry no longer exists.');

/** Rejects a new entry if the list is full. */
export const checkRoom = (list: unknown[], limit: number, things: string) => {
  if (list.length >= limit) throw new ApiError('400', `You can save up to ${limit} ${things}.`);
};

/** `offset` counts pages, not entries. */
export const pageOf = <T>(list: T[], { limit, offset }: Record<string, string | undefined>): T[] => {
  const size = Number.parseInt(limit ?? '', 10) || 10;
  const first = (Number.parseInt(offset ?? '', 10) || 0) * size;
  return list.slice(first, first + size);
};
