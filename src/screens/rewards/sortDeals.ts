import type { DealCard } from '@/types/rewards';
import { parseTime, toTimestamp } from '@/utils/storeClock';

type Deal = Pick<DealCard, 'dealTitle' | 'badge' | 'expiryDate' | 'expiringBadge' | 'newBadge'>;

/**
 * Sorts the deals of the deals page: at the first visit new ones before those that expire soon, afterwards the reverse.
 * Within a group the first to expire comes first.
 */
export const sortDeals = <Shown extends Deal>(deals: readonly Shown[], hasVisited: boolean, now = Date.now()) => {
  const groups = hasVisited ? ['EXPIRING_SOON', 'NEW', ''] : ['NEW', 'EXPIRING_SOON', ''];
  return deals
    .map((deal) => ({ deal, group: groups.indexOf(deal.badge), hours: hoursLeft(deal, now) }))
    .sort((a, b) => a.group - b.group || compare(a.hours, b.hours) || byTitle(a.deal.dealTitle, b.deal.dealTitle))
    .map(({ deal }) => deal);
};

/** In whole hours; infinite for a deal without an end. */
const hoursLeft = ({ badge, expiryDate, expiringBadge, newBadge }: Deal, now: number) => {
  const end = toTimestamp(parseTime(expiryDate), {});
  if (Number.isNaN(end)) return Number.POSITIVE_INFINITY;
  return Math.trunc((end + (badge === 'NEW' ? newBadge : expiringBadge) * 60_000 - now) / 3_600_000);
};

/** Dollars first, then numbers, then words. */
const byTitle = (a: string, b: string) => compare(titleRank(a), titleRank(b)) || a.localeCompare(b);

const titleRank = (title: string) => (title.startsWith('$') ? 0 : /^\d/.test(title) ? 1 : 2);

const compare = (a: number, b: number) => Number(a > b) - Number(a < b);
