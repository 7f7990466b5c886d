import { type CategorySeed, choices, type Group } from './seed.ts';

const names = [
  'Last One Left',
  'Sold Out Later',
  'Off The Menu',
  'Changed Recipe',
  'Swapped Recipe',
  'Gone At Check',
  'Missing Choice',
  'Missing Product',
  'Broken Kitchen',
];

const glaze: Group = {
  name: 'Glaze',
  choices: choices('topping', [
    ['Honey', 0.25, 30],
    ['Lime', 0, 0],
  ]),
};

/** Products that behave badly in a cart, each in its own way; their numbers, 91 to 99, tell how. */
export const testProducts = (x: number): CategorySeed => ({
  name: 'Test Shelf',
  dishes: names.map((name, index) => ({
    number: x * 100 + 91 + index,
    name,
    kind: 'bite',
    picture: 'bite-oat-square',
    price: 5,
    calories: 200,
    text: 'Looks like food, behaves like trouble.',
    groups: [glaze],
  })),
});
