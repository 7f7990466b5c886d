/** What an answer of the own services is wrapped in. Outside services have bodies of their own. */

export interface ServiceError {
  message: string;
  /** Cart validation names the line's product and how many of it are left. */
  productId?: string;
  quantity?: number;
}

export interface ApiSuccess<T> {
  /** "206" only at sign-in: the account lacks details. */
  code: '200' | '206';
  message: string;
  data: T;
  /** Only reward lists are counted. */
  count?: number;
  errors?: undefined;
}

/** An answer without `data`: a refusal, or with `code` "200" the success of a call that gives nothing back. */
export interface ApiPlain {
  code: string;
  message: string;
  data?: undefined;
  count?: undefined;
  /** The rewards service alone sends plain texts. */
  errors?: (ServiceError | string)[];
  /** The reason why there is no session with the payment processor. */
  detail?: string;
}

export type ApiResponse<T = never> = ApiSuccess<T> | ApiPlain;

/** A request that brought no body back: nobody answered in time, or the answer was empty. */
export interface TransportError extends ApiPlain {
  /** Only when there was an answer. */
  response?: { status: number; data: '' };
}

/** A whole answer. */
export interface HttpResponse<Body> {
  status: number;
  headers: Record<string, string>;
  data: Body;
}
