/** Signing in and up, the session's tokens and the member's profile. */

export interface SessionTokens {
  access_token: string;
  /** Can be used once. Each refresh returns a new one. */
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
  /** "YYYY-MM-DD". The year is 1904 if only month and day are known. */
  birthday: string;
  gender: string;
}

export interface Session extends SessionTokens, Member {}

/** The member must complete the profile first. `audience_token` is only for that. */
export interface IncompleteSession extends Omit<Session, 'access_token' | 'refresh_token'> {
  audience_token: string;
}

export interface Profile extends Member {
  /** The app shows it as a QR code. */
  user_code: string;
  referral_code: string;
  marketing_email_subscription: boolean;
  marketing_pn_subscription: boolean;
  sms_subscription: boolean;
  communicable_email: string;
}

/** What the app knows about the member. The tokens in it are only stored in the secure store. */
export type UserDetails = Partial<Session & Profile & Pick<IncompleteSession, 'audience_token'>>;

/** The member, or empty for a guest. An incomplete account has no `token` yet. */
export interface CurrentUser {
  token?: string;
  refresh_token?: string;
  isLoggedIn?: boolean;
  userDetails?: UserDetails;
}

/** The answer to a changed profile. */
export interface SavedProfile extends Profile {
  firstName: string;
  lastName: string;
}

/** The answer to a completed profile. With it, the session begins. */
export interface CompletedProfile extends Profile, SessionTokens {}

/** The push token: `apn_token` on iOS, `gcm_token` elsewhere. */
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
  /** Day "05" and month "03". Either both or neither. */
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
  /** Only for an account without one. */
  email?: string;
  subscriptions?: Subscriptions;
}

/** The marketing messages that a member wants. A missing field does not change. */
export interface Subscriptions {
  email: boolean;
  push: boolean;
  sms?: boolean;
}

/** Registers the phone for push messages, or removes it. */
export interface PushRegistrationRequest {
  token: string;
  email: string;
}
