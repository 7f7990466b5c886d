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
export const pushNotification = (content: unknown): PushMessage['notification'] => {
  if (typeof content === 'string') return { body: content };
  if (typeof content !== 'object' || content === null) return undefined;
  const title = 'title' in content && typeof content.title === 'string' ? content.title : undefined;
  const body = 'body' in content && typeof content.body === 'string' ? content.body : undefined;
  return title || body ? { title, body } : undefined;
};
