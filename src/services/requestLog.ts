import { settings } from '@/config/settings';
import { isSecretName } from '@/platform/recorder';
import type { Unsubscribe } from '@/types/device';

/** A request as the developer tools show it, without passwords, tokens and card numbers. */
export interface LoggedRequest {
  id: number;
  /** In milliseconds since 1970. */
  startedAt: number;
  method: string;
  address: string;
  headers: unknown;
  body: unknown;
  /** Missing until the request has ended; `status` is 0 if there was no answer. */
  answer?: { status: number; headers: unknown; body: unknown; milliseconds: number };
}

interface SentRequest {
  method: string;
  url: string;
  headers: object;
  body?: object;
}

interface ReceivedAnswer {
  status: number;
  headers: object;
  data: unknown;
}

/** The newest first. Each change creates a new list. */
export const loggedRequests = () => log;

export const onRequestLogged = (listener: () => void): Unsubscribe => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const clearRequestLog = () => setLog([]);

/** Logs a request in builds that keep a log. Returns the function that logs its answer. */
export const logRequest = ({ method, url, headers, body }: SentRequest): ((answer: ReceivedAnswer) => void) => {
  if (settings.NETWORKLOG !== 'true') return () => {};
  // "code" is a secret in a sign-in, but not in an offer
  const isSignIn = url.includes('auth/token');
  const entry: LoggedRequest = {
    id: ++lastId,
    startedAt: Date.now(),
    method,
    address: safeAddress(url),
    headers: safeCopy(headers),
    body: safeCopy(isSignIn && body ? { ...body, ...('code' in body && { code: HIDDEN }) } : body),
  };
  setLog([entry, ...log].slice(0, MAX_REQUESTS));
  return ({ status, headers: answerHeaders, data }) => {
    const answer = {
      status,
      headers: safeCopy(answerHeaders),
      body: safeCopy(data),
      milliseconds: Date.now() - entry.startedAt,
    };
    setLog(log.map((other) => (other.id === entry.id ? { ...entry, answer } : other)));
  };
};

const MAX_REQUESTS = 100;
/** Longer lists, such as a menu's products, are cut off. */
const MAX_ENTRIES = 50;
const HIDDEN = '***';

let log: readonly LoggedRequest[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const setLog = (next: readonly LoggedRequest[]) => {
  log = next;
  for (const listener of listeners) listener();
};

const safeAddress = (url: string) =>
  url.replace(/(\/tokens?\/)[^/?]+/, `$1${HIDDEN}`).replace(/([?&]key=)[^&]+/, `$1${HIDDEN}`);

const safeCopy = (value: unknown): unknown => {
  if (typeof value === 'string') return value.replace(SECRET_TEXT, HIDDEN);
  if (Array.isArray(value)) return value.slice(0, MAX_ENTRIES).map(safeCopy);
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).slice(0, MAX_ENTRIES);
  return Object.fromEntries(entries.map(([name, part]) => [name, part && isSecret(name) ? HIDDEN : safeCopy(part)]));
};

const isSecret = (name: string) => isSecretName(name) || /billingfields|recaptcha$/i.test(name);

/** Card numbers and tokens anywhere in a text. Excluded are times (13 digits starting with 1) and parts of UUIDs. */
const SECRET_TEXT = /(?<![\da-f]{4}-)\b(?!1\d{12}\b)\d(?:[ -]?\d){12,18}\b|\beyJ[\w-]+\.[\w-]+\.[\w-]*/g;
