import type { ApiPlain, ServiceError } from '@/types/envelope';
import { list, maybe, number, type Reader, record, text, wording } from './read';

const said = record<ServiceError>({ message: '', productId: maybe(text), quantity: maybe(number) });
const reason: Reader<ServiceError | string> = (value) => (typeof value === 'string' ? value : said(value));

/** The fields that all services share. */
export const envelope = record<Partial<Pick<ApiPlain, 'code' | 'message' | 'errors'>>>({
  code: maybe(wording),
  message: maybe(wording),
  errors: maybe(list(reason)),
});
