import type { Context } from 'hono';

/**
 * The answer of an own service that worked: `data` only where the call gives some. Pictures, which the records name by
 * their path, get the address under which the caller reached the gateway. The smoothie brand's services spell a
 * flag differently, and send it as text.
 */
export const success = (c: Context, data?: unknown, extra: object = {}) => {
  const answer = JSON.stringify({ code: '200', message: 'OK', ...(data === undefined ? {} : { data }), ...extra });
  const pictures = `"${new URL(c.req.url).origin}/img/`;
  const isSmoothie = c.req.header('X-ORVALIS-BRAND') === 'pomelin';
  const spelled = isSmoothie ? answer.replaceAll('"isavailable":true', '"isAvailable":"true"') : answer;
  return c.body(spelled.replaceAll('"/img/', pictures), 200, { 'Content-Type': 'application/json' });
};

/** A refusal: the HTTP status is the whole-number part of the code. */
export const failure = (c: Context, code: string, message: string) =>
  c.json({ code, message, errors: [{ message }] }, statusOf(code));

export const statusOf = (code: string) => {
  const status = Number.parseInt(code, 10);
  return (status >= 200 && status < 600 ? status : 400) as 200;
};
