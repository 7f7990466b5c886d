/** The envelope of our own services' answers. Outside services have none. */

export interface ServiceError {
  message: string;
  /** Only in the validation of a cart: the product, and how many of it are left. */
  productId?: string;
  quantity?: number;
}

export interface ApiSuccess<T> {
  /** "206" only after a sign-in: details of the account are missing. */
  code: '200' | '206';
  message: string;
  data: T;
  /** Only for lists of rewards. */
  count?: number;
  errors?: undefined;
}

/** An answer without `data`: an error, or a success if `code` is "200". */
export interface ApiStatus {
  code: string;
  message: string;
  data?: undefined;
  count?: undefined;
  /** Texts come only from the rewards service. */
  errors?: (ServiceError | string)[];
  /** Why there is no session with the payment processor. */
  detail?: string;
}

export type ApiResponse<T = never> = ApiSuccess<T> | ApiStatus;

/** There was no answer in time, or an empty one. */
export interface TransportError extends ApiStatus {
  /** Only for an empty answer. */
  response?: { status: number; data: '' };
}

/** An answer with its status and headers. */
export interface HttpResponse<Body> {
  status: number;
  headers: Record<string, string>;
  data: Body;
}
