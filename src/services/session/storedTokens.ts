import { keys } from '@/config/appConstants';
import { readSecret, removeSecret, writeSecret } from '@/platform/secureStore';

export interface Tokens {
  accessToken: string;
  refreshToken: string;
}

/** The member's tokens in the secure store, the only place where they are kept between launches. */
export const readTokens = async (): Promise<Tokens | undefined> => {
  try {
    const text = await readSecret(keys.token);
    const { accessToken, refreshToken } = JSON.parse(text?.replaceAll('\u000f', '') || '{}');
    return accessToken ? { accessToken: String(accessToken), refreshToken: String(refreshToken ?? '') } : undefined;
  } catch {
    // do not log the error: it may contain the tokens
    console.warn('The stored tokens cannot be read');
    return undefined;
  }
};

export const writeTokens = (tokens: Tokens) => writeSecret(keys.token, JSON.stringify(tokens));

export const removeTokens = () => removeSecret(keys.token);
