/*
 * Checks which badge a product or deal gets and which reward is named as the next one. Times are
 * passed in, because Monday badges and the two-day limits for deals depend on them.
 */
import { mockDipsAndSides } from '@/testing/samples/menu';
import {
  getBadge,
  loyaltyDealsHomeDealCardBadgeCalculation,
  loyaltyDealsTabDealCardBadgeCalculation,
} from './loyaltyBadges';
import { getUpcomingRewardDetail } from './rewardTitles';

const badge = (text: string, priority: number) => ({ code: '', text, colorHex: '', priority });

test('shows the first badge with the lowest priority, and Monday badges on Mondays only', () => {
  expect(getBadge([badge('Old', 3), badge('New', 1), badge('Fan Fave', 1)])).toBe('New');
  expect(getBadge(mockDipsAndSides.badges, {}, Date.parse('2025-01-06T18:00:00Z'))).toBe('Dovik Monday');
  // Without badges the lowest priority is Infinity, nothing matches it, and the result is null.
  expect(getBadge([])).toBeNull();
  // 03:00 UTC on Monday is still Sunday, 21:00, in Chicago but already Monday, 04:00, in Paris.
  const sundayEvening = Date.parse('2025-01-06T03:00:00Z');
  const [chicago, paris] = ['America/Chicago', 'Europe/Paris'].map((timeZone) =>
    getBadge([badge('Monday Deal', 1)], { timeZone }, sundayEvening),
  );
  expect([chicago, paris]).toEqual([null, 'Monday Deal']);
});

test('a deal that is new and about to expire is marked as new until the deals page was visited', () => {
  const now = new Date(2025, 0, 8, 12).getTime();
  // Both dates are one day from `now`, so both badges apply and only the visit decides.
  const deal = { created: '20250107 12:00', expires: '20250109 12:00' };
  expect(loyaltyDealsTabDealCardBadgeCalculation(deal, false, now)).toBe('NEW');
  expect(loyaltyDealsTabDealCardBadgeCalculation(deal, true, now)).toBe('EXPIRING_SOON');
  expect(loyaltyDealsHomeDealCardBadgeCalculation({ entity: [{ ...deal, expires: '20250301 12:00' }] }, now)).toBe(
    'NEW',
  );
  expect(loyaltyDealsHomeDealCardBadgeCalculation({ entity: [] }, now)).toBe('');
});

test('names the next reward out of reach', () => {
  const rewards = [
    { dealTitle: 'Chips', points: 40 },
    { dealTitle: 'Taco', points: 60 },
    { dealTitle: 'Salsa', points: 60 },
  ];
  // Two rewards cost 60 points; the later one in the list is expected, 60 - 50 = 10 points away.
  expect(getUpcomingRewardDetail(rewards, 50)).toEqual({ title: 'Salsa', awayPoints: 10 });
  expect(getUpcomingRewardDetail(rewards, 100)).toEqual({ title: '', awayPoints: 0 });
});
