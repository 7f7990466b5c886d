/*
 * Draws tacos as strings of SVG markup. One function builds a taco around 0, 0 from the colours of
 * a filling, and the exports draw a shadow and then place one or three of these tacos with `put`.
 * Later parts of the string cover earlier ones, so the front of the shell has to come after the
 * filling.
 */
import { circle, darker, lighter, line, path, put, scatter, shadow, shine } from './svg.ts';

/** The colours of a taco. */
export interface Filling {
  meat: string;
  green: string;
  dots: string;
  shell?: string;
}

/** A taco, about 92 wide, with its centre at 0, 0. */
const shell = ({ meat, green, dots, shell: colour = '#F2AE45' }: Filling) =>
  path('M-42 20C-42-18-16-38 12-38s42 24 41 58c0 7-2 14-8 18H0z', darker(colour, 0.2)) +
  path(
    'M-42 8c-3-7 0-12 6-12-1-8 4-13 11-12 1-8 9-12 15-9 4-7 14-8 18-2 7-4 15 0 16 6 8-1 14 4 13 11 7 1 10 7 8 13 4 6 4 14 3 22h-88z',
    green,
  ) +
  path('M-42 8c-3-7 0-12 6-12-1-8 4-13 11-12 1-8 9-12 15-9l2 9c-12 4-20 12-22 28z', lighter(green, 0.25)) +
  scatter(
    path('M-9 5c-2-7 3-12 10-11s10 7 7 12-15 6-17-1z', meat) + line('M-4-1c2-2 5-2 7-1', lighter(meat, 0.3), 1.6, 0.7),
    [
      [-26, -1, -30],
      [-10, -13, -10],
      [8, -17, 8],
      [26, -11, 30],
      [38, 2, 50],
    ],
  ) +
  scatter(circle(0, 0, 4.2, dots) + circle(-1.2, -1.4, 1.2, '#FFFFFF', 0.6), [
    [-19, -13],
    [0, -23],
    [19, -20],
    [34, -10],
  ]) +
  path('M-48 36C-50 2-28-12-4-12s46 14 44 48a4 4 0 0 1-4 4h-80a4 4 0 0 1-4-4z', colour) +
  path('M6-11c20 3 36 17 34 47a4 4 0 0 1-4 4H18C26 22 22 2 6-11z', darker(colour, 0.1)) +
  scatter(circle(0, 0, 2.3, darker(colour, 0.22)), [
    [-14, 24],
    [2, 12],
    [14, 28],
    [-24, 10],
    [26, 14],
  ]) +
  shine('M-37 26C-35 10-25 0-11-3', 5, 0.5);

export const taco = (filling: Filling) => shadow(46) + put(shell(filling), 62, 67);

/**
 * At a scale of 0.62, a taco 92 wide takes up about 57, so the first two, 48 apart, overlap. The
 * third comes last to cover both.
 */
export const tacoTrio = (fillings: [Filling, Filling, Filling]) =>
  shadow(50) +
  put(shell(fillings[0]), 36, 52, 0.62, -8) +
  put(shell(fillings[1]), 84, 52, 0.62, 8) +
  put(shell(fillings[2]), 60, 80, 0.7);
