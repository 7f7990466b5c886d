import { requestLimits } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import {
  analyticsLoyaltyCheck,
  analyticsSignInSuccessFailure,
  analyticsSignUpMethodSuccessFailure,
} from '@/services/analytics';
import { signInAPI, signUpAPI } from '@/services/authentication';
import type { AppleAccount } from '@/types/device';
import type { ApiResponse, ApiStatus } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import type { IncompleteSession, Session, SignUpRequest, UserDetails } from '@/types/session';
import { onStartOrder } from '../cart/slice';
import { dataOf, isRefused, type Refusal, refusalOf, resolveLostAnswer, type Thunk } from '../operation';
import { delayCartRequestsDuringSignIn } from '../signInGate';
import type { AppDispatch, RootState } from '../state';
import {
  type Credentials,
  hashEmail,
  readBiometricCredentials,
  removeBiometricCredentials,
  writeBiometricCredentials,
} from './credentials';
import { setBiometricSelection, setSignInAnswerLost } from './slice';
import { startSession } from './startSession';

const { retryTimeout } = requestLimits;

/*
 * The ways to sign in. Each returns the member's details. If they have an `audience_token`, the account lacks details
 * that must be entered first. `screen` is for analytics; a sign-up has its own events and passes none. These are no
 * operations, because the arguments of operations appear in actions, and these contain passwords.
 */

/** `wantsBiometrics`: whether to turn sign-in by face or fingerprint on or off; undefined leaves it as it is. */
export const signInUserWithMailPassword =
  (credentials: Credentials, screen: string, wantsBiometrics?: boolean): Thunk<UserDetails> =>
  async (dispatch) => {
    const entered = await dispatch(signInWithPassword(credentials, screen));
    if (!entered.ok) return entered;
    // the member must confirm the handoff before they add anything
    dispatch(onStartOrder(true));
    await dispatch(storeCredentials(credentials, wantsBiometrics));
    return entered;
  };

/**
 * Signs in with the stored credentials after the phone has recognised its owner, and passes the address to `onKnown`.
 * The refusal's code is "cancelled" if the owner cancelled, "refused" if the phone did not recognise them, and
 * "forgotten" if nothing is stored any more. A password that no longer works is removed, because repeated attempts
 * would lock the account.
 */
export const signInWithBiometrics =
  (screen: string, onKnown?: (email: string) => void): Thunk<UserDetails> =>
  async (dispatch) => {
    const credentials = await readBiometricCredentials();
    if (typeof credentials === 'object') {
      onKnown?.(credentials.email);
      const entered = await dispatch(signInWithPassword(credentials, screen));
      if (!entered.ok && entered.code === serviceConstants.response.badRequestCode) await dispatch(turnBiometricsOff());
      return entered;
    }
    // the phone drops the credentials when its faces or fingerprints change
    if (!credentials) await dispatch(turnBiometricsOff());
    return { ...refusalOf(undefined), code: credentials ?? 'forgotten' };
  };

/** Signs in with the token that `platform/facebookSignIn.ts` got. */
export const signInWithFacebook =
  (accessToken: string, screen?: string): Thunk<UserDetails> =>
  (dispatch) =>
    dispatch(signInWith('facebook', (timeout) => signInAPI.signInWithFacebookToken(accessToken, timeout), screen));

export const signInWithApple =
  ({ code, firstName, lastName, userId }: AppleAccount, screen?: string): Thunk<UserDetails> =>
  (dispatch) =>
    dispatch(signInWith('apple', () => signInAPI.signInWithAppleToken(code, firstName, lastName, userId), screen));

/** `wantsBiometrics`: whether to turn on sign-in by face or fingerprint, if the member was asked. */
export const handleUserSignUp =
  ({ birthday, birthmonth, ...registration }: SignUpRequest, wantsBiometrics?: boolean): Thunk<UserDetails> =>
  async (dispatch, getState) => {
    const details = { ...registration, ...(birthday && birthmonth && { birthday, birthmonth }) };
    const entered = await dispatch(startSessionWith(() => register(details, samePersonCheck(getState))));
    analyticsSignUpMethodSuccessFailure(entered.ok ? 'success' : 'failure', 'email', 'sign_up');
    if (!entered.ok) return entered;
    analyticsLoyaltyCheck('enabled');
    await dispatch(storeCredentials(registration, wantsBiometrics));
    return entered;
  };

/**
 * Addresses whose accounts refused the password of a sign-up: one that certainly exists, and one that may exist. Asking
 * again and again would lock them.
 */
const refused = { known: '', unknown: '' };

/**
 * Creates an account, or finds that an earlier attempt created it although its answer was lost. That also happens when
 * the phone repeats a request by itself and only the second answer arrives.
 */
