import { withTimeLimit } from '@/platform/timeLimit';
import { isTokenExpired } from './accessToken';
import type { Tokens } from './storedTokens';

/** What a request may use: the member's access token, none for a guest, or the reason why it must not be sent. */
export type Bearer = { token?: string; failure?: undefined } | { failure: string };

/** New tokens; "refused" if the old ones are no longer accepted; "unreachable" if there was no answer. */
export type Renewal = { accessToken: string; refreshToken?: string } | 'refused' | 'unreachable';

export interface SessionDependencies {
  readTokens: () => Promise<Tokens | undefined>;
  /** Stores the tokens for the next launch. */
  saveTokens: (tokens: Tokens) => Promise<void>;
  renewTokens: (refreshToken: string) => Promise<Renewal>;
  /** Signs out a member whose session the services no longer accept. */
  endSession: () => void;
  pause: (milliseconds: number) => Promise<void>;
}

interface Renewing {
  name: 'renewing';
  /** The result that all waiting requests get. */
  result: Promise<Bearer>;
  settle: (result: Bearer) => void;
}

type State = { name: 'idle' } | Renewing | { name: 'ended' };

const MAX_WAIT = 15_000;
const MAX_ATTEMPTS = 3;
/** One second after the first attempt, two after the second. */
const backoff = (attempt: number) => 1000 * 2 ** (attempt - 1);

const REFUSED = 'Authentication failed';

/**
 * The member's session. A refresh token works only once, so all requests wait for a single renewal. A lost connection
 * does not end the session, a refusal does.
 */
export const createSession = (dependencies: SessionDependencies) => {
  let state: State = { name: 'idle' };
  /** The token before the last renewal. Requests that were sent with it can be repeated. */
  let previousToken: string | undefined;
  /** The last token that a service refused, whatever the phone's clock says. */
  let refusedToken: string | undefined;
  /** A new token that already looks expired. The phone's clock is fast, so only a service can tell. */
  let trustedToken: string | undefined;

  const mustRenew = (accessToken: string) =>
    accessToken === refusedToken || (accessToken !== trustedToken && isTokenExpired(accessToken));

  const saveTokens = async (tokens: Tokens) => {
    if (isTokenExpired(tokens.accessToken)) trustedToken = tokens.accessToken;
    await dependencies.saveTokens(tokens);
  };

  const changeState = (next: State, result: Bearer) => {
    const previous = state;
    state = next;
    if (previous.name === 'renewing') previous.settle(result);
  };

  const isEnded = () => state.name === 'ended';

  const end = () => {
    if (isEnded()) return;
    changeState({ name: 'ended' }, { failure: REFUSED });
    dependencies.endSession();
  };

  const startRenewal = (): Renewing => {
    let settle: Renewing['settle'] = () => {};
    const result = new Promise<Bearer>((resolve) => {
      settle = resolve;
    });
    const renewing: Renewing = { name: 'renewing', result, settle };
    state = renewing;
    void runRenewal(renewing);
    return renewing;
  };

  /** Stops if the user has signed in or out meanwhile. */
  const runRenewal = async (renewing: Renewing) => {
    for (let attempt = 1; attempt <= MAX_ATTEMPTS; attempt++) {
      const tokens = await dependencies.readTokens();
      if (state !== renewing) return;
      if (!tokens?.refreshToken) return end();
      // another renewal has finished in the meantime
      if (!mustRenew(tokens.accessToken)) return changeState({ name: 'idle' }, { token: tokens.accessToken });

      const renewal = await dependencies.renewTokens(tokens.refreshToken).catch((): Renewal => 'unreachable');
      if (state !== renewing) return;
      if (renewal === 'refused') return end();
      if (renewal !== 'unreachable') {
        const { accessToken, refreshToken = tokens.refreshToken } = renewal;
        previousToken = tokens.accessToken;
        await saveTokens({ accessToken, refreshToken });
        if (state === renewing) changeState({ name: 'idle' }, { token: accessToken });
        return;
      }
      if (attempt < MAX_ATTEMPTS) await dependencies.pause(backoff(attempt));
    }
    if (state === renewing) changeState({ name: 'idle' }, { failure: 'Maximum retries exceeded' });
  };

  const awaitRenewal = () => {
    const { result } = state.name === 'renewing' ? state : startRenewal();
    return withTimeLimit(result, MAX_WAIT).catch((): Bearer => ({ failure: 'Token refresh timeout' }));
  };

  return {
    /** The access token for a request, renewed if it is about to expire. */
    ensureToken: async (): Promise<Bearer> => {
      if (state.name === 'idle') {
        const tokens = await dependencies.readTokens();
        if (!tokens || !mustRenew(tokens.accessToken)) return { token: tokens?.accessToken };
      }
      return state.name === 'ended' ? {} : awaitRenewal();
    },

    /** Starts a session with the tokens of a sign-in. An account that lacks details has none yet. */
    start: async (tokens?: Tokens) => {
      previousToken = undefined;
      changeState({ name: 'idle' }, { token: tokens?.accessToken });
      if (tokens) await saveTokens(tokens);
    },

    /**
     * Called when a service refused a request sent with `accessToken`. If the token had merely expired, which a slow
     * clock can hide, returns a new token for a second try. Otherwise the session has ended, unless the answer belongs
     * to an earlier session.
     */
    handleRefusal: async (accessToken: string, isRetry = false): Promise<Bearer & { hasEnded?: boolean }> => {
      const tokens = state.name === 'ended' ? undefined : await dependencies.readTokens();
      if (tokens && tokens.accessToken !== accessToken)
        return accessToken === previousToken ? { token: tokens.accessToken } : {};
      if (!tokens || isRetry) {
        end();
        return { hasEnded: true };
      }
      refusedToken = accessToken;
      return { ...(await awaitRenewal()), hasEnded: isEnded() };
    },

    /** Called when the member signs out. */
    signOut: () => changeState({ name: 'ended' }, { failure: REFUSED }),
  };
};
