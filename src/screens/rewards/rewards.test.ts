/*
 * Checks the order that `sortDeals` gives and the numbers from `goldProgressOf`. Both get plain
 * data, and the current time is passed in as an argument, so the results do not depend on the day
 * of the run.
 */
import type { DealCard } from '@/types/rewards';
import { goldProgressOf } from './goldProgress';
import { sortDeals } from './sortDeals';

const deal = (dealTitle: string, badge: DealCard['badge'], expiryDate = '') => ({
  dealTitle,
  badge,
  expiryDate,
  expiringBadge: 0,
  newBadge: 0,
});

test('sorts deals by badge, expiry and title; the order of badges changes after the first visit', () => {
  // Noon on 8 January, as months count from 0. The two expiring deals end at 20:00 that day and at
  // noon on the next, so the time left orders them. The new deals have no date, so their titles
  // decide.
  const now = new Date(2025, 0, 8, 12).getTime();
  const deals = [
    deal('Later', '', '20250301 12:00'),
    deal('Endless', ''),
    deal('Tomorrow', 'EXPIRING_SOON', '20250109 12:00'),
    deal('Tonight', 'EXPIRING_SOON', '20250108 20:00'),
    deal('A new one', 'NEW'),
    deal('2 for 1', 'NEW'),
    deal('$2 off', 'NEW'),
    deal('Sooner', '', '20250201 12:00'),
  ];
  const titles = (hasVisited: boolean) => sortDeals(deals, hasVisited, now).map(({ dealTitle }) => dealTitle);
  const fresh = ['$2 off', '2 for 1', 'A new one'];
  const ending = ['Tonight', 'Tomorrow'];
  const others = ['Sooner', 'Later', 'Endless'];
  expect(titles(false)).toEqual([...fresh, ...ending, ...others]);
  expect(titles(true)).toEqual([...ending, ...fresh, ...others]);
});

// Only the fields listed in a row are compared. A maximum of 1199 makes the goal 1200, so 599 and
// 600 lie on either side of the step from stage 0 to 1.
test.each([
  ['half way but one', { minimum: 0, maximum: 1199 }, 599, { stage: 0, missing: 601, goal: 1200, reached: 599 }],
  ['half way', { minimum: 0, maximum: 1199 }, 600, { stage: 1, missing: 600 }],
  ['past gold, not told yet', { minimum: 0, maximum: 1199 }, 1300, { stage: 1, missing: 0, reached: 1200 }],
  ['gold to keep', { minimum: 1200, maximum: 99_999 }, 500, { stage: 3, missing: 700, goal: 1200 }],
  ['gold kept', { minimum: 1200, maximum: 99_999 }, 1200, { stage: 2, missing: 0 }],
])('a member’s progress towards gold status: %s', (_, tier, term, status) => {
  // `available` is 5 in each row, so progress computed from it instead of `term` would fail.
  const points = { available: 5, term, lifetime: term, pending: 0, unbanked: 0 };
  expect(goldProgressOf({ membership: { level: { id: 1 }, expiring: null, ...tier }, points })).toMatchObject(status);
});
