import { serviceConstants } from '@/config/serviceConstants';
import type { TextKey } from '@/i18n/translate';

const { response, errorDetails } = serviceConstants;

const known: Partial<Record<string, TextKey>> = {
  [response.unprovenCode]: 'serviceErrorMessages.recaptchaError',
  [errorDetails.SIGNIN_LOCKED]: 'serviceErrorMessages.accountTempLock',
  [errorDetails.RECAPTCHA_ERROR]: 'serviceErrorMessages.recaptchaErrorMessage',
};

/**
 * What somebody is told who could not sign in, and whether the same e-mail and password would only be refused again. Who
 * came with a password hears that it may be wrong only when the service has refused it.
 */
export const signInRefusal = (code: string, hasPassword: boolean): { text: TextKey; isFinal: boolean } => {
  const isRefused = hasPassword && code.startsWith('4');
  const text =
    known[code] ?? (isRefused ? 'serviceErrorMessages.signinError' : 'serviceErrorMessages.somethingWentWrong');
  return { text, isFinal: isRefused && code !== errorDetails.RECAPTCHA_ERROR };
};
