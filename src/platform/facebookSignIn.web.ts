import type { FacebookLogin } from '@/types/device';
import { simulatedAnswer } from './page';

/** The gateway knows "dev-social", "dev-social-new" and "dev-social-phone". Null means that the user cancels. */
export const signInWithFacebook = async () =>
  simulatedAnswer<FacebookLogin | null>('facebook', { token: 'dev-social' });
