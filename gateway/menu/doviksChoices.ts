/** The choices of the grill brand's dishes. */
import { type Choice, choices, type Group } from './seed.ts';

/**
 * The usual protein becomes the free default and the others keep their surcharge: with 'Charred
 * steak' as usual, its 2 drops to 0 while 'Grilled fish' still costs 2. A name that matches none
 * leaves the group without a default.
 */
const proteins = (usual?: string): Choice[] =>
  choices('protein', [
    ['Smoked chicken', 1.5, 170],
    ['Ember pork', 0, 190],
    ['Charred steak', 2, 200],
    ['Grilled fish', 2, 160],
    ['Black beans', 0, 150],
  ]).map((choice) => (choice.name === usual ? { ...choice, price: 0, isDefault: true } : choice));

/** Without a default protein, the guest has to choose one. */
export const protein = (usual?: string): Group => ({ name: 'Protein', mandatory: true, choices: proteins(usual) });

/**
 * An optional choice that opens a mandatory group, so a protein is required only once the guest
 * asks for a second. Each costs 1.5 more than its list price: 'Ember pork' 1.5, 'Charred steak'
 * 3.5.
 */
export const secondProtein: Group = {
  name: 'More protein',
  maxChoices: 1,
  choices: [
    {
      name: 'Add second protein',
      opens: [
        {
          name: 'Second protein',
          mandatory: true,
          choices: proteins().map((choice) => ({ ...choice, price: (choice.price ?? 0) + 1.5 })),
        },
      ],
    },
  ],
};

const salsa: Choice = {
  name: 'Salsa',
  calories: 10,
  isDefault: true,
  opens: [
    {
      name: 'Salsa heat',
      mandatory: true,
      choices: choices('topping', [
        ['Mild', 0, 0, { isDefault: true }],
        ['Hot', 0, 0],
      ]),
    },
  ],
};

/**
 * The three defaults, salsa included, are free and come to 20 calories.
 */
export const toppings: Group = {
  name: 'Toppings',
  isCountable: true,
  choices: [
    salsa,
    ...choices('topping', [
      ['Pickled onion', 0, 5, { isDefault: true }],
      ['Cabbage', 0, 5, { isDefault: true }],
      ['Charred corn', 0, 30],
      ['Soft cheese', 0.5, 60, { allergens: ['milk'] }],
      ['Sour cream', 0.5, 50, { allergens: ['milk'] }],
      ['Avocado', 1.25, 80],
      ['Green chiles', 0, 5],
      ['Lime', 0, 0],
    ]),
  ],
};

const sections = (usual: string): Group[] => [protein(usual), secondProtein, toppings];

export const tacoGroups = (usual: string): Group[] => [taco(1, sections(usual))];

/** Three tacos with the same choices. */
export const tacoPackGroups = (usual: string): Group[] => {
  // Called once, so the three tacos refer to the same group objects. A call per taco would create
  // three separate protein groups.
  const shared = sections(usual);
  return [taco(1, shared), taco(2, shared), taco(3, shared)];
};

const taco = (number: number, opens: Group[]): Group => ({
  name: `Taco ${number}`,
  mandatory: true,
  choices: [{ name: `Taco ${number}`, isDefault: true, opens }],
});

/** A mandatory group with a single choice, which costs extra. */
export const glassBottle: Group = {
  name: 'Bottle',
  mandatory: true,
  choices: [{ name: 'Glass bottle', price: 0.25, isDefault: true }],
};

/**
 * The sweetest choice adds 90 calories, which the teas count in their maximum: 5 + 90 = 95 for
 * 'House Tea'.
 */
export const sweetness: Group = {
  name: 'Sweetness',
  mandatory: true,
  choices: choices('drink', [
    ['Unsweetened', 0, 0, { isDefault: true }],
    ['Half sweet', 0, 45],
    ['Sweet', 0, 90],
  ]),
};
