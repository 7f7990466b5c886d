/*
 * Signs members in and out, registers them, starts a password reset and loads the ordering
 * platform's token. The sign-in methods each build a body with the phone's push token and hand it
 * to `signIn`, which obtains a bot proof before it posts. Sign-up and password reset get a proof
 * in the same way, under their own actions. If there is no proof, the caller receives a status
 * with the unproven code instead of a session, so the answer has to be checked.
 */
import { appleFacebookConsts } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { platformName } from '@/platform/device';
import type {
  AppleSignInRequest,
  FacebookSignInRequest,
  IncompleteSession,
  PasswordSignInRequest,
  PlatformToken,
  PlatformTokenRequest,
  PushTokenFields,
  Session,
  SignUpRequest,
  TokenRequest,
} from '@/types/session';
import { withBotProof } from './botCheck';
import { endpoints } from './endpoints';
import { post, remove } from './ownServices';
import { getDeviceToken } from './pushToken';

const { AUTH_TOKEN_ACTION, SIGNUP_ACTION, RESET_PASSWORD } = serviceConstants.reCAPTCHA;

/** The tokens in an answer are stored before the caller receives it. */
export const signInAPI = {
  signInWithEmailPassword: async (username: string, password: string, timeout?: number) => {
    const body: PasswordSignInRequest = {
      scope: appleFacebookConsts.passwordScope,
      grant_type: appleFacebookConsts.passwordGrantType,
      username,
      password,
      ...(await pushTokenFields()),
    };
    return signIn(endpoints.signInWithEmailPasswordUrl(), body, timeout);
  },

  signInWithFacebookToken: async (subject_token: string, timeout?: number) => {
    const body: FacebookSignInRequest = {
      scope: appleFacebookConsts.passwordScope,
      grant_type: appleFacebookConsts.tokenExchangeGrantType,
      subject_token_type: appleFacebookConsts.facebookSubjectTokenType,
      subject_token,
      ...(await pushTokenFields()),
    };
    return signIn(endpoints.signInWithFacebook(), body, timeout);
  },

  /** Apple sends the name only once; a space replaces a missing one. */
  signInWithAppleToken: async (
    code: string,
    firstName: string | undefined,
    lastName: string | undefined,
    external_source_id: string,
  ) => {
    // `||` replaces an empty name as well as an undefined one, so a first name of '' goes out as '
    // '.
    const body: AppleSignInRequest = {
      scope: appleFacebookConsts.passwordScope,
      grant_type: appleFacebookConsts.authorization_code,
      code,
      user_profile: { external_source_id, first_name: firstName || ' ', last_name: lastName || ' ' },
      ...(await pushTokenFields()),
    };
    return signIn(endpoints.signInWithApple(), body);
  },

  getPasswordChangeReset: (email: string) =>
    withBotProof(RESET_PASSWORD, (proof) => post(endpoints.getPasswordChange(), { email }, proof)),

  /** Loads the member's token for the ordering platform. */
  getPlatformToken: () => {
    // `shouldEngageAuth` in configuration.ts compares this exact grant type: on the token path, a
    // request with a different one goes without the stored session token.
    const body: PlatformTokenRequest = { scope: appleFacebookConsts.passwordScope, grant_type: 'token-exchange-olo' };
    return post<PlatformToken>(endpoints.refreshToken(), body);
  },

  /** Takes the token of the session that has just ended. */
  signOut: (token: string) => remove(endpoints.signOut(), { token }),
};

export const signUpAPI = {
  userSignup: async (registration: SignUpRequest) => {
    // The push fields are spread last, so they win over fields of the same name in `registration`.
    const body = { ...registration, ...(await pushTokenFields()) };
    return withBotProof(SIGNUP_ACTION, (proof) => post<Session>(endpoints.signUpUrl(), body, proof));
  },
};

/**
 * The proof and the time limit travel as request options, not in the body.
 */
const signIn = (url: string, body: TokenRequest, timeout?: number) =>
  withBotProof(AUTH_TOKEN_ACTION, (proof) => post<Session | IncompleteSession>(url, body, { ...proof, timeout }));

/** The phone's push token under its system's field name. */
export const pushTokenFields = async (): Promise<PushTokenFields> => {
  const token = await getDeviceToken();
  // Spreading an empty object adds no field, so a phone without a push token can still sign in.
  if (!token) return {};
  return platformName === 'ios' ? { apn_token: token } : { gcm_token: token };
};
