/*
 * Reads the status part of an answer, where a missing or malformed field becomes undefined and
 * costs the others nothing.
 */
import type { ApiStatus, ServiceError } from '@/types/envelope';
import { list, number, optional, type Reader, record, text, textOrEmpty } from './read';

const serviceError = record<ServiceError>({ message: '', productId: optional(text), quantity: optional(number) });
/**
 * Anything but a text must be a record, or `list` drops it from `errors`.
 */
const errorOrText: Reader<ServiceError | string> = (value) => (typeof value === 'string' ? value : serviceError(value));

/** The fields that all services share. */
export const envelope = record<Partial<Pick<ApiStatus, 'code' | 'message' | 'errors'>>>({
  code: optional(textOrEmpty),
  message: optional(textOrEmpty),
  errors: optional(list(errorOrText)),
});
