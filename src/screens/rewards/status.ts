import type { Balance } from '@/types/rewards';

type Standing = Pick<Balance, 'membership' | 'points'>;

/**
 * How far a member is on the way to gold, or to keep it: the stage, from 0 to 3, what is still missing, and how much of
 * `goal` is reached. Only the points of the term count, whatever was spent.
 */
export const statusOf = ({ membership: { minimum, maximum }, points: { term } }: Standing) => {
  const isGold = minimum > 0;
  const goal = isGold ? minimum : maximum + 1;
  const missing = Math.max(0, goal - term);
  const stage = isGold ? (missing ? 3 : 2) : term < goal / 2 ? 0 : 1;
  return { stage, isGold, goal, missing, reached: Math.min(term, goal) };
};
