import { appleFacebookConsts } from '@/config/links';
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
} from '@/types/session';
import { endpoints } from './endpoints';
import { post, remove } from './ownServices';
import { getDeviceToken } from './pushToken';

/** The answer's tokens are kept before the caller sees them. */
export const signInAPI = {
  signInWithEmailPassword: async (
    username: string,
    password: string,
    botCheckToken?: string,
    botCheckAction?: string,
  ) => {
    const body: PasswordSignInRequest = {
      scope: appleFacebookConsts.passwordScope,
      grant_type: appleFacebookConsts.passwordGrantType,
      username,
      password,
      ...(await pushTokenFields()),
    };
    const url = endpoints.signInWithEmailPasswordUrl();
    return post<Session | IncompleteSession>(url, body, undefined, botCheckToken, botCheckAction);
  },

  signInWithFacebookToken: async (subject_token: string) => {
    const body: FacebookSignInRequest = {
      scope: appleFacebookConsts.passwordScope,
      grant_type: appleFacebookConsts.tokenExchangeGrantType,
      subject_token_type: appleFacebookConsts.facebookSubjectTokenType,
      subject_token,
      ...(await pushTokenFields()),
    };
    return post<Session | IncompleteSession>(endpoints.signInWithFacebook(), body);
  },

  /** Apple tells the name only once; a blank stands for one that is missing. */
  signInWithAppleToken: async (
    code: string,
    firstName: string | undefined,
    lastName: string | undefined,
    external_source_id: string,
  ) => {
    const body: AppleSignInRequest = {
      scope: appleFacebookConsts.passwordScope,
      grant_type: appleFacebookConsts.authorization_code,
      code,
      user_profile: { external_source_id, first_name: firstName || ' ', last_name: lastName || ' ' },
      ...(await pushTokenFields()),
    };
    return post<Session | IncompleteSession>(endpoints.signInWithApple(), body);
  },

  getPasswordChangeReset: (email: string, botCheckToken?: string, botCheckAction?: string) =>
    post(endpoints.getPasswordChange(), { email }, undefined, botCheckToken, botCheckAction),

  /** The member's token at the ordering platform. */
  getPlatformToken: (token?: string) => {
    const body: PlatformTokenRequest = { scope: appleFacebookConsts.passwordScope, grant_type: 'token-exchange-olo' };
    return post<PlatformToken>(endpoints.refreshToken(), body, token);
  },

  signOut: (token?: string) => remove(endpoints.signOut(), token),
};

export const signUpAPI = {
  userSignup: (registration: SignUpRequest, botCheckToken?: string, botCheckAction?: string) =>
    post<Session>(endpoints.signUpUrl(), registration, undefined, botCheckToken, botCheckAction),
};

/** The phone's push token under the name of its system, for requests that register it. */
export const pushTokenFields = async (): Promise<PushTokenFields> => {
  const token = await getDeviceToken();
  if (!token) return {};
  return platformName === 'ios' ? { apn_token: token } : { gcm_token: token };
};
