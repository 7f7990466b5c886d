import type { AppleAccount } from '@/types/device';
import { simulatedAnswer } from './page';

export const isAppleSignInAvailable = async (): Promise<boolean> => true;

const member = { code: 'dev-social', userId: 'dev-apple', firstName: '', lastName: '' };

/** Accepts the same codes as the Facebook sign-in. Returns null if the user cancels. */
export const signInWithApple = async () => simulatedAnswer<AppleAccount | null>('apple', member);
