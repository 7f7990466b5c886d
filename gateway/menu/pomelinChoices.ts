/** The choices of the smoothie brand's dishes. */
import { type Choice, choices, type Group } from './seed.ts';

/**
 * Returns a new object on each call, because `createProductDetail` recognises groups by identity.
 * Small, medium and large thus each get their own split cup group with its own id; one shared
 * object would be recorded below the first size only.
 */
const splitCup = (): Group => ({
  name: 'Choose a split cup',
  maxChoices: 1,
  choices: [{ name: 'Yes split cup' }, { name: 'No split cup', isDefault: true }],
});

/** A smoothie's price is that of its small size. */
const sizes = (small: number, withoutMedium = false): Group => ({
  name: 'Select Size:',
  mandatory: true,
  role: 'sizes',
  choices: choices('smoothie', [
    ['Small', 0, small],
    ['Medium', 0.5, Math.round((small * 1.6) / 10) * 10, { isDefault: true, soldOut: withoutMedium }],
    ['Large', 1.2, largeCalories(small)],
  ]).map((size) => ({ ...size, opens: [splitCup()] })),
});

/**
 * Rounds to the nearest ten: 150 small calories give 325.5, which becomes 330.
 */
export const largeCalories = (small: number) => Math.round((small * 2.17) / 10) * 10;

/**
 * At most two can be chosen and none is a default, so boosts add nothing to a product's default
 * cost.
 */
const boosts: Group = {
  name: 'Boosts',
  maxChoices: 2,
  choices: choices('topping', [
    ['Turmeric', 0.5, 5],
    ['Ginger', 0.5, 5],
    ['Flax seed', 0.5, 30],
    ['Chia seeds', 0.5, 35],
    ['Whey protein', 1, 60, { allergens: ['milk'] }],
    ['Pea protein', 1, 50],
  ]),
};

/**
 * The role puts a reference to this hidden group into the product's `straws` list, besides its
 * normal place among the groups.
 */
export const straw: Group = { name: 'Straw', isHidden: true, role: 'straws', choices: [{ name: 'Straw' }] };

/** The ingredients that can be replaced, each with its alternatives. The first one is the ingredient itself. */
const replacements = {
  'Frozen yogurt': choices('topping', [
    ['Frozen yogurt', 0, 70, { allergens: ['milk'] }],
    ['Oat milk', 0, 45],
    ['Coconut milk', 0.5, 40, { allergens: ['coconut'] }],
    ['Almond milk', 0.5, 30, { allergens: ['almond'] }],
  ]),
  'Soy milk': choices('topping', [
    ['Soy milk', 0, 50, { allergens: ['soy'] }],
    ['Oat milk', 0, 45],
    ['Coconut milk', 0.5, 40, { allergens: ['coconut'] }],
  ]),
  'Almond milk': choices('topping', [
    ['Almond milk', 0, 30, { allergens: ['almond'] }],
    ['Oat milk', 0, 45],
    ['Soy milk', 0, 50, { allergens: ['soy'] }],
  ]),
  Banana: choices('topping', [
    ['Banana', 0, 50],
    ['Mango', 0.5, 45],
    ['Avocado', 0.75, 80],
  ]),
  Mango: choices('topping', [
    ['Mango', 0, 45],
    ['Peach', 0, 30],
    ['Pineapple', 0, 40],
  ]),
  Spinach: choices('topping', [
    ['Spinach', 0, 5],
    ['Kale', 0, 10],
    ['Cucumber', 0, 5, { soldOut: true }],
  ]),
  Strawberries: choices('topping', [
    ['Strawberries', 0, 25],
    ['Raspberries', 0.5, 30],
    ['Blueberries', 0.5, 40],
  ]),
};

/**
 * Tied to the keys above, so a recipe can only name ingredients that have a list of alternatives.
 */
export type Replaceable = keyof typeof replacements;

/**
 * Nests the choices three groups deep: "Select Substitutions" opens the list of ingredients, and
 * each ingredient opens its alternatives. "Standard recipe" is the default, so the default cost
 * never descends into the substitutions.
 */
