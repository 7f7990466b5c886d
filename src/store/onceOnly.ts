import type { Outcome } from '@/types/outcome';
import { isAnswered } from './operation';

/** What a change would have given if it was made after all, a refusal if nobody can tell, nothing if it was not made. */
type Find<T> = () => Promise<Outcome<T> | undefined>;

/**
 * For changes that must not be made twice. Whoever has heard of nothing presses again: what was not heard of is looked for
 * first, or there would be two. `wanted` tells one change from another:
 *
 *     const startOnce = onceOnly<GroupCart>();
 *     const started = await startOnce(order.orderName, find, () => start(order));
 */
export const onceOnly = <T>() => {
  let unheard: { wanted: string; find: Find<T> } | undefined;
  return async (wanted: string, find: Find<T>, make: () => Promise<Outcome<T>>): Promise<Outcome<T>> => {
    const last = unheard;
    // also before another change: it goes on from what is there
    const found = await last?.find();
    if (found && last?.wanted === wanted) {
      if (found.ok) unheard = undefined;
      return found;
    }
    const made = await make();
    unheard = made.ok || isAnswered(made) ? undefined : { wanted, find };
    return made;
  };
};
