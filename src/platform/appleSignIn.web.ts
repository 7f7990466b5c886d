import type { AppleAccount } from '@/types/device';
import { fedAnswer } from './page';

export const appleSignInAvailable = async (): Promise<boolean> => true;

const member = { code: 'dev-social', userId: 'dev-apple', firstName: '', lastName: '' };

/** The codes are those of Facebook's tokens; null: the person cancels. */
export const signInWithApple = async () => fedAnswer<AppleAccount | null>('apple', member);
