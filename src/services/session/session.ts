import { keys } from '@/config/appConstants';
import { appleFacebookConsts } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { getItem } from '@/platform/keyValueStore';
import type { ApiResponse } from '@/types/envelope';
import type { RefreshRequest, SessionTokens } from '@/types/session';
import { createQueue } from '@/utils/queue';
import { fetchBotProof } from '../botCheck';
import { endpoints } from '../endpoints';
import { getHeaders, type HttpRequest } from '../headers';
import { exchange } from '../http';
import { createSession, type Renewal } from './stateMachine';
import { readTokens, removeTokens, type Tokens, writeTokens } from './storedTokens';

/** What the session asks of the rest of the app. */
export interface SessionCallbacks {
  /** New tokens from a sign-in or a renewal. The secure store already has them. */
  onTokens: (tokens: Tokens) => void;
  /** The services no longer accept the session: sign out and show why. Called once per session. */
  endSession: () => void;
  /** The profile has not been sent since the sign-in: send it with this access token. */
  sendProfile: (accessToken: string) => void;
}

/** Called once at the start. */
export const connectSession = (newCallbacks: SessionCallbacks) => {
  callbacks = newCallbacks;
  void session.start();
};

/** Signs out: removes the tokens, and ignores late answers. */
export const clearSession = async () => {
  session.signOut();
  await inTokenQueue(removeTokens);
};

/** Longer than for other requests, because the whole session depends on it. */
const REFRESH_LIMIT = 30_000;

let callbacks: SessionCallbacks | undefined;

/** Keeps a late write from restoring tokens that were removed. */
const inTokenQueue = createQueue();

/** Writes to the secure store first: the old refresh token no longer works, and the app may be killed at any moment. */
const saveTokens = async (tokens: Tokens) => {
  await inTokenQueue(() => writeTokens(tokens)).catch(() => console.warn('The tokens cannot be kept'));
  callbacks?.onTokens(tokens);
};

const renewTokens = async (refreshToken: string): Promise<Renewal> => {
  const body: RefreshRequest = {
    scope: appleFacebookConsts.passwordScope,
    grant_type: appleFacebookConsts.refreshTokenGrantType,
    refresh_token: refreshToken,
  };
  const request: HttpRequest = {
    method: 'POST',
    url: endpoints.refreshToken(),
    body,
    ...(await fetchBotProof(serviceConstants.reCAPTCHA.AUTH_TOKEN_ACTION)),
  };
  const headers = await getHeaders('gateway', request);
  const { status, data: answer } = await exchange<ApiResponse<SessionTokens>>(request, headers, REFRESH_LIMIT);
  if (answer.code === serviceConstants.response.successCode && answer.data?.access_token) {
    const { access_token, refresh_token } = answer.data;
    void ensureProfileSent(access_token);
    return { accessToken: access_token, refreshToken: refresh_token || undefined };
  }
  return /^40[013]/.test(answer.code) || /^40[013]/.test(String(status)) ? 'refused' : 'unreachable';
};

const ensureProfileSent = async (accessToken: string) => {
  const isSent = await getItem(keys.profileUpdate).catch(() => null);
  if (isSent !== 'true') callbacks?.sendProfile(accessToken);
};

export const session = createSession({
  readTokens,
  saveTokens,
  renewTokens,
  endSession: () => callbacks?.endSession(),
  pause: (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds)),
});
