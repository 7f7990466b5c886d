import type { Context } from 'hono';
import { failure } from './answers.ts';

/** An error that a service answers with. Thrown by any code that rejects a call. */
export class ApiError extends Error {
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.code = code;
  }
}

/** The error handler of the brands' services. */
export const answerApiError = (error: Error, c: Context) => {
  if (error instanceof ApiError) return failure(c, error.code, error.message);
  throw error;
};
