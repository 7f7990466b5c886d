import type { Context } from 'hono';

/**
 * The answer to a successful call of a brand's service. Paths of pictures become full addresses. For Pomelin, one flag
 * has another spelling and is a text, as in its real services.
 */
export const success = (c: Context, data?: unknown, extra: object = {}) => {
  const answer = JSON.stringify({ code: '200', message: 'OK', ...(data === undefined ? {} : { data }), ...extra });
  const pictures = `"${new URL(c.req.url).origin}/img/`;
  const isPomelin = c.req.header('X-ORVALIS-BRAND') === 'pomelin';
  const text = isPomelin ? answer.replaceAll('"isavailable":true', '"isAvailable":"true"') : answer;
  return c.body(text.replaceAll('"/img/', pictures), 200, { 'Content-Type': 'application/json' });
};

export const failure = (c: Context, code: string, message: string) =>
  c.json({ code, message, errors: [{ message }] }, statusOf(code));

/** The HTTP status for an error code: 400 for "400.13". */
export const statusOf = (code: string) => {
  const status = Number.parseInt(code, 10);
  return (status >= 200 && status < 600 ? status : 400) as 200;
};
