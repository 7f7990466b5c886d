import type { ApiResponse, HttpResponse } from '@/types/envelope';
import { configuration } from './configuration';
import type { RequestOptions } from './headers';

/*
 * The HTTP methods for our own services, which wrap their answers. `T` is the type of `data`; without it only the
 * answer's code counts.
 */

export const get = <T = never>(url: string) => configuration.getMethod<ApiResponse<T>>(url);

export const post = <T = never>(url: string, body: object, options?: RequestOptions) =>
  configuration.postMethod<ApiResponse<T>>(url, body, options);

export const put = <T = never>(url: string, body: object, options?: RequestOptions) =>
  configuration.putMethod<ApiResponse<T>>(url, body, options);

export const patch = <T = never>(url: string, body: object, options?: RequestOptions) =>
  configuration.patchMethod<ApiResponse<T>>(url, body, options);

/** Sends a DELETE; `delete` is a reserved word. */
export const remove = async <T = never>(url: string, options?: RequestOptions) =>
  bodyOf(await configuration.deleteMethod<ApiResponse<T>>(url, options));

const bodyOf = <Body extends object>(answer: Body | HttpResponse<Body>) => ('headers' in answer ? answer.data : answer);
