import { requestLimits } from '@/config/requests';
import type { HttpResponse, TransportError } from '@/types/envelope';
import { type Destination, destinationOf, pathOf } from './destination';
import { type Call, type CallOptions, getHeaders } from './headers';
import { type Answer, exchange, noAnswer } from './http';
import { session } from './session/session';

/**
 * All requests to the backends use these methods. `Body` is the type of the answer. They never throw: on an error they
 * return its body, or a `TransportError` if it has none.
 */
export const configuration = {
  /** Returns undefined for successes other than 200. */
  getMethod: async <Body>(url: string) => onlyPlainSuccess(await call<Body>({ method: 'GET', url })),

  postMethod: async <Body>(url: string, body: object, options?: CallOptions): Promise<Body | TransportError> =>
    (await call<Body>({ method: 'POST', url, body, ...options })).data,

  /** Returns the whole response if it succeeds. */
  postMethodValidate: async <Body>(url: string, body: object): Promise<HttpResponse<Body> | Body | TransportError> => {
    const answer = await call<Body>({ method: 'POST', url, body });
    return answer.ok ? answer : answer.data;
  },

  putMethod: async <Body>(url: string, body: object, options?: CallOptions) =>
    onlyPlainSuccess(await call<Body>({ method: 'PUT', url, body, ...options })),

  patchMethod: async <Body>(url: string, body: object, options?: CallOptions) =>
    onlyPlainSuccess(await call<Body>({ method: 'PATCH', url, body, ...options })),

  /** Returns the whole response for successes other than 200, because a 204 has no body. */
  deleteMethod: async <Body>(
    url: string,
    options?: CallOptions,
  ): Promise<HttpResponse<Body> | Body | TransportError> => {
    const answer = await call<Body>({ method: 'DELETE', url, ...options });
    return answer.ok && answer.status !== 200 ? answer : answer.data;
  },
};

const TOKEN_PATH = '/auth/token';

/** The result of a request whose refusal has ended the session. */
const SESSION_ENDED: TransportError = { code: '', message: 'Redirected to login' };

/** The result of a sign-in that was answered after a newer one. */
const OVERTAKEN: TransportError = { code: '409', message: 'Overtaken by a later sign-in' };

const onlyPlainSuccess = <Body>(answer: Answer<Body>) =>
  (answer.ok && answer.status !== 200) || answer.data === SESSION_ENDED ? undefined : answer.data;

/** Turns an unexpected error into "no answer", so that the caller can go on. */
const call = <Body>(request: Call): Promise<Answer<Body>> =>
  ask<Body>(request).catch((error) => noAnswer('', String(error)));

const ask = async <Body>(request: Call): Promise<Answer<Body>> => {
  const turn = ++turns;
  const destination = destinationOf(request.url);
  if (!destination) return noAnswer('ERR_INVALID_URL', 'There is no such address');

  const bearer = destination === 'gateway' && shouldEngageAuth(request) ? await session.bearer() : {};
  if (bearer.failure !== undefined) return noAnswer('', bearer.failure);
  const send = async (token?: string) => {
    const headers = await getHeaders(destination, { ...request, token });
    return exchange<Body>(request, headers, request.timeout ?? timeoutOf(destination, request.url));
  };

  let token = bearer.token ?? request.token;
  let answer = await send(token);
  if (destination !== 'gateway') return answer;

  for (const isRetry of [false, true]) {
    if (answer.status !== 401 || !token) break;
    const next = await session.refuse(token, isRetry);
    if (next.hasEnded) return { ok: false, status: 401, headers: {}, data: SESSION_ENDED };
    if (next.failure !== undefined) return noAnswer('', next.failure);
    token = next.token;
    if (token && !isRetry) answer = await send(token);
  }
  const isOvertaken = answer.ok && !(await keepSession(answer.data, turn));
  return isOvertaken ? { ok: false, status: 409, headers: {}, data: OVERTAKEN } : answer;
};

/** Counts the requests, and remembers which one started the session. */
let turns = 0;
let sessionTurn = 0;

const timeoutOf = (destination: Destination, url: string) => {
  if (destination === 'cardProcessor') return requestLimits.freedomPayTimeout;
  const isOrder = destination === 'orderingPlatform' && /\/submit\b/.test(pathOf(url));
  return isOrder ? requestLimits.orderTimeout : requestLimits.timeout;
};

/** Whether to send the stored token. Sign-in and sign-up requests go without it. */
const shouldEngageAuth = ({ url, body }: Call) => {
  const path = pathOf(url);
  if (path.endsWith(TOKEN_PATH)) return body && 'grant_type' in body && body.grant_type === 'token-exchange-olo';
  return !path.endsWith('/register');
};

/**
 * Starts a session if the answer contains tokens: a sign-in, a sign-up or a completed profile. Of two such requests the
 * one sent later counts. Returns whether the answer still counts.
 */
const keepSession = async (body: unknown, turn: number) => {
  const data = isRecord(body) && isRecord(body.data) ? body.data : {};
  const { access_token: accessToken, refresh_token: refreshToken, audience_token } = data;
  const tokens = isText(accessToken) && isText(refreshToken) ? { accessToken, refreshToken } : undefined;
  if (!tokens && !isText(audience_token)) return true;
  if (turn < sessionTurn) return false;
  sessionTurn = turn;
  await session.begin(tokens);
  return true;
};

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
