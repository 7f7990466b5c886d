/*
 * Builds a shelf of dishes from one table of numbers and lets other code recognise each of them by
 * its product id. `testCategory` and `isTestProduct` must agree on how a brand digit and a number
 * form an id.
 */
import { type CategorySeed, choices, type Group } from './seed.ts';

/** Products that cause an error in a cart or at its validation, each a different one. */
const products = {
  lastOneLeft: { number: 91, name: 'Last One Left' },
  soldOutLater: { number: 92, name: 'Sold Out Later' },
  offTheMenu: { number: 93, name: 'Off The Menu' },
  changedRecipe: { number: 94, name: 'Changed Recipe' },
  swappedRecipe: { number: 95, name: 'Swapped Recipe' },
  goneAtCheck: { number: 96, name: 'Gone At Check' },
  missingChoice: { number: 97, name: 'Missing Choice' },
  missingProduct: { number: 98, name: 'Missing Product' },
  brokenKitchen: { number: 99, name: 'Broken Kitchen' },
};

/**
 * Covers the brand digits 1 and 2: `lastOneLeft` is pro-191 or pro-291.
 */
export const isTestProduct = (product: keyof typeof products, productId: string) =>
  [`pro-1${products[product].number}`, `pro-2${products[product].number}`].includes(productId);

/**
 * All dishes here can share this object, as each product is built with its own map of groups.
 */
const glaze: Group = {
  name: 'Glaze',
  choices: choices('topping', [
    ['Honey', 0.25, 30],
    ['Lime', 0, 0],
  ]),
};

export const testCategory = (brandDigit: number): CategorySeed => ({
  name: 'Test Shelf',
  dishes: Object.values(products).map(({ number, name }) => ({
    number: brandDigit * 100 + number,
    name,
    kind: 'bite',
    picture: 'bite-oat-square',
    price: 5,
    calories: 200,
    text: 'Looks like food, behaves like trouble.',
    groups: [glaze],
  })),
});
