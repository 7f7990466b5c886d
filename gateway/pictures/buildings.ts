/** Drawings of restaurants, each with a different roof and sign. */
import { type Food, foodDrawings } from './foods.ts';
import { circle, darker, lighter, line, path, put, rect, scatter, shadow } from './svg.ts';

/**
 * The trunk reaches 18 below the origin, so a tree placed at y 90 stands at 108, level with the
 * foot of the wall.
 */
const tree = (colour: string) =>
  rect(-2, 0, 4, 18, 1, '#8A5A33') +
  circle(0, -6, 12, colour) +
  circle(4, -3, 8, darker(colour, 0.12)) +
  circle(-4, -10, 3, '#FFFFFF', 0.25);

/**
 * Even stripes are coloured and odd ones white. The bar comes last to cover their upper edges.
 */
const awning = (colour: string) =>
  Array.from({ length: 6 }, (_, index) => {
    // Six stripes of 13.4 run from 20 to 100.4, within the bar above them.
    const x = 20 + index * 13.4;
    return path(`M${x} 50h13.400v14a6.700 6.700 0 0 1-13.400 0z`, index % 2 ? '#FFFFFF' : colour);
  }).join('') + rect(18, 47, 84, 6, 2, darker(colour));

/**
 * Later shapes cover earlier ones: the roof has to precede the wall, and the sign comes last. At
 * 0.56, a food 32 wide shrinks to about 18 and fits its disc.
 */
const shop = (wall: string, accent: string, sign: Food, roof: string) =>
  shadow(52) +
  roof +
  rect(22, 34, 76, 74, 2, wall) +
  path('M84 34h12a2 2 0 0 1 2 2v70a2 2 0 0 1-2 2H84z', darker(wall, 0.1)) +
  rect(29, 70, 34, 24, 2, '#BFE3EA') +
  path('M33 92l14-20h7L40 92z', '#FFFFFF', 0.5) +
  rect(70, 68, 20, 40, 2, accent) +
  rect(74, 73, 12, 16, 1, '#BFE3EA') +
  circle(86, 96, 1.6, '#FFFFFF') +
  awning(accent) +
  circle(60, 33, 14, '#FFFFFF') +
  circle(60, 33, 12, lighter(accent, 0.78)) +
  put(foodDrawings[sign], 60, 33, 0.56);

/**
 * Reaches 3 below the top of the wall, so no gap shows.
 */
const flat = (colour: string) => rect(18, 28, 84, 9, 2, colour);
const gable = (colour: string) => path('M14 40L60 6l46 34z', colour) + path('M60 6l46 34H84z', darker(colour, 0.14));
/**
 * The tower's foot ends at y 42, hidden by the flat roof and the wall.
 */
const tower = (colour: string) =>
  rect(76, 8, 18, 34, 1, lighter(colour)) + path('M72 12l13-11 13 11z', colour) + flat(colour);
/**
 * As part of the roof, the wheel is painted before the wall, which hides its left side up to x 98.
 */
const wheel = (colour: string) =>
  gable(colour) +
  circle(102, 84, 17, '#8A5A33') +
  circle(102, 84, 12.5, '#D9B77A') +
  line('M102 68v32M86 84h32M91 73l22 22M113 73L91 95', '#8A5A33', 3);

/**
 * Extras passed along with the roof appear behind the shop, such as the waves of 8; those appended
 * to the result, such as the tree of 2, appear in front.
 */
export const buildings = {
  1: shop('#FBE3C4', '#F5592C', 'orange', tower('#B94420')),
  2: shop('#E3F1EA', '#10725B', 'apple', gable('#7A5230')) + put(tree('#5FA04A'), 108, 90),
  3: shop('#F7E7C6', '#C9793D', 'cornKernels', wheel('#8C3B1B')),
  4: shop('#E4E8EE', '#4E63B6', 'blueberry', flat('#5B6470')) + line('M10 108V44M4 50h12', '#5B6470', 3),
  5: shop('#DCD5CB', '#8A7F72', 'tea', gable('#6B6258')),
  6: shop(
    '#ECE6DC',
    '#17656B',
    'lime',
    flat('#8FA3AD') +
      scatter(rect(-8, -5, 16, 10, 3, '#A9B6BD'), [
        [14, 103],
        [106, 104],
        [112, 96],
      ]),
  ),
  7: shop('#FBE9DF', '#B52725', 'tomato', gable('#4F7F57')),
  8: shop(
    '#FFFFFF',
    '#20A4C4',
    'lemon',
    path('M8 92c10-6 18 6 28 0s18 6 28 0 18 6 28 0 12 2 20 0v14H8z', '#7CCBE0') + flat('#F5BE3D'),
  ),
};
