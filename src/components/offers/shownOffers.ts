import type { DealCard, RewardCard } from '@/types/rewards';
import type { Weekday } from '@/types/store';

/** The points that are left once the reward on the cart is paid with them. */
export const pointsLeft = (available: number | undefined, selected?: Pick<RewardCard, 'points'>) =>
  available !== undefined && selected && available >= selected.points ? available - selected.points : available;

/** A deal for Mondays shows for orders of a Monday only, or while it is on the cart. */
export const dealsOfDay = (deals: readonly DealCard[], day: Weekday, selectedId: string | number = '') =>
  deals.filter(
    ({ dealId, dealTitle }) =>
      day === 'monday' || !dealTitle.toUpperCase().includes('DOVIK MONDAY') || String(dealId) === String(selectedId),
  );
