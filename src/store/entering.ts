import { withinTime } from '@/platform/timeLimit';

/*
 * Whoever signs in takes the guest's cart along, and the service does so before the app hears of it. Meanwhile nobody can
 * say whose cart it is, so whatever concerns it waits; not for ever, for a guest may have left a sign-in that has no answer.
 */

const LIMIT = 15_000;

let entering: Promise<unknown> = Promise.resolve();

export const whileEntering = <T>(enter: () => Promise<T>): Promise<T> => {
  const entered = enter();
  entering = Promise.allSettled([entering, entered]);
  return entered;
};

export const untilEntered = () => withinTime(entering, LIMIT).catch(() => {});
