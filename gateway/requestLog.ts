import type { Context } from 'hono';

const SECRET = /token|password|cvv|^pin$|cardnumber|encryptedkey|billingfields|authorization/i;

/** A copy in which "***" replaces all secrets, which are found by their keys. */
const hideSecrets = (value: unknown, secret = SECRET): unknown => {
  if (Array.isArray(value)) return value.map((entry) => hideSecrets(entry, secret));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [key, secret.test(key) && entry ? '***' : hideSecrets(entry, secret)]),
  );
};

/** The call as `control.requests` shows it, without secrets. */
export const describeRequest = async (c: Context) => {
  const { pathname, search } = new URL(c.req.url);
  const text = await c.req.raw.clone().text();
  // a sign-in's "code" is a secret, but an offer's is not
  const secret = pathname.endsWith('auth/token') ? new RegExp(`${SECRET.source}|^code$`, 'i') : SECRET;
  let body: unknown = text || undefined;
  try {
    body = hideSecrets(JSON.parse(text), secret);
  } catch {
    // keep other bodies as text
  }
  return {
    method: c.req.method,
    path: pathname.replace(/(\/tokens\/)[^/]+/, '$1***') + search,
    headers: Object.fromEntries(
      Object.entries(c.req.header()).map(([name, value]) => [name, SECRET.test(name) ? '***' : value]),
    ),
    body,
  };
};
