import { brandName } from './brand';
import { settings } from './settings';

/** What sign-in requests say. */
export const appleFacebookConsts = {
  passwordGrantType: 'password',
  passwordScope: 'offline_access',
  tokenExchangeGrantType: 'token-exchange',
  facebookSubjectTokenType: 'facebook',
  authorization_code: 'authorization_code',
  refreshTokenGrantType: 'refresh_token',
} as const;

const site = (page: string) => `https://www.${brandName()}.example${page}`;

/** The legal and help pages. A build can have its own. */
export const legalLinks = () => ({
  privacyPolicy: settings.reCAPTCHA_privacyPolicy ?? site('/privacy'),
  termsUrl: settings.reCAPTCHA_termsUrl ?? site('/legal#rewards-program'),
  termsConditions: settings.reCAPTCHA_termsConditions ?? site('/legal'),
  privacyBrandPolicy: settings.reCAPTCHA_privacyBrandPolicy ?? site('/privacy'),
  californiaPrivacyNotice: settings.reCAPTCHA_californiaPrivacyNotice ?? site('/privacy#ca'),
  doNotSellMyInfo: settings.reCAPTCHA_doNotSellMyInfo ?? site('/caprivacy'),
  finincialDisclosure:
    settings.reCAPTCHA_finincialDisclosure ?? 'https://surveys.qv-gateway.example/financial-disclosure',
  privacyPolicyGoogle: settings.reCAPTCHA_privacyPolicyGoogle ?? 'https://botcheck.example/privacy?hl=en',
  termsUrlGoogle: settings.reCAPTCHA_termsUrlGoogle ?? 'https://botcheck.example/terms?hl=en',
  survey: settings.reCAPTCHA_survey ?? `https://feedback.example/${brandName()}/contact-us`,
  catering: settings.reCAPTCHA_catering ?? site('/catering'),
  faq: settings.reCAPTCHA_faq ?? site('/faqs'),
  doviksCopyRightUrl: settings.reCAPTCHA_doviksCopyRightUrl ?? site('/legal#copyright-trademark'),
  diraveDovuvozTerms: settings.reCAPTCHA_termsConditions ?? site('/legal#rewards-introduction'),
});

/** Time limits of requests, in milliseconds, and the size of one. */
export const requestLimits = {
  timeout: 10_000,
  /** For the second try, after the first had no answer. */
  retryTimeout: 4000,
  freedomPayTimeout: 35_000,
  /** For placing an order. */
  orderTimeout: 60_000,
  timeoutErrorMessage: 'Sorry the time limit was reached, please try again',
  searchByTextLimit: 15,
} as const;
