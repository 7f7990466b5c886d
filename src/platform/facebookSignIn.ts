import type { FacebookLogin } from '@/types/device';

const DEVELOPMENT_LOGIN: FacebookLogin = { token: 'dev-social' };
let nextAnswer: FacebookLogin | null = DEVELOPMENT_LOGIN;

/** Asks for a fresh login with name and e-mail; null when the user cancels. This stand-in signs in at once. */
export const signInWithFacebook = async (): Promise<FacebookLogin | null> => {
  const answer = nextAnswer;
  nextAnswer = DEVELOPMENT_LOGIN;
  return answer;
};

/** What the next login gives, for tests: the gateway knows "dev-social" and "dev-social-new". */
export const setNextFacebookAnswer = (answer: FacebookLogin | null) => {
  nextAnswer = answer;
};
