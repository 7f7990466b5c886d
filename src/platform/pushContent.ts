import type { PushData, PushMessage } from '@/types/device';

const fields = ['title', 'subtitle', 'payload', 'deepLink', 'notificationType', 'id', 'vendorId'] as const;

/** The known fields of a message's data, as texts. iOS can also send numbers. */
export const pushData = (record: object | null | undefined): PushData => {
  const values = new Map<string, unknown>(Object.entries(record ?? {}));
  const data: PushData = {};
  for (const field of fields) {
    const value = values.get(field);
    if (typeof value === 'string' || typeof value === 'number') data[field] = String(value);
  }
  return data;
};

/** The part of a message that the system shows: a record, or on iOS sometimes a plain text. */
export const pushNotification = (part: unknown): PushMessage['notification'] => {
  if (typeof part === 'string') return { body: part };
  if (typeof part !== 'object' || part === null) return undefined;
  const title = 'title' in part && typeof part.title === 'string' ? part.title : undefined;
  const body = 'body' in part && typeof part.body === 'string' ? part.body : undefined;
  return title || body ? { title, body } : undefined;
};
