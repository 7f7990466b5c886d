import { settings } from '@/config/settings';
import { namesSecret } from '@/platform/recorder';
import type { Unsubscribe } from '@/types/device';

/** A call as the developer tools show it. No password, token or card number ever gets in here. */
export interface LoggedRequest {
  id: number;
  /** In milliseconds since 1970. */
  startedAt: number;
  method: string;
  address: string;
  headers: unknown;
  body: unknown;
  /** Missing while nobody has answered; the status is 0 when nobody did. */
  answer?: { status: number; headers: unknown; body: unknown; milliseconds: number };
}

interface Sent {
  method: string;
  url: string;
  headers: object;
  body?: object;
}

interface Received {
  status: number;
  headers: object;
  data: unknown;
}

/** Newest first. The list is another one after each change. */
export const loggedRequests = () => log;

export const onRequestLogged = (listener: () => void): Unsubscribe => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const clearRequestLog = () => update([]);

/** Notes a call, in builds that keep a log, and gives the function that notes its answer. */
export const logRequest = ({ method, url, headers, body }: Sent): ((answer: Received) => void) => {
  if (settings.NETWORKLOG !== 'true') return () => {};
  // a sign-in's "code" is a secret, an offer's is not
  const secretCode = url.includes('auth/token');
  const entry: LoggedRequest = {
    id: ++lastId,
    startedAt: Date.now(),
    method,
    address: safeAddress(url),
    headers: safeCopy(headers),
    body: safeCopy(secretCode && body ? { ...body, ...('code' in body && { code: HIDDEN }) } : body),
  };
  update([entry, ...log].slice(0, LIMIT));
  return ({ status, headers: received, data }) => {
    const answer = {
      status,
      headers: safeCopy(received),
      body: safeCopy(data),
      milliseconds: Date.now() - entry.startedAt,
    };
    update(log.map((other) => (other.id === entry.id ? { ...entry, answer } : other)));
  };
};

const LIMIT = 100;
/** Of a long list, such as a menu's products, only the beginning is kept. */
const LONGEST = 50;
const HIDDEN = '***';

let log: readonly LoggedRequest[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const update = (next: readonly LoggedRequest[]) => {
  log = next;
  for (const listener of listeners) listener();
};

const safeAddress = (url: string) =>
  url.replace(/(\/tokens?\/)[^/?]+/, `$1${HIDDEN}`).replace(/([?&]key=)[^&]+/, `$1${HIDDEN}`);

const safeCopy = (value: unknown): unknown => {
  if (typeof value === 'string') return value.replace(SECRET_TEXT, HIDDEN);
  if (Array.isArray(value)) return value.slice(0, LONGEST).map(safeCopy);
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).slice(0, LONGEST);
  return Object.fromEntries(entries.map(([name, part]) => [name, part && isSecret(name) ? HIDDEN : safeCopy(part)]));
};

const isSecret = (name: string) => namesSecret(name) || /billingfields|recaptcha$/i.test(name);

/** Card numbers and tokens, wherever they stand; no times, thirteen digits that begin with a 1, and no part of a UUID. */
const SECRET_TEXT = /(?<![\da-f]{4}-)\b(?!1\d{12}\b)\d(?:[ -]?\d){12,18}\b|\beyJ[\w-]+\.[\w-]+\.[\w-]*/g;
