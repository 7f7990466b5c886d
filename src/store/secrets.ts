import { readSecret, removeSecret, writeSecret } from '@/platform/secureStore';
import { readTokens, removeTokens } from '@/services/session/storedTokens';
import type { GiftCardEntry } from '@/types/customer';
import type { CurrentUser } from '@/types/session';
import type { RootState } from './state';

/** Parts of the state that only the secure store may keep, by their keys there. The session stores its own tokens. */
const secrets = {
  audienceToken: ({ cartReducer }: RootState) => cartReducer.user.userDetails?.audience_token ?? '',
  giftCards: ({ userReducer: { giftCardsList } }: RootState) =>
    giftCardsList.length ? JSON.stringify(giftCardsList) : '',
};
const entries = ['audienceToken', 'giftCards'] as const;

/** Stands for a gift card in the plain store. */
const hidden: GiftCardEntry = { pin: null, extra: { metadata: { lastfour: '', balance: 0 } } };

/** The state without secrets, for the plain store. */
export const stateWithoutSecrets = ({ cartReducer, userReducer, ...state }: RootState): RootState => {
  const { isLoggedIn, userDetails } = cartReducer.user;
  const noTokens = { access_token: undefined, refresh_token: undefined, audience_token: undefined };
  return {
    ...state,
    cartReducer: { ...cartReducer, user: { isLoggedIn, userDetails: userDetails && { ...userDetails, ...noTokens } } },
    userReducer: { ...userReducer, giftCardsList: userReducer.giftCardsList.map(() => hidden) },
  };
};

/** Writes the secrets that have changed since `kept`. */
export const writeStateSecrets = async (state: RootState, kept: RootState) => {
  for (const entry of entries) {
    const secret = secrets[entry](state);
    if (secret === secrets[entry](kept)) continue;
    await (secret ? writeSecret(entry, secret) : removeSecret(entry)).catch(warn);
  }
};

/** Restores a member's tokens, if they are still there. */
export const restoreTokens = async ({ userDetails, isLoggedIn }: CurrentUser): Promise<CurrentUser> => {
  if (!isLoggedIn) {
    // an iPhone keeps them even when the app is removed and installed again
    await Promise.all([removeTokens(), removeSecret('audienceToken')]).catch(warn);
    return {};
  }
  const tokens = await readTokens();
  // a complete account needs none, but the app may have been killed before it was removed
  if (tokens) await removeSecret('audienceToken').catch(warn);
  const audience_token = tokens ? undefined : await read('audienceToken');
  const { accessToken, refreshToken } = tokens ?? {};
  return {
    token: accessToken,
    refresh_token: refreshToken,
    isLoggedIn,
    userDetails: { ...userDetails, access_token: accessToken, refresh_token: refreshToken, audience_token },
  };
};

/**
 * Restores the gift cards. Without `known` ones, those in the secure store are left over from an earlier installation
 * or from a person whose cards could not be removed.
 */
export const readStoredGiftCards = async (known: GiftCardEntry[]): Promise<GiftCardEntry[]> => {
  if (!known.length) {
    await removeSecret('giftCards').catch(warn);
    return [];
  }
  try {
    return JSON.parse((await read('giftCards')) ?? '[]');
  } catch {
    return [];
  }
};

const read = async (entry: keyof typeof secrets) => (await readSecret(entry).catch(warn)) || undefined;

/** Does not log the error: it may contain a secret. */
const warn = () => console.warn('The secure store does not answer');
