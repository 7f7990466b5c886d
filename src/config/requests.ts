/** Time limits of requests, in milliseconds. */
export const requestLimits = {
  timeout: 10_000,
  /** For the second try, after the first had no answer. */
  retryTimeout: 4000,
  freedomPayTimeout: 35_000,
  /** For placing an order. */
  orderTimeout: 60_000,
  /** How long the services may still change a cart, or accept an order, after a request that got no answer. */
  lateTimeout: 120_000,
  /** How long reads may still come from a copy that lacks the last change. */
  copyDelay: 2000,
  timeoutErrorMessage: 'Sorry the time limit was reached, please try again',
  /** How many restaurants a search by text returns. */
  searchByTextLimit: 15,
} as const;

/** Fixed values in sign-in requests. */
export const appleFacebookConsts = {
  passwordGrantType: 'password',
  passwordScope: 'offline_access',
  tokenExchangeGrantType: 'token-exchange',
  facebookSubjectTokenType: 'facebook',
  authorization_code: 'authorization_code',
  refreshTokenGrantType: 'refresh_token',
} as const;
