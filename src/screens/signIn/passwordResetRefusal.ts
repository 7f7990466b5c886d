import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { isRefused, type Refusal } from '@/store/operation';

/** The message if the e-mail was not sent, or may not have been. The user can try again at once. */
export const passwordResetRefusal = ({ code, message }: Refusal) => {
  if (code === serviceConstants.response.unprovenCode) return t('serviceErrorMessages.recaptchaError');
  return isRefused({ code }) ? message : t('resetPassword.tryAgain');
};
