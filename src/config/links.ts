/*
 * Builds the legal and help links anew on each call, so they follow the brand that is current at
 * that moment. A setting of the build wins over the default; because the choice is made with `||`,
 * an empty setting counts as none.
 */
import { brandName } from './brand';
import { settings } from './settings';

/**
 * `page` is appended as it stands, so it must begin with a slash; a fragment such as `#ca` in
 * `/privacy#ca` stays at the end.
 */
const site = (page: string) => `https://www.${brandName()}.example${page}`;

/** The legal and help pages. A build can have its own. */
export const legalLinks = () => ({
  privacyPolicy: settings.reCAPTCHA_privacyPolicy || site('/privacy'),
  termsUrl: settings.reCAPTCHA_termsUrl || site('/legal#rewards-program'),
  termsConditions: settings.reCAPTCHA_termsConditions || site('/legal'),
  privacyBrandPolicy: settings.reCAPTCHA_privacyBrandPolicy || site('/privacy'),
  californiaPrivacyNotice: settings.reCAPTCHA_californiaPrivacyNotice || site('/privacy#ca'),
  doNotSellMyInfo: settings.reCAPTCHA_doNotSellMyInfo || site('/caprivacy'),
  finincialDisclosure:
    settings.reCAPTCHA_finincialDisclosure || 'https://surveys.qv-gateway.example/financial-disclosure',
  privacyPolicyGoogle: settings.reCAPTCHA_privacyPolicyGoogle || 'https://botcheck.example/privacy?hl=en',
  termsUrlGoogle: settings.reCAPTCHA_termsUrlGoogle || 'https://botcheck.example/terms?hl=en',
  survey: settings.reCAPTCHA_survey || `https://feedback.example/${brandName()}/contact-us`,
  catering: settings.reCAPTCHA_catering || site('/catering'),
  faq: settings.reCAPTCHA_faq || site('/faqs'),
  doviksCopyRightUrl: settings.reCAPTCHA_doviksCopyRightUrl || site('/legal#copyright-trademark'),
  diraveDovuvozTerms: settings.reCAPTCHA_termsConditions || site('/legal#rewards-introduction'),
});
