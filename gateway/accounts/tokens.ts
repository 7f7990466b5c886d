/** The tokens of sessions. Their expiry uses the system's clock, because the app compares it with the phone's. */
import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import type { SessionTokens } from '../../src/types/session.ts';
import type { Account } from './accounts.ts';

/** A member's sign-in on one device. */
export interface SignIn {
  id: string;
  /** Can be used once. */
  refreshToken: string;
  /** Tokens for the ordering platform and the payment processor. */
  platformToken: string;
  processorToken: string;
}

/** What a token can be used for: all services, or only to complete the profile. */
export type Audience = 'services' | 'completion';

interface Claims {
  sub: number;
  aud: Audience;
  sid: string;
  jti: string;
  /** The expiry in seconds. */
  exp: number;
}

/** Issues new tokens for a sign-in, by default for a new one. */
export const issueTokens = (account: Account, signIn: SignIn = createSignIn(account)): SessionTokens => {
  signIn.refreshToken = randomToken();
  return {
    access_token: sign(account, 'services', signIn.id),
    refresh_token: signIn.refreshToken,
    ...expiryOf(account),
  };
};

/** Issues the token for an account with an incomplete profile. */
export const issueCompletionToken = (account: Account) => ({
  audience_token: sign(account, 'completion', createSignIn(account).id),
  ...expiryOf(account),
});

export const verifyToken = (
  accounts: Account[],
  token: string,
  audience: Audience,
): { account: Account; signIn: SignIn } | undefined => {
  const [header, payload = '', signature] = token.split('.');
  if (header !== HEADER || signature !== signatureOf(payload)) return undefined;
  const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
  if (claims.aud !== audience || claims.exp * 1000 <= Date.now()) return undefined;
  const account = accounts.find(({ profile }) => profile.user_id === claims.sub);
  const signIn = account?.signIns.find(({ id }) => id === claims.sid);
  return account && signIn && { account, signIn };
};

/** Finds the sign-in with this refresh token, or with this token for another service. */
export const findSignIn = (accounts: Account[], tokenField: Exclude<keyof SignIn, 'id'>, token: string) => {
  for (const account of accounts) {
    const signIn = account.signIns.find((entry) => entry[tokenField] === token);
    if (signIn) return { account, signIn };
  }
  return undefined;
};

const SIGNING_KEY = randomBytes(32);
const HEADER = Buffer.from(JSON.stringify({ alg: 'HS256', typ: 'JWT' })).toString('base64url');

const randomToken = () => randomBytes(24).toString('base64url');

const signatureOf = (payload: string) =>
  createHmac('sha256', SIGNING_KEY).update(`${HEADER}.${payload}`).digest('base64url');

const sign = (account: Account, aud: Audience, sid: string) => {
  const exp = Math.floor(Date.now() / 1000) + account.accessSeconds;
  const claims: Claims = { sub: account.profile.user_id, aud, sid, jti: randomUUID(), exp };
  const payload = Buffer.from(JSON.stringify(claims)).toString('base64url');
  return `${HEADER}.${payload}.${signatureOf(payload)}`;
};

const expiryOf = ({ accessSeconds }: Account) => ({
  expires_in: accessSeconds,
  expires_at: new Date(Date.now() + accessSeconds * 1000).toISOString(),
});

const createSignIn = (account: Account): SignIn => {
  const signIn = {
    id: randomUUID(),
    refreshToken: randomToken(),
    platformToken: randomToken(),
    processorToken: randomToken(),
  };
  account.signIns.push(signIn);
  return signIn;
};
