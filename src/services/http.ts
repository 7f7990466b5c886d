import { requestLimits } from '@/config/requests';
import { afterDrawing } from '@/platform/afterDrawing';
import type { HttpResponse, TransportError } from '@/types/envelope';
import { type Headers, type HttpRequest, removeForbiddenCharacters } from './headers';
import { envelope } from './records/envelope';
import { readValue } from './records/read';
import { logRequest } from './requestLog';

/** The result of a request. `status` is 0 if there was no answer. */
export type Answer<Body> = ({ ok: true } & HttpResponse<Body>) | ({ ok: false } & HttpResponse<Body | TransportError>);

/** Sends a request and waits up to `timeout` milliseconds. Never throws: errors are results too. */
export const exchange = async <Body>(
  request: HttpRequest,
  headers: Headers,
  timeout: number,
): Promise<Answer<Body>> => {
  await afterDrawing();
  const { method, url, body } = request;
  const noteAnswer = changesCart(request) ? await cartChanges.note() : undefined;
  const logAnswer = logRequest({ method, url, headers, body });
  const changedPart = method === 'GET' ? undefined : /\/user\/(\w+)/.exec(url)?.[1];
  if (changedPart) accountChanges.set(changedPart, Date.now());
  const answer = await send<Body>(request, headers, timeout);
  if (changedPart) accountChanges.set(changedPart, answer.ok ? Date.now() : 0);
  logAnswer(answer);
  // an error from 500 on is no answer: a proxy may send it while the service is still working
  noteAnswer?.(answer.status > 0 && answer.status < 500);
  return answer;
};

/**
 * `note` runs before each request that changes a cart. It returns a function that is then called with whether an answer
 * came. `store/store.ts` sets it.
 */
export const cartChanges = { note: async () => (_isAnswered: boolean) => {} };

/** The check of the dishes removes those that are sold out, although it is a GET. */
const changesCart = ({ method, url }: HttpRequest) =>
  (method !== 'GET' || url.includes('/checkavailability')) &&
  /\/(cart|order)\/(?!getorcreate|submit|[^/]+\/validate)/.test(url);

/** What the service keeps for a member, as the paths of its requests name it. */
export type AccountPart = 'profile' | 'address' | 'vehicle' | 'wallet' | 'location' | 'favorite';

/** When this phone last changed each part; 0 if that was refused, or its answer lost. Tests start without changes. */
export const accountChanges = new Map<string, number>();

/**
 * Whether this phone is changing a part of the member's account, or has just changed it. Services may answer reads from
 * a copy that is a little behind. So the answer to the change says what is now, and no read follows at once.
 */
export const hasJustChangedAccount = (part: AccountPart) =>
  Math.abs(Date.now() - (accountChanges.get(part) ?? 0)) < requestLimits.copyDelay;

/** The result if no answer came. */
export const noAnswer = (code: string, message: string): Answer<never> => ({
  ok: false,
  status: 0,
  headers: {},
  data: { code, message },
});

const send = async <Body>(
  { method, url, body }: HttpRequest,
  headers: Headers,
  timeout: number,
): Promise<Answer<Body>> => {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeout);
  try {
    const response = await fetch(url, {
      method,
      headers: removeForbiddenCharacters(headers),
      body: body && JSON.stringify(body),
      signal: controller.signal,
    });
    const data = readBody<Body>(await response.text());
    const { ok, status } = response;
    // also if the body cannot be read, such as the sign-in page of a public network
    if (data === UNREADABLE || (!ok && !data)) return emptyAnswer(status);
    return { ok, status, headers: Object.fromEntries(response.headers.entries()), data };
  } catch (error) {
    return controller.signal.aborted
      ? noAnswer('ECONNABORTED', requestLimits.timeoutErrorMessage)
      : noAnswer('ERR_NETWORK', error instanceof Error ? error.message : String(error));
  } finally {
    clearTimeout(timer);
  }
};

const UNREADABLE = Symbol('unreadable');

/** An answer without a body, such as to a DELETE, is read as an empty text. */
const readBody = <Body>(text: string): Body | typeof UNREADABLE => {
  try {
    if (!text) return '' as Body;
    const body = JSON.parse(text);
    const shared = readValue(envelope, body);
    return shared ? { ...body, ...shared } : UNREADABLE;
  } catch {
    return UNREADABLE;
  }
};

/** The result if the answer has only a status. */
const emptyAnswer = (status: number): Answer<never> => ({
  ok: false,
  status,
  headers: {},
  data: { code: '', message: `Request failed with status code ${status}`, response: { status, data: '' } },
});
