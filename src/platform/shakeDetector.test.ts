/*
 * Runs made-up readings through a fresh detector, with times passed in, so no clock is needed.
 */
import { shakeDetector } from './shakeDetector';

/** The times at which shakes are reported, for readings of `[time, force in g]`. */
const reports = (readings: [number, number][]) => {
  const isShake = shakeDetector();
  return readings.filter(([at, force]) => isShake({ x: force, y: 0, z: 0 }, at)).map(([at]) => at);
};

test('reports a shake once, and ignores walking and single bumps', () => {
  const shaking = Array.from({ length: 25 }, (_, step): [number, number] => [1000 + step * 100, 2.5]);
  // The third jerk, at 1200, reports and starts a quiet second. Counting resumes at 2200, so the
  // next third jerk is at 2400.
  expect(reports(shaking)).toEqual([1200, 2400]);
  expect(
    reports([
      [1000, 1],
      [1100, 1.5],
      [1200, 1.4],
      [1300, 1.6],
    ]),
  ).toEqual([]);
  // Two strong jerks are one too few, and those at 1000 and 1100 have expired by 9000.
  expect(
    reports([
      [1000, 4],
      [1100, 3],
      [9000, 4],
      [9100, 3],
    ]),
  ).toEqual([]);
});
