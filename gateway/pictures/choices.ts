/** The pictures of choices and of allergens, by name. */
import { choiceFoods } from './choiceFoods.ts';
import { foodDrawings } from './foods.ts';
import { circle, darker, line, path, put, scatter, shine } from './svg.ts';

/**
 * Foods are drawn around 0, 0, so one about 32 wide becomes about 96 wide, centred at 60, 60.
 */
const large = (food: string) => put(food, 60, 60, 3);

/**
 * Keeps the keys of `choiceFoods`; several names may share one food.
 */
export const choices = Object.fromEntries(
  Object.entries(choiceFoods).map(([name, food]) => [name, large(foodDrawings[food])]),
);

/**
 * Drawn around 0, 0 at the scale of a food, as `large` expects.
 */
const egg =
  path('M0-16c7 0 13 11 13 19a13 13 0 0 1-26 0c0-8 6-19 13-19z', '#FBE3C4') +
  path('M2-15.700C8-14 13-4 13 3A13 13 0 0 1 2 15.800c7-8 8-22 0-31.500z', '#EBC79B') +
  shine('M-8 2c0-5 2-8 4-10', 2.8, 0.8);

/**
 * The milk covers the glass from y 0 downwards, and the cap hides the top of the neck.
 */
const bottle =
  path('M-5-17H5v6c0 4 5 6 5 12v12a3 3 0 0 1-3 3H-7a3 3 0 0 1-3-3V1c0-6 5-8 5-12z', '#D7E6EE') +
  path('M-10 0h20v13a3 3 0 0 1-3 3H-7a3 3 0 0 1-3-3z', '#FFFFFF') +
  path('M5 0h5v13a3 3 0 0 1-3 3H3c2-5 2-11 2-16z', '#C3D6E0') +
  path('M-6-18H6v5H-6z', '#3C8DBC');

/**
 * The three peas follow the bend of the pod.
 */
const pod =
  path('M-15 11C-14-4-2-16 14-14c3 12-8 27-23 28-3 0-6-1-6-3z', '#7FB24A') +
  scatter(circle(0, 0, 5, '#C5DE83') + circle(-1.4, -1.6, 1.4, '#FFFFFF', 0.7), [
    [-7, 7],
    [1, 0],
    [8, -8],
  ]);

/**
 * Each of the three heights gets a mirrored pair of grains, the right one darker.
 */
const ear =
  line('M0 17V-8', '#B98432', 2) +
  path('M0-17c4 3 4 8 0 11-4-3-4-8 0-11z', '#EDB84C') +
  [-6, 1, 8]
    .map(
      (y) =>
        path(`M0 ${y + 4}c0-6 3-9 9-10 1 6-3 10-9 10z`, '#D99C34') +
        path(`M0 ${y + 4}c0-6-3-9-9-10-1 6 3 10 9 10z`, '#EDB84C'),
    )
    .join('');

const seeds = scatter(
  path('M0-6C4-1 4 5 0 6-4 5-4-1 0-6z', '#F1D08F') +
    path('M0.500-5.500C4-1 4 5 0 6c2-3 2-8 .500-11.500z', darker('#F1D08F')),
  [
    [-9, -7, -30],
    [5, -10, 50],
    [-3, 3, 75],
    [11, 2, 10],
    [-11, 11, 20],
    [5, 12, -50],
  ],
);

/**
 * The keys are the allergen names used in the menu seeds. Almond skips `large` because it needs a
 * bigger scale and a tilt.
 */
export const allergens = {
  almond: put(foodDrawings.almond, 60, 60, 3.8, 20),
  milk: large(bottle),
  soy: large(pod),
  coconut: large(foodDrawings.coconut),
  egg: large(egg),
  peanut: large(foodDrawings.peanut),
  wheat: large(ear),
  sesame: large(seeds),
};
