/** Signing in and up, the tokens of a session, the member's profile. */

export interface SessionTokens {
  access_token: string;
  /** Good once: each refresh gives a new one. */
  refresh_token: string;
  /** In seconds. */
  expires_in: number;
  /** ISO 8601 */
  expires_at: string;
}

interface Member {
  user_id: number;
  first_name: string;
  last_name: string;
  email: string;
  /** Ten digits. */
  phone: string;
  /** "YYYY-MM-DD"; the year 1904 when only month and day are known. */
  birthday: string;
  gender: string;
}

export interface Session extends SessionTokens, Member {}

/** The member must complete the profile first; `audience_token` allows only that. */
export interface IncompleteSession extends Omit<Session, 'access_token' | 'refresh_token'> {
  audience_token: string;
}

export interface Profile extends Member {
  /** Drawn as a QR code. */
  user_code: string;
  referral_code: string;
  marketing_email_subscription: boolean;
  marketing_pn_subscription: boolean;
  sms_subscription: boolean;
  communicable_email: string;
}

/** What is known of the member. The tokens in it never reach the plain store of the device. */
export type UserDetails = Partial<Session & Profile & Pick<IncompleteSession, 'audience_token'>>;

/** Who is signed in; empty when nobody is. An account that lacks details has no `token` yet. */
export interface SignedIn {
  token?: string;
  refresh_token?: string;
  isLoggedIn?: boolean;
  userDetails?: UserDetails;
}

/** What a saved profile comes back as. */
export interface SavedProfile extends Profile {
  firstName: string;
  lastName: string;
}

/** What completing a profile gives: the session begins. */
export interface CompletedProfile extends Profile, SessionTokens {}

/** The push token under the name of its system: `apn_token` on iOS, `gcm_token` elsewhere. */
export interface PushTokenFields {
  apn_token?: string;
  gcm_token?: string;
}

export interface PasswordSignInRequest extends PushTokenFields {
  scope: 'offline_access';
  grant_type: 'password';
  username: string;
  password: string;
}

export interface FacebookSignInRequest extends PushTokenFields {
  scope?: 'offline_access';
  grant_type: 'token-exchange';
  subject_token_type: 'facebook';
  subject_token: string;
}

export interface AppleSignInRequest extends PushTokenFields {
  scope?: 'offline_access';
  grant_type: 'authorization_code';
  code: string;
  user_profile: { external_source_id: string; first_name: string; last_name: string };
}

export interface RefreshRequest {
  scope?: 'offline_access';
  grant_type: 'refresh_token';
  refresh_token: string;
}

/** Asks for the member's token at the ordering platform. */
export interface PlatformTokenRequest {
  scope?: 'offline_access';
  grant_type: 'token-exchange-olo';
}

export interface PlatformToken {
  authtoken: string;
}

export type TokenRequest =
  PasswordSignInRequest | FacebookSignInRequest | AppleSignInRequest | RefreshRequest | PlatformTokenRequest;

export interface SignUpRequest extends PushTokenFields {
  first: string;
  last: string;
  email: string;
  password: string;
  passwordVerify: string;
  phone: number;
  subscriptions: { email: boolean; sms: boolean };
  /** Day "05" and month "03" of the birthday: both or neither. */
  birthday?: string;
  birthmonth?: string;
  referral_code?: string;
}

export interface ProfileRequest extends PushTokenFields {
  firstname: string;
  lastname: string;
  /** Only digits. */
  phone?: string;
  /** Month "03" and day "7". */
  birthmonth?: string;
  birthday?: string;
  referral_code?: string;
  fcm_token?: string;
  /** Only to complete an account that has none. */
  email?: string;
  subscriptions?: Subscriptions;
}

/** Which marketing messages a member wants; one that is left out stays as it is. */
export interface Subscriptions {
  email: boolean;
  push: boolean;
  sms?: boolean;
}

/** Puts the phone on the list for push messages, or takes it off. */
export interface PushRegistrationRequest {
  token: string;
  email: string;
}
