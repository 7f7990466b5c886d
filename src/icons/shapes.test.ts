/*
 * Checks the path helpers by the exact text they return.
 */
import { box, ellipse, moved } from './shapes';

test('scales, turns and moves every part of a path', () => {
  // `M1 2` doubled and turned by 90° is -4 2, and moved by 10, 20 it is 6 22.
  expect(moved('M1 2l3-4h5v6Q1 0 0 1A2 3 0 0 1 4 0z', 10, 20, 2, 90)).toBe(
    'M6 22l8 6l0 10l-12 0Q10 22 8 20A4 6 90 0 1 10 28z',
  );
  expect(moved(ellipse(0, 0, 5), 7, 8)).toBe(ellipse(7, 8, 5));
  expect(() => moved('M0 0H4', 1, 1)).toThrow('Write L for H');
});

test('limits the radius of corners to what fits the rectangle', () => {
  expect(box(0, 0, 10, 4, 9)).toBe(box(0, 0, 10, 4, 2));
});
