/** Pictures of the grill brand's dishes, and of both brands' drinks and utensils. */
import { type Food, foodDrawings } from './foods.ts';
import { chips } from './snacks.ts';
import { ellipse, line, put, shadow } from './svg.ts';
import { type Filling, taco, tacoTrio } from './tacos.ts';
import { bottle, filledBowl, glass, pot, shot } from './vessels.ts';

/**
 * `satisfies` checks every entry against `Filling` but keeps the exact keys, so a misspelled
 * filling below is a type error.
 */
const fillings = {
  ember: { meat: '#8C3B1B', green: '#6DB36A', dots: '#D54107' },
  harbor: { meat: '#E8B27E', green: '#9B5FA8', dots: '#A6D260' },
  steak: { meat: '#5A2B24', green: '#7FA843', dots: '#F5C65D' },
  chicken: { meat: '#C98245', green: '#6DB36A', dots: '#F8CB45' },
  coal: { meat: '#8C3B1B', green: '#C9D65A', dots: '#D9372C' },
  corn: { meat: '#5A3033', green: '#F8CB45', dots: '#A6D260' },
  bean: { meat: '#40262B', green: '#A9C95A', dots: '#F2F0DC' },
} satisfies Record<string, Filling>;

/**
 * Keys are the dish names in lower case with hyphens, and a dish finds its default picture through
 * them; renaming one side alone would break that link. A filling may serve a dish with another
 * name: `night-market-taco` uses steak. A trio takes three fillings, which may be the same one, as
 * in `harbor-trio`.
 */
export const tacos = {
  'ember-taco': taco(fillings.ember),
  'ember-trio': tacoTrio([fillings.chicken, fillings.steak, fillings.ember]),
  'harbor-taco': taco(fillings.harbor),
  'night-market-taco': taco(fillings.steak),
  'back-porch-taco': taco(fillings.chicken),
  'bean-field-taco': taco(fillings.bean),
  'hot-coal-taco': taco(fillings.coal),
  'corn-row-taco': taco(fillings.corn),
  'harbor-trio': tacoTrio([fillings.harbor, fillings.harbor, fillings.harbor]),
};

/**
 * Each bowl gets two colours and a list of seven foods. A food listed twice takes two of the seven
 * places, which is how `big-pit-bowl` shows more rice and beans. The names are checked against
 * `Food`, so removing a drawing from the foods shows up here as a type error.
 */
export const plates = {
  'smoke-road-bowl': filledBowl('#242021', '#FFF3DC', [
    'rice',
    'beans',
    'avocado',
    'lime',
    'chicken',
    'cornKernels',
    'salsa',
  ]),
  'garden-row-bowl': filledBowl('#242021', '#E3EDC0', [
    'spinach',
    'limeRice',
    'avocado',
    'cucumber',
    'herbs',
    'greenChile',
    'tomato',
  ]),
  'red-canyon-bowl': filledBowl('#7A1F12', '#F7D9B0', [
    'rice',
    'redChile',
    'beans',
    'lime',
    'steak',
    'cream',
    'hotSalsa',
  ]),
  'coal-and-corn-bowl': filledBowl('#242021', '#FFF3DC', [
    'cornKernels',
    'corn',
    'beans',
    'cheese',
    'pork',
    'cornKernels',
    'onionRings',
  ]),
  'lime-shore-bowl': filledBowl('#17656B', '#E3EDC0', [
    'limeRice',
    'cabbage',
    'avocado',
    'lime',
    'fish',
    'cabbage',
    'lime',
  ]),
  'green-chile-bowl': filledBowl('#5E7F1E', '#E3EDC0', [
    'limeRice',
    'greenChile',
    'avocado',
    'lime',
    'chicken',
    'greenChile',
    'herbs',
  ]),
  'midday-bowl': filledBowl('#C9793D', '#FFF3DC', [
    'rice',
    'beans',
    'tomato',
    'cucumber',
    'pork',
    'cornKernels',
    'lime',
  ]),
  'big-pit-bowl': filledBowl('#D54107', '#FFF3DC', ['rice', 'rice', 'beans', 'beans', 'steak', 'pork', 'chicken']),
};

