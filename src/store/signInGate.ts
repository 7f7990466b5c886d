import { withTimeLimit } from '@/platform/timeLimit';

/*
 * During a sign-in the service merges the guest's cart into the member's before the app gets the answer. Requests about
 * the cart wait until then, but not for ever: a sign-in may never be answered.
 */

const LIMIT = 15_000;

let signIn: Promise<unknown> = Promise.resolve();

export const delayCartRequestsDuringSignIn = <T>(enter: () => Promise<T>): Promise<T> => {
  const entered = enter();
  signIn = Promise.allSettled([signIn, entered]);
  return entered;
};

export const waitForSignIn = () => withTimeLimit(signIn, LIMIT).catch(() => {});
