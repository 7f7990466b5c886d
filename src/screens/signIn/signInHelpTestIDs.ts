import { tID } from '@/utils/testId';

/** The test ids of `SignInHelp` on the sign-in page and in the sign-in sheet. */
export const signInHelpTestIDs = {
  help: tID('qelsigninfooter/contactUsDesc'),
  phone: tID('qelsigninfooter/contactNumber'),
  botCheck: tID('qelsigninfooter/recaptchaDesc'),
  privacy: tID('qelsiginfooter/privacy-url'),
  terms: tID('qelsiginfooter/terms-url'),
};
