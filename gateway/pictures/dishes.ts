import { dips, drinks, plates, sides, tacos, utensils } from './grillDishes.ts';
import { bites, bowls, packs, smoothies } from './sweetDishes.ts';

/** The pictures of all dishes, by kind and by name in lower case with hyphens. */
export const dishes = {
  smoothie: smoothies,
  bowl: bowls,
  bite: bites,
  pack: packs,
  taco: tacos,
  plate: plates,
  dip: dips,
  side: sides,
  drink: drinks,
  utensil: utensils,
};
