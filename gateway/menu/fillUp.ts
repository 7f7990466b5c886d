/*
 * Enlarges a menu by cycling through its available dishes and adding renamed copies to the
 * categories they came from. The copies are made first, each with the position of its category,
 * and then sorted into new category objects, so the given ones stay unchanged.
 */
import { dishPicture } from '../pictures/names.ts';
import type { CategorySeed, Dish } from './seed.ts';

const first =
  'Amber Apple Autumn Bold Brisk Cedar Clear Coral Crisp Dusky Early Ember Fern Golden Hazel Kindled Little Lucky Mellow Misty'.split(
    ' ',
  );
const second =
  'Bay Bridge Canyon Corner Creek Dawn Drift Echo Harvest Hour Lane Meadow Noon Parade River Season Song Trail Valley Window'.split(
    ' ',
  );

/** Adds invented dishes, each made like one of its category, until the menu holds `size` products. */
export const fillUp = (categories: CategorySeed[], size: number, x: number): CategorySeed[] => {
  // Unavailable dishes are no models, since a copy would inherit their `set`, but they do count
  // towards `size`.
  const models = categories.flatMap((category, place) =>
    category.dishes.filter(({ set }) => set?.isAvailable !== false).map((dish) => ({ dish, place })),
  );
  const known = categories.reduce((sum, { dishes }) => sum + dishes.length, 0);
  const added = Array.from({ length: Math.max(0, size - known) }, (_, index) => index).flatMap((index) => {
    const model = models[index % models.length];
    // With no models the remainder is NaN and `model` undefined, so nothing is added and the menu
    // stays below `size`.
    return model ? { place: model.place, model: model.dish.number, dish: variation(model.dish, index, x) } : [];
  });
  return categories.map((category, place) => {
    const own = added.filter((entry) => entry.place === place);
    return {
      ...category,
      dishes: [...category.dishes, ...own.map(({ dish }) => dish)],
      tabs: category.tabs?.map((tab) => ({
        ...tab,
        numbers: [
          ...tab.numbers,
          ...own.filter(({ model }) => tab.numbers.includes(model)).map(({ dish }) => dish.number),
        ],
      })),
    };
  });
};

/**
 * Index 21 with `x` 2 gives number 21021, 'Apple Bridge' and 0.25 on the price. Names repeat after
 * 400 copies, numbers do not.
 */
const variation = (model: Dish, index: number, x: number): Dish => ({
  ...model,
  number: x * 10_000 + 1000 + index,
  name: `${first[index % first.length]} ${second[Math.floor(index / first.length) % second.length]}`,
  picture: dishPicture(model.kind, model.name),
  price: model.price + (index % 4) / 4,
  badges: [],
  isNew: false,
});
