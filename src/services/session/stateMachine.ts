import { withinTime } from '@/platform/timeLimit';
import { isTokenExpired } from './accessToken';
import type { Tokens } from './storedTokens';

/** What a request may use: the member's access token, none for a guest, or the reason why it must not be sent. */
export type Bearer = { token?: string; failure?: undefined } | { failure: string };

/** New tokens; "refused" if the old ones are no longer accepted; "unreachable" if there was no answer. */
export type Renewal = { accessToken: string; refreshToken?: string } | 'refused' | 'unreachable';

export interface SessionNeeds {
  readTokens: () => Promise<Tokens | undefined>;
  /** Stores the tokens for the next launch. */
  keepTokens: (tokens: Tokens) => Promise<void>;
  renewTokens: (refreshToken: string) => Promise<Renewal>;
  /** Signs out a member whose session the services no longer accept. */
  endSession: () => void;
  pause: (milliseconds: number) => Promise<void>;
}

interface Refreshing {
  name: 'refreshing';
  /** The result that all waiting requests get. */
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
 * The member's session. A refresh token works only once, so all requests wait for a single renewal. A lost connection
 * does not end the session, a refusal does.
 */
export const createSession = (needs: SessionNeeds) => {
  let state: State = { name: 'idle' };
  /** The token before the last renewal. Requests that were sent with it can be repeated. */
  let replaced: string | undefined;
  /** The last token that a service refused, whatever the phone's clock says. */
  let refused: string | undefined;
  /** A new token that already looks expired. The phone's clock is fast, so only a service can tell. */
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

  /** Stops if the user has signed in or out meanwhile. */
  const renew = async (own: Refreshing) => {
    for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
      const tokens = await needs.readTokens();
      if (state !== own) return;
      if (!tokens?.refreshToken) return end();
      // another renewal has finished in the meantime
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
    /** The access token for a request, renewed if it is about to expire. */
    bearer: async (): Promise<Bearer> => {
      if (state.name === 'idle') {
        const tokens = await needs.readTokens();
        if (!tokens || !isOld(tokens.accessToken)) return { token: tokens?.accessToken };
      }
      return state.name === 'ended' ? {} : renewed();
    },

    /** Starts a session with the tokens of a sign-in. An account that lacks details has none yet. */
    begin: async (tokens?: Tokens) => {
      replaced = undefined;
      moveTo({ name: 'idle' }, { token: tokens?.accessToken });
      if (tokens) await keep(tokens);
    },

    /**
     * Called when a service refused a request sent with `bearer`. If the token had merely expired, which a slow clock
     * can hide, returns a new token for a second try. Otherwise the session has ended, unless the answer belongs to an
     * earlier session.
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

    /** Called when the member signs out. */
    leave: () => moveTo({ name: 'ended' }, { failure: REFUSED }),
  };
};