/**
 * The garnish is handed over as a finished drawing, already moved and scaled. At 0.4 to 0.5, a
 * food 32 wide is only about 13 to 16 wide and leaves most of the dip visible. Each sits slightly
 * right of the middle, at x 62 to 66.
 */
export const dips = {
  'red-pot-dip': pot('#B52725', '#F7AE3C', put(foodDrawings.redChile, 62, 58, 0.5, -20)),
  'smashed-avocado': pot('#4A4A44', '#A9C95A', put(foodDrawings.lime, 66, 58, 0.46)),
  'coal-salsa': pot('#242021', '#DE4A30', put(foodDrawings.herbs, 64, 58, 0.4)),
  'green-salsa': pot('#17656B', '#8DB34A', put(foodDrawings.greenChile, 62, 58, 0.5, -10)),
  'smoky-bean-dip': pot('#C9793D', '#6B3E36', put(foodDrawings.cream, 64, 56, 0.42)),
};

/**
 * `chips` is a complete picture and needs no vessel. In `street-corn-cup` the lime is added after
 * the corn and so lies in front of it. `Array<Food>(7)` has only empty slots until `fill` sets
 * them; its type argument keeps the name 'plantain' checked, where a bare `Array(7)` would accept
 * anything.
 */
export const sides = {
  'corn-chips': chips,
  'street-corn-cup': pot(
    '#F2B32D',
    '#FFF3DC',
    put(foodDrawings.cornKernels, 46, 54, 0.9) + put(foodDrawings.lime, 74, 56, 0.5),
  ),
  'grilled-corn': shadow(40) + put(foodDrawings.corn, 46, 58, 2.6, -24) + put(foodDrawings.corn, 76, 62, 2.6, 18),
  'lime-rice': filledBowl('#17656B', '#E3EDC0', [
    'limeRice',
    'limeRice',
    'limeRice',
    'lime',
    'limeRice',
    'herbs',
    'limeRice',
  ]),
  'pot-beans': filledBowl('#7A1F12', '#5A3033', ['beans', 'beans', 'beans', 'beans', 'beans', 'herbs', 'beans']),
  'plantain-coins': filledBowl('#242021', '#E8A13D', Array<Food>(7).fill('plantain')),
};

/**
 * A glass takes its drink's colour and the name of a food, while a bottle takes two colours and no
 * food. The third colour of a glass is optional, and only three drinks pass one.
 */
export const drinks = {
  'ginger-shot': shot('#F2CB4A', 'ginger'),
  'still-water': bottle('#BFE6F2', '#3C8DBC'),
  'lime-water': glass('#D5EBAA', 'lime'),
  'house-tea': glass('#B5651D', 'lemon'),
  'hibiscus-cooler': glass('#C4264D', 'orange', '#F5C65D'),
  'orange-fizz': glass('#F79A2E', 'orange', '#20CBD4'),
  'cinnamon-rice-milk': glass('#F1E2C6', 'cinnamon'),
  'peach-iced-tea': glass('#D98236', 'peach'),
  'grapefruit-soda': glass('#F79A8C', 'grapefruit', '#20CBD4'),
  'spring-water': bottle('#C9ECF2', '#17656B'),
};

/**
 * The white marks on the straw are as wide as the straw itself and lie exactly on its long part,
 * each 9 right of and 21 above the last, so they look like stripes. The spoon's handle is painted
 * first, so that the bowl of the spoon covers its upper end.
 */
export const utensils = {
  straw:
    shadow(30) + line('M38 104L70 30l16-12', '#F5592C', 9) + line('M45 88l4-9M54 67l4-9M63 46l4-9', '#FFFFFF', 9, 0.9),
  spoon:
    shadow(30) +
    line('M52 62L36 102', '#C98D48', 8) +
    put(ellipse(0, 0, 15, 21, '#C98D48') + ellipse(-1, -1, 10.5, 16, '#E8B976'), 62, 38, 1, 22),
  bag: shadow(36) + put(foodDrawings.paperBag, 60, 62, 2.9),
};
