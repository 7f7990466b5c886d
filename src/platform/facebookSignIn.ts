import type { FacebookLogin } from '@/types/device';

/** Asks for a fresh login with name and e-mail; null when the user cancels. This stand-in signs in at once. */
export const signInWithFacebook = async (): Promise<FacebookLogin | null> => ({ token: 'dev-social' });
