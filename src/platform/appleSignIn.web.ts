import type { AppleAccount } from '@/types/device';

export const appleSignInAvailable = async (): Promise<boolean> => true;

/** The code by which the local gateway knows its social member. */
export const signInWithApple = async (): Promise<AppleAccount | null> => ({
  code: 'dev-social',
  userId: 'dev-apple',
  firstName: '',
  lastName: '',
});
