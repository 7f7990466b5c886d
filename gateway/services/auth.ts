import { Hono } from 'hono';
import type { IncompleteSession, Profile, Session } from '../../src/types/session.ts';
import type { Account } from '../accounts/accounts.ts';
import { findAccount, isComplete, register } from '../accounts/profile.ts';
import { accountOfSocial, checkPassword } from '../accounts/signIn.ts';
import { findSignIn, issueCompletionToken, issueTokens, type SignIn } from '../accounts/tokens.ts';
import { success } from '../answers.ts';
import { ApiError } from '../apiError.ts';
import { type Body, readBody, textOf } from '../body.ts';
import { type BrandContext, type BrandService, checkBot, memberOf, membersOnly } from '../caller.ts';
import { adoptGuestCarts, adoptGuestOrders } from '../carts/cartBook.ts';

/** Tokens for the member; what the guest of this device had in the cart is the member's from now on. */
export const beginSession = (c: BrandContext, account: Account, signIn?: SignIn) => {
  adoptGuestCarts(c.var.brand.book, c.var.owner.deviceId, account);
  return issueTokens(account, signIn);
};

export const authService = new Hono<BrandService>()
  .post('/token', async (c) => {
    const request = await readBody(c);
    const grant = grants.get(textOf(request.grant_type));
    if (!grant) throw new ApiError('400', 'This way to sign in is unknown.');
    return grant(c, request);
  })
  .post('/register', async (c) => {
    checkBot(c);
    const account = register(c.var.brand, await readBody(c));
    adoptGuestOrders(c.var.brand.book, c.var.owner.deviceId, account);
    return signedIn(c, account);
  })
  .post('/password/forgot', async (c) => {
    checkBot(c);
    if (!textOf((await readBody(c)).email)) throw new ApiError('400', 'Please enter an email address.');
    return success(c);
  })
  .delete('/logout', membersOnly, (c) => {
    const account = memberOf(c);
    account.signIns = account.signIns.filter((signIn) => signIn !== c.var.signIn);
    return success(c);
  });

type Grant = (c: BrandContext, request: Body) => Response;

const grants = new Map<string, Grant>([
  [
    'password',
    (c, { username, password }) => {
      checkBot(c);
      const account = findAccount(c.var.brand, textOf(username));
      return signedIn(c, checkPassword(account, password, c.var.brand.clock.now()));
    },
  ],
  [
    'token-exchange',
    (c, { subject_token_type, subject_token }) => {
      checkBot(c);
      const token = subject_token_type === 'facebook' ? textOf(subject_token) : '';
      return signedIn(c, accountOfSocial(c.var.brand.accounts, 'facebook', token));
    },
  ],
  [
    'authorization_code',
    (c, { code, user_profile }) => {
      checkBot(c);
      return signedIn(c, accountOfSocial(c.var.brand.accounts, 'apple', textOf(code), user_profile));
    },
  ],
  [
    'refresh_token',
    (c, { refresh_token }) => {
      const found = findSignIn(c.var.brand.accounts, 'refreshToken', textOf(refresh_token));
      if (!found) throw new ApiError('401', 'Your session has ended. Please sign in again.');
      return success(c, beginSession(c, found.account, found.signIn));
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

/** The session of a member; an account that lacks details gets only the means to add them. */
const signedIn = (c: BrandContext, account: Account) => {
  const member = memberPart(account.profile);
  if (!isComplete(account.profile) && !account.mayLackPhone) {
    const session: IncompleteSession = { ...issueCompletionToken(account), ...member };
    return success(c, session, { code: '206', message: 'Please complete your profile.' });
  }
  const session: Session = { ...beginSession(c, account), ...member };
  return success(c, session);
};

const memberPart = ({ user_id, first_name, last_name, email, phone, birthday, gender }: Profile) => ({
  user_id,
  first_name,
  last_name,
  email,
  phone,
  birthday,
  gender,
});
