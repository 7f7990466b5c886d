/*
 * Checks the winner among the sample menu's badges, and that an empty list gives undefined.
 */
import { mockDipsAndSides } from '@/testing/samples/menu';
import { getPrioritizedBadge } from './badges';

test('the badge with the lowest priority wins', () => {
  expect(getPrioritizedBadge(mockDipsAndSides.badges)?.text).toBe('Dovik Monday');
  expect(getPrioritizedBadge([])).toBeUndefined();
});
