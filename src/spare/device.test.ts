/*
 * Checks that versions compare part by part as numbers, so 1.10 beats 1.9, and that a tie keeps
 * the first.
 */
import { checkAppVersion, getGreaterVersion } from './device';

test.each([
  ['1.10.0', '1.9.0', false],
  ['1.9', '1.10', true],
  ['1.2', '1.2.1', true],
  ['1.2.1', '1.2', false],
  ['1.2', '1.2.0', false],
])('for version %s, whether %s is newer: %s', (current, other, isNewer) => {
  expect(checkAppVersion(current, other)).toBe(isNewer);
  expect(getGreaterVersion(current, other)).toBe(isNewer ? other : current);
});
