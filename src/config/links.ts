import { brandName } from './brand';
import { settings } from './settings';

/** Words of the token endpoint. */
export const appleFacebookConsts = {
  passwordGrantType: 'password',
  passwordScope: 'offline_access',
  tokenExchangeGrantType: 'token-exchange',
  facebookSubjectTokenType: 'facebook',
  authorization_code: 'authorization_code',
  refreshTokenGrantType: 'refresh_token',
} as const;

const site = (page: string) => `https://www.${brandName()}.example${page}`;

/** The legal and help pages that screens open; a build can name its own. */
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

/** Sizes and time limits of requests. */
export const requestLimits = {
  timeout: 10_000,
  /** Of the second try, when the first met silence. */
  retryTimeout: 4000,
  freedomPayTimeout: 35_000,
  /** Of an order on its way to the ordering platform. */
  orderTimeout: 60_000,
  timeoutErrorMessage: 'Sorry the time limit was reached, please try again',
  searchByTextLimit: 15,
} as const;
