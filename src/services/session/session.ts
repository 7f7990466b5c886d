import { keys } from '@/config/appConstants';
import { appleFacebookConsts } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { getItem } from '@/platform/keyValueStore';
import type { ApiResponse } from '@/types/envelope';
import type { RefreshRequest, SessionTokens } from '@/types/session';
import { inTurn } from '@/utils/inTurn';
import { proofOf } from '../botCheck';
import { endpoints } from '../endpoints';
import { type Call, getHeaders } from '../headers';
import { exchange } from '../http';
import { createSession, type Renewal } from './stateMachine';
import { readTokens, removeTokens, type Tokens, writeTokens } from './storedTokens';

/** What the session asks of the rest of the app. */
export interface SessionHost {
  /** New tokens from a sign-in or a renewal. The secure store already has them. */
  onTokens: (tokens: Tokens) => void;
  /** The services no longer accept the session: sign out and show why. Called once per session. */
  endSession: () => void;
  /** The profile has not been sent since the sign-in: send it with this access token. */
  sendProfile: (accessToken: string) => void;
}

/** Called once at the start. */
export const connectSession = (app: SessionHost) => {
  host = app;
  void session.begin();
};

/** Signs out: removes the tokens, and ignores late answers. */
export const forgetSession = async () => {
  session.leave();
  await inStore(removeTokens);
};

/** Longer than for other requests, because the whole session depends on it. */
const REFRESH_LIMIT = 30_000;

let host: SessionHost | undefined;

/** Keeps a late write from restoring tokens that were removed. */
const inStore = inTurn();

/** Writes to the secure store first: the old refresh token no longer works, and the app may be killed at any moment. */
const keepTokens = async (tokens: Tokens) => {
  await inStore(() => writeTokens(tokens)).catch(() => console.warn('The tokens cannot be kept'));
  host?.onTokens(tokens);
};

const renewTokens = async (refreshToken: string): Promise<Renewal> => {
  const body: RefreshRequest = {
    scope: appleFacebookConsts.passwordScope,
    grant_type: appleFacebookConsts.refreshTokenGrantType,
    refresh_token: refreshToken,
  };
  const call: Call = {
    method: 'POST',
    url: endpoints.refreshToken(),
    body,
    ...(await proofOf(serviceConstants.reCAPTCHA.AUTH_TOKEN_ACTION)),
  };
  const headers = await getHeaders('gateway', call);
  const { status, data: answer } = await exchange<ApiResponse<SessionTokens>>(call, headers, REFRESH_LIMIT);
  if (answer.code === serviceConstants.response.successCode && answer.data?.access_token) {
    const { access_token, refresh_token } = answer.data;
    void sendProfileAgain(access_token);
    return { accessToken: access_token, refreshToken: refresh_token || undefined };
  }
  return /^40[013]/.test(answer.code) || /^40[013]/.test(String(status)) ? 'refused' : 'unreachable';
};

const sendProfileAgain = async (accessToken: string) => {
  const isSent = await getItem(keys.profileUpdate).catch(() => null);
  if (isSent !== 'true') host?.sendProfile(accessToken);
};

export const session = createSession({
  readTokens,
  keepTokens,
  renewTokens,
  endSession: () => host?.endSession(),
  pause: (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds)),
});
