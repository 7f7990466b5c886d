import { dips, drinks, plates, sides, tacos, utensils } from './grillDishes.ts';
import { bites, bowls, packs, smoothies } from './sweetDishes.ts';

/** By kind, then by the dish's name as a picture's name writes it. */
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
