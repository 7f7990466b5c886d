/** Drawings of cups, glasses, bottles and bowls with their content. */
import { type Food, foodDrawings } from './foods.ts';
import { circle, darker, ellipse, lighter, line, path, put, rect, scatter, shadow, shine } from './svg.ts';

/** Fruit on the rim of a cup and beside its foot. */
const rim = (fruit: Food) => put(foodDrawings[fruit], 90, 30, 0.92, 14);
/**
 * The defaults put the fruit to the right of the cup, whose outline ends at about x 80 and y 107
 * near its base. No shadow is drawn here, so a caller has to add one before this in the string, as
 * `smoothie` does.
 */
const foot = (fruit: Food, x = 96, y = 95) => put(foodDrawings[fruit], x, y, 0.8);

/** A cup with a lid, a straw and a drink of two colours. */
export const cup = (top: string, bottom: string, straw = '#F5592C') =>
  path('M70 6l8 2-8 30h-8z', straw) +
  path('M74 7l4 1-8 30h-4z', darker(straw)) +
  path('M33 36h54l-7.500 64a8 8 0 0 1-8 7H48.500a8 8 0 0 1-8-7z', lighter(top, 0.62)) +
  path('M35 52c8-7 16 5 26 0s16-5 24-1l-5.500 49a8 8 0 0 1-8 7H48.500a8 8 0 0 1-8-7z', top) +
  path('M38 78c8-6 15 4 23 0s14-5 21-1l-2.500 23a8 8 0 0 1-8 7H48.500a8 8 0 0 1-8-7z', bottom) +
  path('M75 36h12l-7.500 64a8 8 0 0 1-8 7h-4z', '#2A0F1E', 0.07) +
  scatter(circle(0, 0, 1.8, '#FFFFFF', 0.45), [
    [56, 64],
    [66, 70],
    [60, 90],
  ]) +
  shine('M42 45l5.500 50') +
  rect(28, 28, 64, 10, 5, '#FFFFFF') +
  path('M28 33.500h64a5 5 0 0 1-5 4.500H33a5 5 0 0 1-5-4.500z', '#2A0F1E', 0.09);

/**
 * The fruit on the rim comes after the cup, so it covers the edge of the lid. Without `atFoot`,
 * the second shadow is left out together with its fruit, and the empty string keeps "undefined"
 * out of the markup. No straw colour is passed on, so the straw has the default of `cup`.
 */
export const smoothie = (top: string, bottom: string, onRim: Food, atFoot?: Food) =>
  shadow(36) + cup(top, bottom) + rim(onRim) + (atFoot ? shadow(13, 97, 108) + foot(atFoot) : '');

/** A bowl with `inside` on top of its filling. */
export const bowl = (outside: string, filling: string, inside: string) =>
  shadow(38) +
  ellipse(60, 52, 50, 24, lighter(outside, 0.16)) +
  ellipse(60, 53.5, 45, 20, darker(filling, 0.16)) +
  ellipse(60, 55, 43.5, 18.5, filling) +
  inside +
  path('M10 52c0 34 20 55 50 55s50-21 50-55c-2 14-23 24-50 24S12 66 10 52z', outside) +
  path('M110 52c0 34-20 55-50 55 24-8 36-22 40-42 6-4 9.500-8 10-13z', darker(outside, 0.2)) +
  shine('M21 73c5 13 14 21 25 25', 5, 0.28);

/** The places of food in a bowl, from back to front. */
const PLACES: [x: number, y: number, scale: number][] = [
  [43, 42, 0.72],
  [76, 42, 0.72],
  [24, 52, 0.72],
  [96, 52, 0.72],
  [60, 50, 0.82],
  [42, 62, 0.76],
  [78, 62, 0.76],
];

/** A bowl with up to seven foods on its filling. */
export const filledBowl = (outside: string, filling: string, foods: Food[]) =>
  bowl(
    outside,
    filling,
    foods.map((food, index) => put(foodDrawings[food], ...(PLACES[index] ?? [60, 50, 0.7]))).join(''),
  );

