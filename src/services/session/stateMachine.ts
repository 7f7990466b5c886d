import { withinTime } from '@/platform/timeLimit';
import { isTokenExpired } from './accessToken';
import type { Tokens } from './storedTokens';

/** What a request goes on with: the member's access token, none for a guest, or the reason why it must not go. */
export type Bearer = { token?: string; failure?: undefined } | { failure: string };

/** New tokens; the service takes the old ones no more; or nobody could tell. */
export type Renewal = { accessToken: string; refreshToken?: string } | 'refused' | 'unreachable';

export interface SessionNeeds {
  readTokens: () => Promise<Tokens | undefined>;
  /** Keeps a pair so that it is there after a restart. */
  keepTokens: (tokens: Tokens) => Promise<void>;
  renewTokens: (refreshToken: string) => Promise<Renewal>;
  /** Signs the member out whom the services no longer know. */
  endSession: () => void;
  pause: (milliseconds: number) => Promise<void>;
}

interface Refreshing {
  name: 'refreshing';
  /** What all waiting requests go on with. */
  outcome: Promise<Bearer>;
  settle: (outcome: Bearer) => void;
}

type State = { name: 'idle' } | Refreshing | { name: 'ended' };

const WAITING_LIMIT = 15_000;
const ATTEMPTS = 3;
/** One second after the first attempt, two after the second. */
const backoff = (attempt: number) => 1000 * 2 ** (attempt - 1);

const REFUSED = 'Authentication failed';

/**
 * The member's session. While an access token is renewed, all requests wait for that one refresh: a refresh token is
 * good only once. A lost connection leaves the session as it is; a refusal ends it, once until the next sign-in.
 */
export const createSession = (needs: SessionNeeds) => {
  let state: State = { name: 'idle' };
  /** The token that the last renewal replaced; requests that were sent with it can go again. */
  let replaced: string | undefined;
  /** The token that a service refused last, whatever the phone's clock says. */
  let refused: string | undefined;
  /** A new token that seems expired already: the phone's clock is fast, and only a service can tell. */
  let undated: string | undefined;

  const isOld = (accessToken: string) =>
    accessToken === refused || (accessToken !== undated && isTokenExpired(accessToken));

  const keep = async (tokens: Tokens) => {
    if (isTokenExpired(tokens.accessToken)) undated = tokens.accessToken;
    await needs.keepTokens(tokens);
  };

  const moveTo = (next: State, outcome: Bearer) => {
    const last = state;
    state = next;
    if (last.name === 'refreshing') last.settle(outcome);
  };

  const isEnded = () => state.name === 'ended';

  const end = () => {
    if (isEnded()) return;
    moveTo({ name: 'ended' }, { failure: REFUSED });
    needs.endSession();
  };

  const refresh = (): Refreshing => {
    let settle: Refreshing['settle'] = () => {};
    const outcome = new Promise<Bearer>((resolve) => {
      settle = resolve;
    });
    const own: Refreshing = { name: 'refreshing', outcome, settle };
    state = own;
    void renew(own);
    return own;
  };

  /** Stops as soon as the state is another: somebody has signed out or in meanwhile. */
  const renew = async (own: Refreshing) => {
    for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
      const tokens = await needs.readTokens();
      if (state !== own) return;
      if (!tokens?.refreshToken) return end();
      // another refresh came to its end while this one began
      if (!isOld(tokens.accessToken)) return moveTo({ name: 'idle' }, { token: tokens.accessToken });

      const renewal = await needs.renewTokens(tokens.refreshToken).catch((): Renewal => 'unreachable');
      if (state !== own) return;
      if (renewal === 'refused') return end();
      if (renewal !== 'unreachable') {
        const { accessToken, refreshToken = tokens.refreshToken } = renewal;
        replaced = tokens.accessToken;
        await keep({ accessToken, refreshToken });
        if (state === own) moveTo({ name: 'idle' }, { token: accessToken });
        return;
      }
      if (attempt < ATTEMPTS) await needs.pause(backoff(attempt));
    }
    if (state === own) moveTo({ name: 'idle' }, { failure: 'Maximum retries exceeded' });
  };

  const renewed = () => {
    const { outcome } = state.name === 'refreshing' ? state : refresh();
    return withinTime(outcome, WAITING_LIMIT).catch((): Bearer => ({ failure: 'Token refresh timeout' }));
  };

  return {
    /** The access token for a request, renewed when it is about to expire. */
    bearer: async (): Promise<Bearer> => {
      if (state.name === 'idle') {
        const tokens = await needs.readTokens();
        if (!tokens || !isOld(tokens.accessToken)) return { token: tokens?.accessToken };
      }
      return state.name === 'ended' ? {} : renewed();
    },

    /** A sign-in brought these tokens; an account that lacks details has none yet. */
    begin: async (tokens?: Tokens) => {
      replaced = undefined;
      moveTo({ name: 'idle' }, { token: tokens?.accessToken });
      if (tokens) await keep(tokens);
    },

    /**
     * A service refused a request that carried `bearer`. On a phone whose clock is slow the token may merely have expired:
     * gives the new token for another try. Without one the session has ended, unless the answer concerns an earlier one.
     */
    refuse: async (bearer: string, isRetry = false): Promise<Bearer & { hasEnded?: boolean }> => {
      const tokens = state.name === 'ended' ? undefined : await needs.readTokens();
      if (tokens && tokens.accessToken !== bearer) return bearer === replaced ? { token: tokens.accessToken } : {};
      if (!tokens || isRetry) {
        end();
        return { hasEnded: true };
      }
      refused = bearer;
      return { ...(await renewed()), hasEnded: isEnded() };
    },

    /** The member signed out. */
    leave: () => moveTo({ name: 'ended' }, { failure: REFUSED }),
  };
};