const register = async (registration: SignUpRequest, isWanted: () => boolean): Promise<Outcome<UserDetails>> => {
  const { email, password } = registration;
  const answer = dataOf<UserDetails>(withFirstStepFirst(await signUpAPI.userSignup(registration)));
  const isTaken = !answer.ok && signUpFailureKind(answer) === 'email';
  const certainty = isTaken ? 'known' : 'unknown';
  if (answer.ok || (isRefused(answer) && !isTaken) || refused[certainty] === email || !isWanted()) return answer;
  const found = dataOf<UserDetails>(await signInAPI.signInWithEmailPassword(email, password, retryTimeout));
  if (found.ok) return found;
  if (found.code === serviceConstants.response.badRequestCode) refused[certainty] = email;
  return answer;
};

/** Moves the refusal of the earliest sign-up step to the front. */
const withFirstStepFirst = <T extends Partial<Pick<ApiStatus, 'code' | 'errors'>>>(answer: T): T => {
  const { code = '', errors } = answer;
  const stepOf = (error: NonNullable<typeof errors>[number]) =>
    ['email', 'phone', 'other'].indexOf(
      signUpFailureKind({ code, message: typeof error === 'string' ? error : error.message }),
    );
  return errors ? { ...answer, errors: [...errors].sort((one, other) => stepOf(one) - stepOf(other)) } : answer;
};

/** Whether the account was created by this sign-up, not earlier. */
export const isNewAccount = ({ phone }: SignUpRequest, member: UserDetails) => Number(member.phone) === phone;

/** The sign-up step in which the user can correct the refusal. */
export const signUpFailureKind = ({ code, message }: Refusal): 'email' | 'phone' | 'other' => {
  if (/^email (is already registered|has already been taken)/i.test(message)) return 'email';
  return code === '422' || /phone has already been taken|deactivated/i.test(message) ? 'phone' : 'other';
};

/** From now on the member signs in with the password. */
export const turnBiometricsOff = () => async (dispatch: AppDispatch) => {
  dispatch(setBiometricSelection({ isBiometricsEnabled: false, biometricsOwner: '' }));
  await removeBiometricCredentials().catch(warn);
};

const signInWithPassword = ({ email, password }: Credentials, screen: string) =>
  signInWith('email', (timeout) => signInAPI.signInWithEmailPassword(email, password, timeout), screen);

const signInWith =
  (
    method: 'email' | 'facebook' | 'apple',
    send: (timeout?: number) => Promise<ApiResponse<Session | IncompleteSession>>,
    screen?: string,
  ): Thunk<UserDetails> =>
  async (dispatch, getState) => {
    const isWanted = samePersonCheck(getState);
    const ask = async (timeout?: number) => dataOf<UserDetails>(await send(timeout));
    // the guest's cart may already belong to the member, so try again; but Apple's code works only once
    const askAgain = async () => (method !== 'apple' && isWanted() ? ask(retryTimeout) : undefined);
    const entered = await dispatch(startSessionWith(async () => resolveLostAnswer(await ask(), askAgain)));
    if (screen) analyticsSignInSuccessFailure(method, entered.ok ? 'success' : 'failure', screen);
    return entered;
  };

/** Starts the session that a sign-in or sign-up returns, or notes that its answer was lost. */
const startSessionWith =
  (send: () => Promise<Outcome<UserDetails>>): Thunk<UserDetails> =>
  (dispatch) =>
    delayCartRequestsDuringSignIn(async () => {
      const entered = await send();
      if (entered.ok) return dispatch(startSession(entered.value));
      if (!isRefused(entered)) dispatch(setSignInAnswerLost(true));
      return entered;
    });

/**
 * Returns a function that says whether the same person is still using the app. Otherwise a retry could replace a newer
 * sign-in.
 */
const samePersonCheck = (getState: () => RootState) => {
  const { user } = getState().cartReducer;
  return () => getState().cartReducer.user === user;
};

/**
 * Stores credentials only if biometric sign-in is on for this member. Switching it off here removes them. Otherwise
 * those on the phone stay until its owner agrees to replace them.
 */
const storeCredentials =
  ({ email, password }: Credentials, wantsBiometrics?: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const { isBiometricsEnabled, biometricsOwner } = getState().userReducer;
    const owner = hashEmail(email);
    const isOthers = isBiometricsEnabled && biometricsOwner !== owner;
    const isWanted = wantsBiometrics ?? biometricsOwner === owner;
    if (isWanted && (await writeBiometricCredentials({ email, password }, isOthers)))
      dispatch(setBiometricSelection({ isBiometricsEnabled: true, biometricsOwner: owner }));
    else if (!isWanted && !isOthers) await dispatch(turnBiometricsOff());
  };

/** Does not log the error: it may contain the password. */
const warn = () => console.warn('The secure store does not answer');
