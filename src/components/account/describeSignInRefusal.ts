import { serviceConstants } from '@/config/serviceConstants';
import type { TextKey } from '@/i18n/translate';

const { response, errorDetails } = serviceConstants;

const textsByCode: Partial<Record<string, TextKey>> = {
  [response.unprovenCode]: 'serviceErrorMessages.recaptchaError',
  [errorDetails.SIGNIN_LOCKED]: 'serviceErrorMessages.accountTempLock',
  [errorDetails.RECAPTCHA_ERROR]: 'serviceErrorMessages.recaptchaErrorMessage',
};

/**
 * The message for a failed sign-in, and whether the same credentials would fail again. It blames the password only if
 * the service refused it.
 */
export const describeSignInRefusal = (code: string, hasPassword: boolean): { text: TextKey; isFinal: boolean } => {
  const isRefused = hasPassword && code.startsWith('4');
  const text =
    textsByCode[code] ?? (isRefused ? 'serviceErrorMessages.signinError' : 'serviceErrorMessages.somethingWentWrong');
  return { text, isFinal: isRefused && code !== errorDetails.RECAPTCHA_ERROR };
};
