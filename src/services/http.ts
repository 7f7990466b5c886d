import axios, { AxiosError, type AxiosRequestConfig } from 'axios';
import { requestLimits } from '@/config/links';
import type { HttpResponse, TransportError } from '@/types/envelope';
import type { Call, Headers } from './headers';
import { logRequest } from './requestLog';

/** Tests give it the gateway in place of the network. */
export const httpClient = axios.create({
  responseType: 'json',
  validateStatus: null,
  transitional: { clarifyTimeoutError: true, silentJSONParsing: false },
});

/** How a call ended; `status` is 0 when nobody answered. */
export type Answer<Body> = ({ ok: true } & HttpResponse<Body>) | ({ ok: false } & HttpResponse<Body | TransportError>);

/** Sends a call as it is. Never fails: what went wrong is the answer. */
export const exchange = async <Body>(
  { method, url, body }: Call,
  headers: Headers,
  timeout = 0,
): Promise<Answer<Body>> => {
  const logAnswer = logRequest({ method, url, headers, body });
  const answer = await send<Body>({ method, url, data: body, headers, timeout });
  logAnswer(answer);
  return answer;
};

/** An answer that never came. */
export const noAnswer = (code: string, message: string): Answer<never> => ({
  ok: false,
  status: 0,
  headers: {},
  data: { code, message },
});

const send = async <Body>(request: AxiosRequestConfig): Promise<Answer<Body>> => {
  try {
    const { status, headers, data } = await httpClient.request<Body>(request);
    if (status >= 200 && status < 300) return { ok: true, status, headers: plain(headers), data };
    return data ? { ok: false, status, headers: plain(headers), data } : emptyAnswer(status);
  } catch (error) {
    if (!axios.isAxiosError(error)) return noAnswer('', String(error));
    // an answer that cannot be read, such as the sign-in page of a public network
    if (error.response) return emptyAnswer(error.response.status);
    return error.code === AxiosError.ETIMEDOUT
      ? noAnswer('ECONNABORTED', requestLimits.timeoutErrorMessage)
      : noAnswer(error.code ?? AxiosError.ERR_NETWORK, error.message);
  }
};

const plain = (headers: object) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]));

/** Nothing came back but a status. */
const emptyAnswer = (status: number): Answer<never> => ({
  ok: false,
  status,
  headers: {},
  data: { code: '', message: `Request failed with status code ${status}`, response: { status, data: '' } },
});
