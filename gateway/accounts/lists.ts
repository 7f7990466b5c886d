/** What the lists of a member's saved things have in common. */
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

/** Refuses one more entry when the list is full. */
export const checkRoom = (list: unknown[], most: number, things: string) => {
  if (list.length >= most) throw new ApiError('400', `You can save up to ${most} ${things}.`);
};

/** `offset` counts pages, not entries. */
export const pageOf = <T>(list: T[], { limit, offset }: Record<string, string | undefined>): T[] => {
  const size = Number.parseInt(limit ?? '', 10) || 10;
  const first = (Number.parseInt(offset ?? '', 10) || 0) * size;
  return list.slice(first, first + size);
};
