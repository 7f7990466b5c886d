import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { isAnswered, type Refusal } from '@/store/operation';

/** What somebody reads whose mail was not sent, or of whose mail nobody knows: it can be asked for again at once. */
export const resetFailure = ({ code, message }: Refusal) => {
  if (code === serviceConstants.response.unprovenCode) return t('serviceErrorMessages.recaptchaError');
  return isAnswered({ code }) ? message : t('resetPassword.tryAgain');
};
