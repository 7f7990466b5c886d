/*
 * Checks by distance and pause which taps are ignored after a tap that changed the view. The
 * helper makes the first tap, lets `opens` count a change and returns the verdict on the next tap.
 * Tap state outlives each call, so `now` must keep growing.
 */
import { guardAgainstSecondTap, isSecondTap, isSlowSecondTap } from './secondTap';

let now = 0;
/** The first tap opens a sheet; the next one comes so many points further down and so many milliseconds later. */
const tapAgain = (down: number, later: number, opens = guardAgainstSecondTap) => {
  // Puts the new first tap well beyond the 800 ms limit after the last one, so earlier cases
  // cannot affect it.
  now += 10_000;
  isSecondTap({ x: 180, y: 700, time: now });
  opens();
  return isSecondTap({ x: 180, y: 700 + down, time: now + later });
};

test('ignores the second tap of a double tap only if the first one changed the screen', () => {
  expect(tapAgain(10, 200)).toBe(true);
  expect(tapAgain(10, 400)).toBe(false);
  expect(tapAgain(60, 100)).toBe(false);
  expect(tapAgain(0, 100, () => {})).toBe(false);
});

test('also ignores a third tap', () => {
  expect(tapAgain(0, 200)).toBe(true);
  // The ignored tap at 200 ms kept the first tap's view, so this one still meets a new view, and
  // its pause counts from there: 400 - 200 = 200, below 350.
  expect(isSecondTap({ x: 180, y: 700, time: now + 400 })).toBe(true);
  expect(isSecondTap({ x: 180, y: 700, time: now + 800 })).toBe(false);
});

test('a slow double tap presses a button unread, once', () => {
  tapAgain(10, 450);
  // 450 ms lies between the limits of 350 and 800, so the tap counts but is marked as too early.
  // Reading the mark clears it.
  expect([isSlowSecondTap(), isSlowSecondTap()]).toEqual([true, false]);
  for (const [down, later, opens] of [
    [10, 900],
    [60, 450],
    [0, 450, () => {}],
  ] as const) {
    tapAgain(down, later, opens);
    expect(isSlowSecondTap()).toBe(false);
  }
});
