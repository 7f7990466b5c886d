const MARGIN = 2 * 60_000;

/** Whether the token expires within two minutes. A token without an expiry time never does. */
export const isTokenExpired = (accessToken: string) => {
  const expiry = expiryOf(accessToken);
  return expiry !== 0 && Date.now() >= expiry - MARGIN;
};

/** In milliseconds since 1970; 0 if the token has no expiry time. */
const expiryOf = (accessToken: string) => {
  try {
    const payload = accessToken.split('.')[1] ?? '';
    const { exp }: { exp?: unknown } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')));
    return typeof exp === 'number' ? exp * 1000 : 0;
  } catch {
    return 0;
  }
};
