import type { Context, MiddlewareHandler } from 'hono';
import type { Account } from './accounts/accounts.ts';
import { type Audience, type SignIn, verifyToken } from './accounts/tokens.ts';
import { ApiError } from './apiError.ts';
import type { Owner } from './carts/cartDatabase.ts';
import type { BrandState, CurrentState, GatewayState } from './state.ts';

/** The variables that `readCaller` sets for the brands' services, such as `c.var.brand`. */
export interface BrandEnv {
  Variables: {
    state: GatewayState;
    brand: BrandState;
    /** The caller, as the owner of carts and orders. */
    owner: Owner;
    /** Undefined for a guest. */
    account: Account | undefined;
    /** The member's sign-in on this device. */
    signIn: SignIn | undefined;
  };
}

export type BrandContext = Context<BrandEnv>;

/** Reads brand, device and member from the headers. Rejects calls without a valid brand, device or token. */
export const readCaller =
  (current: CurrentState): MiddlewareHandler<BrandEnv> =>
  async (c, next) => {
    const { state } = current;
    const name = c.req.header('X-ORVALIS-BRAND');
    if (name !== 'pomelin' && name !== 'doviks') throw new ApiError('400', 'This brand is unknown.');
    const deviceId = c.req.header('X-ORVALIS-APP-DEVICEID');
    if (!deviceId) throw new ApiError('400', 'The device id is missing.');

    const brand = state.brands[name];
    const authorization = c.req.header('Authorization');
    const token = authorization?.replace(/^Bearer\s*/, '');
    const member = token === undefined ? undefined : verifyToken(brand.accounts, token, audienceOf(c));
    if (authorization !== undefined && !member)
      throw new ApiError('401', 'Your session has ended. Please sign in again.');

    c.set('state', state);
    c.set('brand', brand);
    c.set('account', member?.account);
    c.set('signIn', member?.signIn);
    c.set('owner', { userId: member?.account.profile.user_id, deviceId });
    await next();
  };

/** Rejects guests. */
export const membersOnly: MiddlewareHandler<BrandEnv> = async (c, next) => {
  memberOf(c);
  await next();
};

/** The calling member's account. Rejects guests. */
export const memberOf = (c: BrandContext): Account => {
  if (!c.var.account) throw new ApiError('403', 'Please sign in.');
  return c.var.account;
};

/** Rejects a call without a valid token of the bot check. */
export const botChecked: MiddlewareHandler<BrandEnv> = async (c, next) => {
  checkBot(c);
  await next();
};

export const checkBot = (c: BrandContext) => {
  const token = c.req.header('x-orvalis-recaptcha');
  if (!token || token === 'dev-bot-bad') throw new ApiError('409', 'The bot check failed. Please try again.');
};

/** Only the call that completes a profile accepts the token of an incomplete account. */
const audienceOf = (c: BrandContext): Audience =>
  c.req.method === 'PATCH' && c.req.path.endsWith('/user/profile') ? 'completion' : 'services';
