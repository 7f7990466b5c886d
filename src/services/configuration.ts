import { requestLimits } from '@/config/requests';
import type { HttpResponse, TransportError } from '@/types/envelope';
import { type Backend, backendOf, pathOf } from './backend';
import { getHeaders, type HttpRequest, type RequestOptions } from './headers';
import { type Answer, exchange, noAnswer } from './http';
import { session } from './session/session';

/**
 * All requests to the backends use these methods. `Body` is the type of the answer. They never throw: on an error they
 * return its body, or a `TransportError` if it has none.
 */
export const configuration = {
  /** Returns undefined for successes other than 200. */
  getMethod: async <Body>(url: string) => dataOf(await sendRequest<Body>({ method: 'GET', url })),

  postMethod: async <Body>(url: string, body: object, options?: RequestOptions): Promise<Body | TransportError> =>
    (await sendRequest<Body>({ method: 'POST', url, body, ...options })).data,

  /** Returns the whole response if it succeeds. */
  postMethodValidate: async <Body>(url: string, body: object): Promise<HttpResponse<Body> | Body | TransportError> => {
    const answer = await sendRequest<Body>({ method: 'POST', url, body });
    return answer.ok ? answer : answer.data;
  },

  putMethod: async <Body>(url: string, body: object, options?: RequestOptions) =>
    dataOf(await sendRequest<Body>({ method: 'PUT', url, body, ...options })),

  patchMethod: async <Body>(url: string, body: object, options?: RequestOptions) =>
    dataOf(await sendRequest<Body>({ method: 'PATCH', url, body, ...options })),

  /** Returns the whole response for successes other than 200, because a 204 has no body. */
  deleteMethod: async <Body>(
    url: string,
    options?: RequestOptions,
  ): Promise<HttpResponse<Body> | Body | TransportError> => {
    const answer = await sendRequest<Body>({ method: 'DELETE', url, ...options });
    return answer.ok && answer.status !== 200 ? answer : answer.data;
  },
};

const TOKEN_PATH = '/auth/token';

/** The result of a request whose refusal has ended the session. */
const SESSION_ENDED: TransportError = { code: '401', message: '' };

/** The result of a sign-in that was answered after a newer one. */
const SUPERSEDED: TransportError = { code: '409', message: 'Overtaken by a later sign-in' };

/** Undefined for successes other than 200, and if the session has ended. */
const dataOf = <Body>(answer: Answer<Body>) =>
  (answer.ok && answer.status !== 200) || answer.data === SESSION_ENDED ? undefined : answer.data;

/** Turns an unexpected error into "no answer", so that the caller can go on. */
const sendRequest = <Body>(request: HttpRequest): Promise<Answer<Body>> =>
  sendWithSession<Body>(request).catch((error) => noAnswer('', String(error)));

const sendWithSession = async <Body>(request: HttpRequest): Promise<Answer<Body>> => {
  const requestNumber = ++requestCount;
  const backend = backendOf(request.url);
  if (!backend) return noAnswer('ERR_INVALID_URL', 'There is no such address');

  const access = backend === 'gateway' && shouldEngageAuth(request) ? await session.ensureToken() : {};
  if (access.failure !== undefined) return noAnswer('', access.failure);
  const send = async (token?: string) => {
    const headers = await getHeaders(backend, { ...request, token });
    return exchange<Body>(request, headers, request.timeout ?? timeoutOf(backend, request.url));
  };

  let token = access.token ?? request.token;
  let answer = await send(token);
  if (backend !== 'gateway') return answer;

  for (const isRetry of [false, true]) {
    if (answer.status !== 401 || !token) break;
    const renewed = await session.handleRefusal(token, isRetry);
    if (renewed.hasEnded) return { ok: false, status: 401, headers: {}, data: SESSION_ENDED };
    if (renewed.failure !== undefined) return noAnswer('', renewed.failure);
    token = renewed.token;
    if (token && !isRetry) answer = await send(token);
  }
  const isSuperseded = answer.ok && !(await startSession(answer.data, requestNumber));
  return isSuperseded ? { ok: false, status: 409, headers: {}, data: SUPERSEDED } : answer;
};

/** The number of requests so far, and the number of the one that started the session. */
let requestCount = 0;
let sessionRequestNumber = 0;

const timeoutOf = (backend: Backend, url: string) => {
  if (backend === 'cardProcessor') return requestLimits.freedomPayTimeout;
  const isOrder = backend === 'orderingPlatform' && /\/submit\b/.test(pathOf(url));
  return isOrder ? requestLimits.orderTimeout : requestLimits.timeout;
};

/** Whether to send the stored token. Sign-in and sign-up requests go without it. */
const shouldEngageAuth = ({ url, body }: HttpRequest) => {
  const path = pathOf(url);
  if (path.endsWith(TOKEN_PATH)) return body && 'grant_type' in body && body.grant_type === 'token-exchange-olo';
  return !path.endsWith('/register');
};

/**
 * Starts a session if the answer contains tokens: a sign-in, a sign-up or a completed profile. Of two such requests the
 * one sent later counts. Returns whether the answer still counts.
 */
const startSession = async (body: unknown, requestNumber: number) => {
  const data = isRecord(body) && isRecord(body.data) ? body.data : {};
  const { access_token: accessToken, refresh_token: refreshToken, audience_token } = data;
  const tokens = isText(accessToken) && isText(refreshToken) ? { accessToken, refreshToken } : undefined;
  if (!tokens && !isText(audience_token)) return true;
  if (requestNumber < sessionRequestNumber) return false;
  sessionRequestNumber = requestNumber;
  await session.start(tokens);
  return true;
};

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
