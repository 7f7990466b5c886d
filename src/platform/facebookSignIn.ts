import type { FacebookLogin } from '@/types/device';

/** Asks for a new login with name and e-mail address; null if the user cancels. This stand-in signs in at once. */
export const signInWithFacebook = async (): Promise<FacebookLogin | null> => ({ token: 'dev-social' });
