/*
 * Signs in with Apple and turns the answer into the app's own account type, with empty texts for
 * whatever Apple leaves out.
 */
import * as AppleAuthentication from 'expo-apple-authentication';
import type { AppleAccount } from '@/types/device';

const { FULL_NAME, EMAIL } = AppleAuthentication.AppleAuthenticationScope;

export const isAppleSignInAvailable = (): Promise<boolean> => AppleAuthentication.isAvailableAsync();

/** Returns null if the user cancels. Apple sends the name only at the first sign-in. */
export const signInWithApple = async (): Promise<AppleAccount | null> => {
  try {
    const account = await AppleAuthentication.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
    return {
      code: account.authorizationCode ?? '',
      userId: account.user,
      firstName: account.fullName?.givenName ?? '',
      lastName: account.fullName?.familyName ?? '',
    };
  } catch (error) {
    // Cancelling arrives as an error with this code. Other errors go on to the caller, so null
    // means nothing but a cancelled sign-in.
    if (error instanceof Error && 'code' in error && error.code === 'ERR_REQUEST_CANCELED') return null;
    throw error;
  }
};
