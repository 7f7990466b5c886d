import type { Context } from 'hono';
import { failure } from './answers.ts';

/** Thrown wherever a call turns out to be refused; the service answers with it. */
export class ApiError extends Error {
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.code = code;
  }
}

/** The error handler of a service whose calls are refused by throwing. */
export const answerApiError = (error: Error, c: Context) => {
  if (error instanceof ApiError) return failure(c, error.code, error.message);
  throw error;
};