/** A glass with ice and a straw. */
export const glass = (drink: string, onRim?: Food, straw = '#D54107') =>
  shadow(28) +
  path('M66 4l7 2-6 40h-8z', straw) +
  path('M36 20h48l-6 81a7 7 0 0 1-7 6H49a7 7 0 0 1-7-6z', '#FFFFFF', 0.5) +
  path('M37.500 36h45l-4.700 62a6 6 0 0 1-6 5.500H48.200a6 6 0 0 1-6-5.500z', drink) +
  path('M72 36h10.500l-4.700 62a6 6 0 0 1-6 5.500h-4z', darker(drink, 0.25), 0.35) +
  ellipse(60, 36, 22.5, 4, lighter(drink, 0.3)) +
  scatter(rect(-7, -7, 14, 14, 3, '#FFFFFF', 0.42) + rect(-7, -7, 14, 6, 3, '#FFFFFF', 0.25), [
    [54, 46, 14],
    [68, 54, -18],
    [53, 66, -8],
  ]) +
  shine('M43 28l5 66', 4.5, 0.55) +
  (onRim ? put(foodDrawings[onRim], 86, 24, 0.95, 10) : '');

/**
 * The cap and the band around the middle share the colour `label`. The band runs from x 41 to 79,
 * exactly the width of the bottle, and from y 58 to 86, inside the straight part of the sides
 * between 49 and 99. If the outline changes, the band has to change with it. The darker side comes
 * before the band, so the band keeps one even colour, while the shine comes last and crosses both.
 */
export const bottle = (drink: string, label: string) =>
  shadow(22) +
  rect(51, 8, 18, 11, 3, label) +
  path('M52 18h16v9c0 8 11 9 11 22v50a8 8 0 0 1-8 8H49a8 8 0 0 1-8-8V49c0-13 11-14 11-22z', drink) +
  path('M68 18v9c0 8 11 9 11 22v50a8 8 0 0 1-8 8h-6V34z', darker(drink, 0.2), 0.3) +
  rect(41, 58, 38, 28, 0, label) +
  path('M60 64c5 6 8 9 8 12a8 7 0 0 1-16 0c0-3 3-6 8-12z', '#FFFFFF', 0.9) +
  shine('M47 50v48', 4, 0.55);

/** A small glass. */
export const shot = (drink: string, beside: Food) =>
  shadow(32) +
  path('M32 44h44l-5 56a7 7 0 0 1-7 7H44a7 7 0 0 1-7-7z', '#FFFFFF', 0.62) +
  path('M34 58h40l-3.700 40a5 5 0 0 1-5 4.500H42.700a5 5 0 0 1-5-4.500z', drink) +
  path('M64 58h10l-3.700 40a5 5 0 0 1-5 4.500h-4z', darker(drink, 0.2), 0.35) +
  ellipse(54, 58, 20, 3.6, lighter(drink, 0.4)) +
  shine('M40 52l3.500 44', 4, 0.6) +
  put(foodDrawings[beside], 88, 90, 1.05);

/** A small pot of dip with a chip in it. */
export const pot = (outside: string, dip: string, on: string) =>
  shadow(36) +
  put(chip('#F7C15C'), 84, 40, 1.05, 24) +
  ellipse(56, 58, 40, 16, lighter(outside, 0.2)) +
  ellipse(56, 59.5, 35.5, 12.6, darker(dip, 0.15)) +
  ellipse(56, 60.5, 34.5, 11.6, dip) +
  line('M36 60c5-5 12-5 16-1s10 3 14-1', lighter(dip, 0.4), 3, 0.8) +
  on +
  path(
    'M16 58c0 8 1 18 4 30a22 22 0 0 0 21 19h30a22 22 0 0 0 21-19c3-12 4-22 4-30-4 9-20 16-40 16S20 67 16 58z',
    outside,
  ) +
  path('M96 58c0 8-1 18-4 30a22 22 0 0 1-21 19H61c14-6 21-20 23-38 7-3 11-7 12-11z', darker(outside, 0.2)) +
  shine('M25 76c1 9 4 15 9 20', 4.5, 0.32);

/**
 * Drawn around 0, 0 and not at its final place, so a caller has to move it with `put`. `pot` does
 * that before it draws the dip and the front wall, which then hide the chip's lower end. `pot`
 * stands above this constant, which works because it reads `chip` only when it is called; a call
 * while this module still loads would throw.
 */
export const chip = (colour: string) =>
  path('M-19 16L-3-20a4 4 0 0 1 7 0L21 13a4 4 0 0 1-3 6l-33 2a4 4 0 0 1-4-5z', colour) +
  path('M4-20L21 13a4 4 0 0 1-3 6l-8 .600C12 6 8-8 1-21.500a4 4 0 0 1 3 1.500z', darker(colour, 0.13)) +
  scatter(circle(0, 0, 1.3, '#FFFFFF', 0.8), [
    [-6, 8],
    [2, -6],
    [5, 10],
    [-2, 1],
  ]);
