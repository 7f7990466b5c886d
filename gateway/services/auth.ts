/*
 * Signs members in and out. `/token` picks a grant by the request's `grant_type`; the password and
 * social grants find an account and, like registering, end in `answerSignIn`. That gives a
 * complete account a session through `startSession`, and an incomplete one only a token for
 * completing its profile. A refresh goes straight to `startSession` with the sign-in it already
 * has.
 */
import { Hono } from 'hono';
import type { IncompleteSession, Profile, Session } from '../../src/types/session.ts';
import type { Account } from '../accounts/accounts.ts';
import { findAccount, isComplete, register } from '../accounts/profile.ts';
import { checkPassword, socialAccount } from '../accounts/signIn.ts';
import { findSignIn, issueCompletionToken, issueTokens, type SignIn } from '../accounts/tokens.ts';
import { success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { type Body, readBody, textOf } from '../body.ts';
import { type BrandContext, type BrandEnv, checkBot, memberOf, membersOnly } from '../caller.ts';
import { adoptGuestCarts, adoptGuestOrders } from '../carts/cartDatabase.ts';

/** Issues the member's tokens, and gives the guest carts of this device to the member. */
export const startSession = (c: BrandContext, account: Account, signIn?: SignIn) => {
  adoptGuestCarts(c.var.brand.database, c.var.owner.deviceId, account);
  return issueTokens(account, signIn);
};

export const authService = new Hono<BrandEnv>()
  .post('/token', async (c) => {
    const request = await readBody(c);
    const grant = grants.get(textOf(request.grant_type));
    if (!grant) throw new ApiError('400', 'This grant type is unknown.');
    return grant(c, request);
  })
  .post('/register', async (c) => {
    checkBot(c);
    const account = register(c.var.brand, await readBody(c));
    // Sign-ins in this service take over guest carts, but guest orders move only here. This comes
    // before the answer, so it also happens if the new profile is still incomplete.
    adoptGuestOrders(c.var.brand.database, c.var.owner.deviceId, account);
    return answerSignIn(c, account);
  })
  .post('/password/forgot', async (c) => {
    checkBot(c);
    if (!textOf((await readBody(c)).email)) throw new ApiError('400', 'Please enter an email address.');
    return success(c);
  })
  .delete('/logout', membersOnly, (c) => {
    const account = memberOf(c);
    // Compares by identity and removes just the sign-in that made this call, so the account's
    // other sign-ins stay.
    account.signIns = account.signIns.filter((signIn) => signIn !== c.var.signIn);
    return success(c);
  });

/** A way to get tokens. */
type Grant = (c: BrandContext, request: Body) => Response;

/**
 * A map finds nothing for a `grant_type` such as "constructor", which a plain object would find on
 * its prototype. It can stand below the service because handlers read it only when a call arrives.
 */
const grants = new Map<string, Grant>([
  [
    'password',
    (c, { username, password }) => {
      checkBot(c);
      const account = findAccount(c.var.brand, textOf(username));
      return answerSignIn(c, checkPassword(account, password, c.var.brand.clock.now()));
    },
  ],
  [
    'token-exchange',
    (c, { subject_token_type, subject_token }) => {
      checkBot(c);
      const token = subject_token_type === 'facebook' ? textOf(subject_token) : '';
      return answerSignIn(c, socialAccount(c.var.brand.accounts, 'facebook', token));
    },
  ],
  [
    'authorization_code',
    (c, { code, user_profile }) => {
      checkBot(c);
      return answerSignIn(c, socialAccount(c.var.brand.accounts, 'apple', textOf(code), user_profile));
    },
  ],
  [
    'refresh_token',
    (c, { refresh_token }) => {
      const session = findSignIn(c.var.brand.accounts, 'refreshToken', textOf(refresh_token));
      if (!session) throw new ApiError('401', 'Your session has ended. Please sign in again.');
      // The known sign-in goes along to `issueTokens`, while a new sign-in passes none. The answer
      // holds the tokens without the member's details.
      return success(c, startSession(c, session.account, session.signIn));
    },
  ],
  [
    'token-exchange-olo',
    (c) => {
      memberOf(c);
      return success(c, { authtoken: c.var.signIn?.platformToken });
    },
  ],
]);

/** Answers with a session. An incomplete account only gets a token to complete its profile. */
const answerSignIn = (c: BrandContext, account: Account) => {
  const member = memberDetails(account.profile);
  if (!isComplete(account.profile) && !account.mayLackPhone) {
    const session: IncompleteSession = { ...issueCompletionToken(account), ...member };
    return success(c, session, { code: '206', message: 'Please complete your profile.' });
  }
  const session: Session = { ...startSession(c, account), ...member };
  return success(c, session);
};

/**
 * Names each field, so anything else in the profile stays out of the answer.
 */
const memberDetails = ({ user_id, first_name, last_name, email, phone, birthday, gender }: Profile) => ({
  user_id,
  first_name,
  last_name,
  email,
  phone,
  birthday,
  gender,
});