const substitutions = (ingredients: Replaceable[]): Group => ({
  name: 'Customize',
  maxChoices: 1,
  isHidden: true,
  isSubstitution: true,
  role: 'customize',
  choices: [
    { name: 'Standard recipe', isDefault: true },
    {
      name: 'Select Substitutions',
      opens: [
        {
          name: 'Substitutions',
          isSubstitution: true,
          role: 'substitutions',
          choices: ingredients.map((name) => ({ ...ingredient(name), opens: [alternates(name)] })),
        },
      ],
    },
  ],
});

/**
 * Takes the allergens from the first row, which therefore has to be the ingredient itself. Banana
 * has none there, and its record ends up with an empty list.
 */
const ingredient = (name: Replaceable): Choice => ({ name, allergens: replacements[name][0]?.allergens });

/**
 * The default is found by comparing names, so the first row must be spelled exactly like its key;
 * otherwise no alternative would be preselected. For Banana, only the Banana row gets `isDefault:
 * true`, while Mango and Avocado get false.
 */
const alternates = (name: Replaceable): Group => ({
  name,
  maxChoices: 1,
  isSubstitution: true,
  choices: replacements[name].map((choice) => ({ ...choice, isDefault: choice.name === name })),
});

/**
 * The order matters, since ids and `seq` follow from positions. Without replacements the last
 * group is left out entirely, rather than added with an empty list. With `withoutMedium`, medium
 * stays the default but is sold out, so its 0.5 no longer counts towards the default cost.
 */
export const smoothieGroups = (
  small: number,
  { replace = [], withoutMedium }: { replace?: Replaceable[]; withoutMedium?: boolean },
): Group[] => [sizes(small, withoutMedium), boosts, straw, ...(replace.length > 0 ? [substitutions(replace)] : [])];

/**
 * Mandatory but without a default, so one base has to be picked; its record gets '1' as both
 * minimum and maximum.
 */
export const bowlBase: Group = {
  name: 'Base',
  mandatory: true,
  choices: choices('bowl', [
    ['Berry blend', 0, 0],
    ['Mango blend', 0, 10],
    ['Green blend', 0, 0],
    ['Coconut yogurt', 0.5, 40, { allergens: ['coconut'] }],
  ]),
};

/**
 * Being countable, each topping has a quantity of up to 3, while `maxChoices` gives the group a
 * maximum of 4. The two defaults are free, so a bowl's default cost is not raised by them.
 */
export const bowlToppings: Group = {
  name: 'Toppings',
  maxChoices: 4,
  isCountable: true,
  choices: choices('topping', [
    ['Granola', 0, 70, { isDefault: true, allergens: ['wheat'] }],
    ['Banana', 0, 50, { isDefault: true }],
    ['Strawberries', 0.75, 25],
    ['Blueberries', 0.75, 40],
    ['Kiwi', 0.75, 30],
    ['Coconut flakes', 0.5, 60, { allergens: ['coconut'] }],
    ['Almonds', 0.75, 80, { allergens: ['almond'] }],
    ['Peanut butter', 0.95, 95, { allergens: ['peanut'] }],
    ['Chia seeds', 0.5, 35],
    ['Honey', 0.25, 30],
  ]),
};

/** A mandatory group with a single choice, which costs extra. */
export const glassBottle: Group = {
  name: 'Bottle',
  mandatory: true,
  choices: [{ name: 'Glass bottle', price: 0.25, isDefault: true }],
};

/** The items of a pack. Each can be chosen several times. */
export const packItems = (name: string, items: number, choices: Choice[]): Group => ({
  name,
  items,
  mandatory: true,
  choices,
});

/**
 * The default bag is free; only the other one raises the price.
 */
export const packBag: Group = {
  name: 'Bag',
  mandatory: true,
  choices: [
    { name: 'Paper bag', isDefault: true },
    { name: 'Cool bag', price: 1.5 },
  ],
};
