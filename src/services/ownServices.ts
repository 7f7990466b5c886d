import type { ApiResponse, HttpResponse } from '@/types/envelope';
import { configuration } from './configuration';

/*
 * The method set for the own services, which wrap what they give: `T` is the answer's `data`. Left out, the call gives
 * nothing but its code.
 */

export const get = <T = never>(url: string, token?: string) => configuration.getMethod<ApiResponse<T>>(url, token);

export const post = <T = never>(
  url: string,
  body: object,
  token?: string,
  botCheckToken?: string,
  botCheckAction?: string,
  timeout?: number,
) => configuration.postMethod<ApiResponse<T>>(url, body, token, botCheckToken, botCheckAction, undefined, timeout);

export const put = <T = never>(
  url: string,
  body: object,
  token?: string,
  botCheckToken?: string,
  botCheckAction?: string,
) => configuration.putMethod<ApiResponse<T>>(url, body, token, botCheckToken, botCheckAction);

export const patch = <T = never>(url: string, body: object, token?: string) =>
  configuration.patchMethod<ApiResponse<T>>(url, body, token);

/** DELETE */
export const remove = async <T = never>(url: string, token?: string, botCheckToken?: string, botCheckAction?: string) =>
  bodyOf(await configuration.deleteMethod<ApiResponse<T>>(url, token, botCheckToken, botCheckAction));

const bodyOf = <Body extends object>(answer: Body | HttpResponse<Body>) => ('status' in answer ? answer.data : answer);
