import type { Balance } from '@/types/rewards';

type Standing = Pick<Balance, 'membership' | 'points'>;

/**
 * The progress towards gold status or towards keeping it: the stage from 0 to 3, the missing points, and the reached
 * part of `goal`. Only points earned this term count, whether spent or not.
 */
export const goldProgressOf = ({ membership: { minimum, maximum }, points: { term } }: Standing) => {
  const isGold = minimum > 0;
  const goal = isGold ? minimum : maximum + 1;
  const missing = Math.max(0, goal - term);
  const stage = isGold ? (missing ? 3 : 2) : term < goal / 2 ? 0 : 1;
  return { stage, isGold, goal, missing, reached: Math.min(term, goal) };
};
