/** The menu of the smoothie brand. */
import { dishPicture } from '../pictures/pictureNames.ts';
import { bowlBase, bowlToppings, glassBottle, packBag, packItems, straw } from './pomelinChoices.ts';
import { bright, green } from './pomelinSmoothies.ts';
import { type Choice, type Dish, fanFave, type MenuSeed, newBadge } from './seed.ts';

/**
 * Spread into a dish to replace its `dietary` list.
 */
const vegan = { dietary: ['vegan', 'gluten free'] };

/**
 * `more` comes last and replaces whole fields, without merging lists: a bowl that adds an allergen
 * has to name 'wheat' again. The maximum allows 240 calories for choices, so a bowl of 380 goes up
 * to 620, unless `more` sets its own.
 */
const bowl = (
  number: number,
  name: string,
  price: number,
  calories: number,
  text: string,
  more: Partial<Dish> = {},
): Dish => ({
  number,
  name,
  kind: 'bowl',
  price,
  calories,
  maxCalories: calories + 240,
  text,
  allergens: ['wheat'],
  dietary: ['vegetarian'],
  groups: [bowlBase, bowlToppings],
  ...more,
});

const bowls: Dish[] = [
  bowl(111, 'Copper Field Bowl', 7.99, 380, 'a thick berry blend under granola, banana and whatever you like best.'),
  bowl(112, 'Sunrise Shelf Bowl', 8.29, 360, 'mango, pineapple and coconut flakes, stacked like a good morning.', {
    allergens: ['wheat', 'coconut'],
    badges: [fanFave],
  }),
  bowl(113, 'Deep Berry Bowl', 8.49, 340, 'blueberries over blackberries over raspberries.'),
  bowl(114, 'Meadow Oat Bowl', 7.49, 420, 'warm oats, apple and honey. a blanket with a spoon.'),
  bowl(115, 'Cocoa Hill Bowl', 8.49, 460, 'banana, cocoa and peanut butter, crowned with almonds.', {
    allergens: ['wheat', 'peanut', 'almond'],
  }),
  bowl(116, 'Green Terrace Bowl', 8.29, 330, 'kiwi, spinach and melon with a crunch of seeds.', {
    badges: [newBadge],
    isNew: true,
  }),
  bowl(117, 'Island Hour Bowl', 8.49, 350, 'pineapple, passion fruit and coconut. shoes off.', {
    allergens: ['wheat', 'coconut'],
  }),
];

/**
 * Unlike a bowl, a bite has no allergens, groups or maximum calories unless `more` brings them.
 */
const bite = (
  number: number,
  name: string,
  price: number,
  calories: number,
  text: string,
  more: Partial<Dish> = {},
): Dish => ({ number, name, kind: 'bite', price, calories, text, dietary: ['vegetarian'], ...more });

/**
 * The order matters: the snack box takes its choices from the first six entries, so a new bite
 * belongs before the two drinks, and the slice has to grow with it. The drinks are built as bites
 * and get their kind overridden afterwards, which changes both their picture and their nutrition.
 */
const extras: Dish[] = [
  bite(121, 'Oat Square', 2.5, 220, 'rolled oats, honey and a pinch of salt, baked until golden.'),
  bite(122, 'Seed Cracker', 1.75, 140, 'thin, crisp and covered in seeds.', {
    allergens: ['wheat'],
    badges: [fanFave],
  }),
  bite(123, 'Banana Loaf', 2.95, 290, 'a thick slice, still a little warm.', { allergens: ['wheat', 'egg', 'milk'] }),
  bite(124, 'Date Bites', 3.25, 180, 'three soft bites of dates, cocoa and coconut.', {
    allergens: ['coconut'],
    ...vegan,
  }),
  bite(125, 'Almond Cookie', 2.25, 210, 'chewy in the middle, as it should be.', {
    allergens: ['almond', 'wheat', 'egg'],
  }),
  bite(126, 'Sesame Twist', 2.25, 170, 'a little knot of dough, rolled in sesame.', { allergens: ['sesame', 'wheat'] }),
  { ...bite(127, 'Ginger Shot', 2.75, 25, 'ginger, lemon, done. you will feel it.', vegan), kind: 'drink' },
  { ...bite(128, 'Still Water', 1.95, 0, 'cold and honest.', { ...vegan, groups: [glassBottle] }), kind: 'drink' },
];

/** The available smoothies as choices of a pack. */
const smoothiesOf = (dishes: Dish[]): Choice[] =>
  dishes
    .filter(({ set }) => set?.isAvailable !== false)
    .map(({ name, calories, allergens }) => ({
      name,
      calories,
      allergens,
      kind: 'smoothie',
      picture: dishPicture('smoothie', name),
      opens: [straw],
    }));

/**
 * The picture is looked up by the dish's own kind, so it is the one the dish has on the menu,
 * while the choice itself always counts as a bite.
 */
const bitesOf = (dishes: Dish[]): Choice[] =>
  dishes.map(({ name, calories, allergens, kind }) => ({
    name,
    calories,
    allergens,
    kind: 'bite',
    picture: dishPicture(kind, name),
  }));

/**
 * The calories span from a pack filled with the lightest choice to one filled with the heaviest.
 * The snack box holds 4 items between 140 and 290 calories, which gives 560 to 1160. `choices`
 * must not be empty, since the minimum of nothing is Infinity; a choice without calories counts as
 * 0.
 */
const pack = (number: number, name: string, price: number, items: number, text: string, choices: Choice[]): Dish => ({
  number,
  name,
  kind: 'pack',
  price,
  calories: items * Math.min(...choices.map(({ calories = 0 }) => calories)),
  maxCalories: items * Math.max(...choices.map(({ calories = 0 }) => calories)),
  text,
  groups: [packItems(`Choose ${items}`, items, choices), packBag],
  set: { isComboPack: true },
});

/**
 * Built from the dish lists when the module loads, so `extras` has to be defined above. A smoothie
 * marked as unavailable drops out of the packs, and the calorie range follows.
 */
const packs: Dish[] = [
  pack(131, 'Trio Pack', 14.99, 3, 'three small smoothies, any mix you like.', smoothiesOf([...bright, ...green])),
  pack(
    132,
    'Street Party Pack',
    28.99,
    6,
    'six small smoothies, one very popular person.',
    smoothiesOf([...bright, ...green]),
  ),
  pack(133, 'Green Week Pack', 24.49, 5, 'five greens, monday to friday.', smoothiesOf(green)),
  pack(134, 'Snack Box', 8.99, 4, 'four little bites to share. or not.', bitesOf(extras.slice(0, 6))),
];

/**
 * The tabs are derived from the same two lists as the dishes, so a smoothie added to either list
 * appears in the category, its tab and the packs that use the list. `suggested` holds plain dish
 * numbers, which have to be kept in step by hand when a dish is renumbered or removed.
 */
export const pomelinMenu: MenuSeed = {
  categories: [
    {
      name: 'Smoothies',
      dishes: [...bright, ...green],
      tabs: [
        { name: 'Bright', numbers: bright.map(({ number }) => number) },
        { name: 'Green', numbers: green.map(({ number }) => number) },
      ],
    },
    { name: 'Bowls', dishes: bowls },
    { name: 'Extras', dishes: extras },
    { name: 'Combo Packs', dishes: packs },
  ],
  suggested: [122, 111, 102, 131],
};
