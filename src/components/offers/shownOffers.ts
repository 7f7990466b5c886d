import type { DealCard, RewardCard } from '@/types/rewards';
import type { Weekday } from '@/types/store';

export type RewardOrDeal = { kind: 'rewards'; card: RewardCard } | { kind: 'deals'; card: DealCard };

/** The points left after paying for the reward on the cart. */
export const pointsAfterReward = (available: number | undefined, selected?: Pick<RewardCard, 'points'>) =>
  available !== undefined && selected && available >= selected.points ? available - selected.points : available;

/** The deals to show for an order on this day. Monday deals are shown only for Mondays, or if they are on the cart. */
export const dealsForOrderDay = (deals: readonly DealCard[], day: Weekday, selectedId: string | number = '') =>
  deals.filter(
    ({ dealId, dealTitle }) =>
      day === 'monday' || !dealTitle.toUpperCase().includes('DOVIK MONDAY') || String(dealId) === String(selectedId),
  );
