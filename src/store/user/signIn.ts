import { requestLimits } from '@/config/links';
import { serviceConstants } from '@/config/serviceConstants';
import {
  analyticsLoyaltyCheck,
  analyticsSignInSuccessFailure,
  analyticsSignUpMethodSuccessFailure,
} from '@/services/analytics';
import { signInAPI, signUpAPI } from '@/services/authentication';
import type { AppleAccount } from '@/types/device';
import type { ApiPlain, ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import type { IncompleteSession, Session, SignUpRequest, UserDetails } from '@/types/session';
import { onStartOrder } from '../cart/slice';
import { whileEntering } from '../entering';
import { afterSilence, dataOf, isAnswered, type Refusal, refusalOf, type Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { type Credentials, readCredentials, removeCredentials, writeCredentials } from './credentials';
import { setBiometricSelection } from './slice';
import { startSession } from './startSession';

const { retryTimeout } = requestLimits;

/*
 * The ways into a member's session. Each gives what is known of the member: with an `audience_token` the account lacks
 * details, which come first. `screen` is where it happened, for analytics; a sign-up has events of its own and names none.
 * These are no operations, whose arguments every part of the store would see: among them are passwords.
 */

/** `wantsBiometrics`: whether the member is to come back by face or fingerprint; without it that stays as it was. */
export const signInUserWithMailPassword =
  (credentials: Credentials, screen: string, wantsBiometrics?: boolean): Thunk<UserDetails> =>
  async (dispatch) => {
    const entered = await dispatch(enterByPassword(credentials, screen));
    if (!entered.ok) return entered;
    // where their next order goes is to be confirmed before it begins
    dispatch(onStartOrder(true));
    await dispatch(keepCredentials(credentials, wantsBiometrics));
    return entered;
  };

/**
 * Signs in with what was kept, once the phone has recognised its owner; `onKnown` hears then who that is. The refusal's code
 * is "cancelled" when the owner did not want that, "refused" when the phone did not know them, and "forgotten" when it has
 * nothing any more. A password that is no longer right is forgotten: tried again and again it would lock the account.
 */
export const signInWithBiometrics =
  (screen: string, onKnown?: (email: string) => void): Thunk<UserDetails> =>
  async (dispatch) => {
    const credentials = await readCredentials();
    if (typeof credentials === 'object') {
      onKnown?.(credentials.email);
      const entered = await dispatch(enterByPassword(credentials, screen));
      if (!entered.ok && entered.code === serviceConstants.response.badRequestCode) await dispatch(turnBiometricsOff());
      return entered;
    }
    // another face or finger than before makes the phone forget them
    if (!credentials) await dispatch(turnBiometricsOff());
    return { ...refusalOf(undefined), code: credentials ?? 'forgotten' };
  };

export const signInWithFacebook =
  (accessToken: string, screen?: string): Thunk<UserDetails> =>
  (dispatch) =>
    dispatch(enter('facebook', (timeout) => signInAPI.signInWithFacebookToken(accessToken, timeout), screen));

export const signInWithApple =
  ({ code, firstName, lastName, userId }: AppleAccount, screen?: string): Thunk<UserDetails> =>
  (dispatch) =>
    dispatch(enter('apple', () => signInAPI.signInWithAppleToken(code, firstName, lastName, userId), screen));

/** `wantsBiometrics`: whether the new member is to come back by face or fingerprint, where they were asked. */
export const handleUserSignUp =
  ({ birthday, birthmonth, ...registration }: SignUpRequest, wantsBiometrics?: boolean): Thunk<UserDetails> =>
  async (dispatch, getState) => {
    const details = { ...registration, ...(birthday && birthmonth && { birthday, birthmonth }) };
    const entered = await whileEntering(async () => {
      const signedUp = await register(details, samePerson(getState));
      return signedUp.ok ? dispatch(startSession(signedUp.value)) : signedUp;
    });
    analyticsSignUpMethodSuccessFailure(entered.ok ? 'success' : 'failure', 'email', 'sign_up');
    if (!entered.ok) return entered;
    analyticsLoyaltyCheck('enabled');
    await dispatch(keepCredentials(registration, wantsBiometrics));
    return entered;
  };

/**
 * The addresses whose accounts did not take the password of a sign-up: one that was known to be there, and one of which
 * nobody could tell. To ask again and again would lock them.
 */
const refused = { known: '', unknown: '' };

/**
 * Makes an account, or finds that it is there: made by a try whose answer was lost, also when the phone itself has sent the
 * request again and only the second answer arrives.
 */
const register = async (registration: SignUpRequest, isWanted: () => boolean): Promise<Outcome<UserDetails>> => {
  const { email, password } = registration;
  const answer = dataOf<UserDetails>(mendable(await signUpAPI.userSignup(registration)));
  const isTaken = !answer.ok && signUpFailureKind(answer) === 'email';
  const certainty = isTaken ? 'known' : 'unknown';
  if (answer.ok || (isAnswered(answer) && !isTaken) || refused[certainty] === email || !isWanted()) return answer;
  const found = dataOf<UserDetails>(await signInAPI.signInWithEmailPassword(email, password, retryTimeout));
  if (found.ok) return found;
  if (found.code === serviceConstants.response.badRequestCode) refused[certainty] = email;
  return answer;
};

/** Of several refusals the one comes first that is put right at the earliest step. */
const mendable = <T extends Partial<Pick<ApiPlain, 'code' | 'errors'>>>(answer: T): T => {
  const { code = '', errors } = answer;
  const stepOf = (error: NonNullable<typeof errors>[number]) =>
    ['email', 'phone', 'other'].indexOf(
      signUpFailureKind({ code, message: typeof error === 'string' ? error : error.message }),
    );
  return errors ? { ...answer, errors: [...errors].sort((one, other) => stepOf(one) - stepOf(other)) } : answer;
};

/** Whether an account is what a sign-up has made, and not one that its owner had before. */
export const isMadeOf = ({ phone }: SignUpRequest, member: UserDetails) => Number(member.phone) === phone;

/** Which step of the sign-up can put a refusal right. */
export const signUpFailureKind = ({ code, message }: Refusal): 'email' | 'phone' | 'other' => {
  if (/^email (is already registered|has already been taken)/i.test(message)) return 'email';
  return code === '422' || /phone has already been taken|deactivated/i.test(message) ? 'phone' : 'other';
};

/** From now on the member signs in by the password alone. */
export const turnBiometricsOff = () => async (dispatch: AppDispatch) => {
  dispatch(setBiometricSelection({ isBiometricsEnabled: false }));
  await removeCredentials().catch(warn);
};

const enterByPassword = ({ email, password }: Credentials, screen: string) =>
  enter('email', (timeout) => signInAPI.signInWithEmailPassword(email, password, timeout), screen);

const enter =
  (
    method: 'email' | 'facebook' | 'apple',
    send: (timeout?: number) => Promise<ApiResponse<Session | IncompleteSession>>,
    screen?: string,
  ): Thunk<UserDetails> =>
  async (dispatch, getState) => {
    const isWanted = samePerson(getState);
    const ask = async (timeout?: number) => dataOf<UserDetails>(await send(timeout));
    // the guest's cart may be the member's already; Apple's code is good only once
    const askAgain = async () => (method !== 'apple' && isWanted() ? ask(retryTimeout) : undefined);
    const entered = await whileEntering(async () => {
      const signedIn = await afterSilence(await ask(), askAgain);
      return signedIn.ok ? dispatch(startSession(signedIn.value)) : signedIn;
    });
    if (screen) analyticsSignInSuccessFailure(method, entered.ok ? 'success' : 'failure', screen);
    return entered;
  };

/** Tells later whether nobody has come in or gone since: no try is made again over another that went well. */
const samePerson = (getState: () => RootState) => {
  const { user } = getState().cartReducer;
  return () => getState().cartReducer.user === user;
};

/** Only for whoever signs in by face or fingerprint; who refuses it now does so no more. */
const keepCredentials =
  ({ email, password }: Credentials, wantsBiometrics?: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    if (wantsBiometrics) dispatch(setBiometricSelection({ isBiometricsEnabled: true }));
    else if (wantsBiometrics === false) await dispatch(turnBiometricsOff());
    if (!getState().userReducer.isBiometricsEnabled) return;
    await writeCredentials({ email, password }).catch(() => dispatch(turnBiometricsOff()));
  };

/** The error itself may quote the password. */
const warn = () => console.warn('The secure store does not answer');
