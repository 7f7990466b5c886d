import type { Outcome } from '@/types/outcome';
import { isRefused } from './operation';

/**
 * Checks whether an earlier change was made: its outcome if it was, a refusal if that cannot be found out, undefined if
 * it was not.
 */
type Find<T> = () => Promise<Outcome<T> | undefined>;

const forgetters: (() => void)[] = [];

/** For tests: forgets all lost answers, as the end of the app does. */
export const forgetLostAnswers = () => {
  for (const forget of forgetters) forget();
};

/**
 * Prevents duplicates. If the last answer was lost and the user retries, it first checks whether the change was made.
 * `wanted` identifies the change:
 *
 *     const startOnce = createRetryGuard<GroupCart>();
 *     const started = await startOnce(order.orderName, find, () => start(order));
 */
export const createRetryGuard = <T>() => {
  let unanswered: { wanted: string; find: Find<T> } | undefined;
  forgetters.push(() => {
    unanswered = undefined;
  });
  return async (wanted: string, find: Find<T>, make: () => Promise<Outcome<T>>): Promise<Outcome<T>> => {
    const last = unanswered;
    // also before a different change, which builds on the current state
    const earlierOutcome = await last?.find();
    if (earlierOutcome && last?.wanted === wanted) {
      if (earlierOutcome.ok) unanswered = undefined;
      return earlierOutcome;
    }
    const outcome = await make();
    unanswered = outcome.ok || isRefused(outcome) ? undefined : { wanted, find };
    return outcome;
  };
};
