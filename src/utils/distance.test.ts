/*
 * Checks the exact distance on the ellipsoid and the simpler limit check on a sphere.
 */
import { checkDistanceWithinMiles, getDistanceInMiles, metresBetween } from './distance';

test('distances use the earth’s true shape, limits a sphere', () => {
  // the usual test case for the formula: Flinders Peak to Buninyong
  const peak = { latitude: -37.9510334167, longitude: 144.4248678889 };
  const hill = { latitude: -37.6528211389, longitude: 143.9264955278 };
  expect(metresBetween(peak, hill)).toBeCloseTo(54972.271, 2);
  expect(getDistanceInMiles(peak, hill)).toBe('34.2');
  // Equal points must end early with 0, as the formula would otherwise divide by zero.
  expect([getDistanceInMiles(peak, peak), getDistanceInMiles(null, hill)]).toEqual(['0.0', '']);

  const degree = [
    { latitude: 41, longitude: -99 },
    { latitude: 42, longitude: -99 },
  ] as const;
  // One degree of latitude on a sphere of 3958.8 miles radius is about 69.094 miles, just between
  // the two limits.
  expect([69.1, 69.09].map((miles) => checkDistanceWithinMiles(...degree, miles))).toEqual([true, false]);
  expect(checkDistanceWithinMiles(peak, peak, 0)).toBe(true);
});
