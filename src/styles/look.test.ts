/*
 * Checks for both brands that a selected choice and an error differ by more than 100 in at least
 * one colour channel.
 */
import { brandNames } from '@/config/appConstants';
import { setBrand } from '@/config/brand';
import { theme } from '@/theme/theme';
import { look } from './look';

/**
 * Needs the form '#RRGGBB': '#F0A010' gives [240, 160, 16].
 */
const channels = (colour: string) => [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16));

/** The largest difference of two colours in one channel, from 0 to 255. */
const distance = (one: string, other: string) => {
  const second = channels(other);
  return Math.max(...channels(one).map((value, index) => Math.abs(value - (second[index] ?? 0))));
};

test.each([brandNames.pomelin, brandNames.doviks])('%s: a selected choice does not look like an error', (brand) => {
  setBrand(brand);
  const { chosen, error } = look(theme);
  expect(distance(chosen, error)).toBeGreaterThan(100);
});
