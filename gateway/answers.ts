import type { Context } from 'hono';

/** The answer of an own service that worked: `data` only where the call gives some. */
export const success = (c: Context, data?: unknown, extra: object = {}) =>
  c.json({ code: '200', message: 'OK', ...(data === undefined ? {} : { data }), ...extra });

/** A refusal: the HTTP status is the whole-number part of the code. */
export const refusal = (c: Context, code: string, message: string) =>
  c.json({ code, message, errors: [{ message }] }, statusOf(code));

export const statusOf = (code: string) => {
  const status = Number.parseInt(code, 10);
  return (status >= 200 && status < 600 ? status : 400) as 200;
};
