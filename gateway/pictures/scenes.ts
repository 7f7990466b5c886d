/** Large pictures for home and menu. Text covers the left half of the wide ones, and the bottom of the tall ones. */
import { dishes } from './dishes.ts';
import { type Food, foodDrawings } from './foods.ts';
import { circle, darker, lighter, path, put, rect, svg } from './svg.ts';

/**
 * Lists are painted in their order, so a later entry covers an earlier one, and the foods as a
 * group lie behind the dishes.
 */
interface Scene {
  width: number;
  height: number;
  /**
   * Has to be written as `#RRGGBB`, because the glow and the table are computed from its channels.
   */
  ground: string;
  /** The top edge of the table. */
  table?: number;
  /**
   * `dish` is the drawing itself, not its name, and x, y is the top left corner of its 120 × 120
   * square. The first entry also decides where the glow goes.
   */
  dishes: [dish: string, x: number, y: number, scale: number][];
  /**
   * Here the food is given by name, and x, y is its centre, so it can turn on the spot.
   */
  foods?: [food: Food, x: number, y: number, scale: number, turn: number][];
}

/**
 * Paints from back to front: ground, two circles of glow, table, foods, dishes. The table's edge
 * meets both sides at `table` and rises 9 above it in the middle.
 */
const scene = ({ width, height, ground, table, dishes: served, foods = [] }: Scene) => {
  const [, x = width / 2, y = height / 2, scale = 1] = served[0] ?? [];
  // The middle of the first dish, whose square is 120 wide before scaling. In `home-pomelin-shots`
  // that is 92 + 60 * 1.24 = 166.4 across and 44 + 60 * 1.24 = 118.4 down.
  const [middle, centre] = [x + 60 * scale, y + 60 * scale];
  return svg(
    rect(0, 0, width, height, 0, ground) +
      circle(middle, centre, 118 * scale, lighter(ground, 0.14)) +
      circle(middle, centre, 84 * scale, lighter(ground, 0.28)) +
      (table === undefined
        ? ''
        : path(
            `M0 ${table}C${width * 0.3} ${table - 12} ${width * 0.7} ${table - 12} ${width} ${table}V${height}H0z`,
            darker(ground, 0.14),
          )) +
      foods.map(([food, ...place]) => put(foodDrawings[food], ...place)).join('') +
      served.map(([dish, ...place]) => put(dish, ...place)).join(''),
    width,
    height,
  );
};

const { smoothie, bowl, taco, plate, dip, side, drink } = dishes;

/**
 * Keys are full names including `home-`, since `findExactPicture` looks them up unsplit, and only
 * after finding no deal with that name. The menu picture calls `svg` directly, so it has neither
 * ground nor glow nor table.
 */
const pomelin = {
  'home-pomelin-shots': scene({
    width: 320,
    height: 220,
    ground: '#F7B144',
    table: 172,
    dishes: [
      [smoothie['lantern-green'], 92, 44, 1.24],
      [drink['ginger-shot'], 16, 84, 0.98],
      [smoothie['morning-kite'], 196, 76, 1.02],
    ],
    foods: [
      ['orange', 42, 42, 1.3, -14],
      ['mint', 286, 40, 1.3, 24],
      ['lemon', 250, 30, 0.8, 10],
    ],
  }),
  'home-pomelin-campaign': scene({
    width: 320,
    height: 164,
    ground: '#10725B',
    table: 134,
    dishes: [
      [smoothie['harbour-light'], 190, 14, 1.14],
      [smoothie['pink-ferry'], 142, 54, 0.82],
    ],
    foods: [['mint', 172, 26, 0.9, -16]],
  }),
  'home-pomelin-takeover': scene({
    width: 360,
    height: 800,
    ground: '#1B8A70',
    table: 440,
    dishes: [
      [smoothie['harbour-light'], 56, 206, 2.2],
      [smoothie['pink-ferry'], 4, 334, 1.24],
      [bowl['sunrise-shelf-bowl'], 206, 342, 1.26],
    ],
    foods: [
      ['pineapple', 62, 176, 1.7, -14],
      ['orange', 312, 196, 1.6, 20],
      ['mint', 172, 116, 1.5, 0],
      ['strawberry', 34, 282, 1.2, -20],
    ],
  }),
  'home-pomelin-menu': svg(
    put(smoothie['velvet-orchard'], 0, 60, 1.18, 0) +
      put(foodDrawings.cherry, 30, 38, 1.2, -16) +
      put(foodDrawings.plum, 96, 30, 1.1, 12),
    128,
    200,
  ),
};

/**
 * Dishes stay out of the room for text. In the tall picture the lowest one ends at 356 + 120 *
 * 1.22 = 502.4 of 800; in the campaign the leftmost begins at x 132 of 320.
 */
const doviks = {
  'home-doviks-shots': scene({
    width: 320,
    height: 220,
    ground: '#20CBD4',
    table: 176,
    dishes: [
      [taco['ember-trio'], 86, 38, 1.26],
      [dip['coal-salsa'], 12, 96, 0.88],
      [drink['hibiscus-cooler'], 204, 66, 1.06],
    ],
    foods: [
      ['redChile', 48, 46, 1.4, -10],
      ['lime', 282, 36, 1, 10],
    ],
  }),
  'home-doviks-campaign': scene({
    width: 320,
    height: 164,
    ground: '#D54107',
    table: 136,
    dishes: [
      [plate['smoke-road-bowl'], 180, 18, 1.12],
      [side['corn-chips'], 132, 66, 0.7],
    ],
    foods: [['greenChile', 300, 26, 1.1, 10]],
  }),
  'home-doviks-takeover': scene({
    width: 360,
    height: 800,
    ground: '#D54107',
    table: 440,
    dishes: [
      [plate['smoke-road-bowl'], 66, 226, 2],
      [taco['ember-taco'], 2, 356, 1.22],
      [drink['lime-water'], 222, 328, 1.3],
    ],
    foods: [
      ['redChile', 58, 196, 1.8, -20],
      ['lime', 312, 226, 1.5, 10],
      ['corn', 184, 138, 1.6, 16],
    ],
  }),
  'home-doviks-menu': scene({
    width: 320,
    height: 166,
    ground: '#9CA023',
    table: 138,
    dishes: [
      [taco['ember-taco'], 182, 14, 1.16],
      [dip['red-pot-dip'], 138, 70, 0.66],
    ],
    foods: [['redChile', 300, 30, 1.1, 0]],
  }),
};

/** Complete pictures with a background, by name. */
export const scenes: Record<string, string> = { ...pomelin, ...doviks };
