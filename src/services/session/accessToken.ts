const MARGIN = 2 * 60_000;

/** Whether an access token is good for less than two minutes. One that does not say so never expires. */
export const isTokenExpired = (accessToken: string) => {
  const expiry = expiryOf(accessToken);
  return expiry !== 0 && Date.now() >= expiry - MARGIN;
};

/** In milliseconds since 1970; 0 when the token does not tell. */
const expiryOf = (accessToken: string) => {
  try {
    const payload = accessToken.split('.')[1] ?? '';
    const { exp }: { exp?: unknown } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')));
    return typeof exp === 'number' ? exp * 1000 : 0;
  } catch {
    return 0;
  }
};
