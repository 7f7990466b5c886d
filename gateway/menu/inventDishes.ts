/*
 * Brings a menu up to a minimum size with variations of its own available dishes, taken in turn.
 * Each variation remembers its original and category, which decide the category and tabs it is
 * added to. The result depends on nothing but the arguments, so equal calls give equal menus.
 */
import { dishPicture } from '../pictures/pictureNames.ts';
import type { CategorySeed, Dish } from './seed.ts';

const firstWords =
  'Amber Apple Autumn Bold Brisk Cedar Clear Coral Crisp Dusky Early Ember Fern Golden Hazel Kindled Little Lucky Mellow Misty'.split(
    ' ',
  );
const secondWords =
  'Bay Bridge Canyon Corner Creek Dawn Drift Echo Harvest Hour Lane Meadow Noon Parade River Season Song Trail Valley Window'.split(
    ' ',
  );

/** Adds invented dishes until the menu has `size` products. Each is a variation of a dish in the same category. */
export const inventDishes = (categories: CategorySeed[], size: number, brandDigit: number): CategorySeed[] => {
  const originals = categories.flatMap((category) =>
    category.dishes.filter(({ set }) => set?.isAvailable !== false).map((dish) => ({ dish, category })),
  );
  const count = categories.reduce((sum, { dishes }) => sum + dishes.length, 0);
  // A menu that is already large enough gives a length of 0, so nothing is invented and no dish is
  // removed.
  const variations = Array.from({ length: Math.max(0, size - count) }, (_, index) => index).flatMap((index) => {
    const original = originals[index % originals.length];
    return original ? { ...original, variation: variationOf(original.dish, index, brandDigit) } : [];
  });
  return categories.map((category) => {
    // Compares objects, so the same category object must not appear twice in the list, or both
    // places would receive the variations.
    const added = variations.filter((entry) => entry.category === category);
    return {
      ...category,
      dishes: [...category.dishes, ...added.map(({ variation }) => variation)],
      tabs: category.tabs?.map((tab) => ({
        ...tab,
        numbers: [
          ...tab.numbers,
          ...added.filter(({ dish }) => tab.numbers.includes(dish.number)).map(({ variation }) => variation.number),
        ],
      })),
    };
  });
};

/**
 * Choices, allergens and `set` are kept from the original. The picture is fixed to the original's
 * name, because one derived from the invented name would differ. The price rises by 0, 0.25, 0.5
 * or 0.75 in turn.
 */
const variationOf = (original: Dish, index: number, brandDigit: number): Dish => ({
  ...original,
  number: brandDigit * 10_000 + 1000 + index,
  name: `${firstWords[index % firstWords.length]} ${secondWords[Math.floor(index / firstWords.length) % secondWords.length]}`,
  picture: dishPicture(original.kind, original.name),
  price: original.price + (index % 4) / 4,
  badges: [],
  isNew: false,
});
