import { keys } from '@/config/appConstants';
import { appleFacebookConsts } from '@/config/links';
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

/** What the session changes in the rest of the app. The secure store is its own business. */
export interface SessionHost {
  /** New tokens, which the secure store has already: those of a sign-in or of a refresh. */
  onTokens: (tokens: Tokens) => void;
  /** The services no longer know the member: sign out and say so. Comes once until the next sign-in. */
  endSession: () => void;
  /** The profile has not been sent since the sign-in: send it with this access token. */
  sendProfile: (accessToken: string) => void;
}

/** Tells the session, once at the start, whom it works for. */
export const connectSession = (app: SessionHost) => {
  host = app;
  void session.begin();
};

/** Signs the member out of the session: its tokens are gone, and late answers change nothing. */
export const forgetSession = async () => {
  session.leave();
  await inStore(removeTokens);
};

/** Of a refresh: the whole session hangs on it. */
const REFRESH_LIMIT = 30_000;

let host: SessionHost | undefined;

/** So that tokens on their way into the secure store do not come after their removal. */
const inStore = inTurn();

/** The secure store comes first: the old refresh token is used up, and the app may be closed at any moment. */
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
