/*
 * Estimates nutrition facts from a kind of food and its calories alone. A table holds the amounts
 * per 100 calories for each kind, and `nutritionOf` scales a row to the calories asked for and
 * returns the numbers as strings.
 */
import type { Nutrition } from '../../src/types/menu.ts';

/**
 * Derived from `Nutrition`, so a nutrient added there fails to compile until the table supplies a
 * number for it.
 */
type Nutrients = Record<Exclude<keyof Nutrition, 'servingSize' | 'calories'>, number> & { weight: number };

/**
 * The tuples are matched by position and hold plain numbers, so the compiler cannot notice two
 * swapped values. Trans fat is 0 for each kind.
 */
const nutrientsOf = (
  weight: number,
  [totalFat, saturatedFat, cholesterol, sodium]: [number, number, number, number],
  [totalCarbohydrates, dietaryFiber, sugar, protein]: [number, number, number, number],
): Nutrients => ({
  weight,
  totalFat,
  saturatedFat,
  transFat: 0,
  cholesterol,
  sodium,
  totalCarbohydrates,
  dietaryFiber,
  sugar,
  protein,
});

/** The weight and nutrients of 100 calories, in grams; cholesterol and sodium in milligrams. */
const nutrientsByKind = {
  smoothie: nutrientsOf(150, [0.8, 0.3, 2, 15], [21, 2, 16, 2]),
  pack: nutrientsOf(150, [0.8, 0.3, 2, 15], [21, 2, 16, 2]),
  bowl: nutrientsOf(85, [3, 0.8, 1, 20], [16, 2.5, 8, 2.5]),
  bite: nutrientsOf(24, [4, 1, 5, 60], [13, 1.5, 6, 2.5]),
  taco: nutrientsOf(50, [4.5, 1.5, 15, 190], [9, 1, 1, 6]),
  plate: nutrientsOf(65, [4, 1, 10, 160], [11, 2, 1, 5]),
  side: nutrientsOf(30, [4.4, 0.6, 0, 95], [13, 1.6, 0.5, 2]),
  dip: nutrientsOf(45, [7, 2.5, 12, 180], [6, 1.5, 2, 3]),
  drink: nutrientsOf(260, [0, 0, 0, 8], [25, 0, 24, 0]),
  utensil: nutrientsOf(0, [0, 0, 0, 0], [0, 0, 0, 0]),
  protein: nutrientsOf(60, [4.5, 1.4, 40, 210], [2, 0.2, 0.5, 13]),
  topping: nutrientsOf(70, [5, 1, 2, 60], [12, 2.5, 5, 2]),
};

/**
 * Follows the keys of the table: a new row is enough to allow a new kind.
 */
export type NutritionKind = keyof typeof nutrientsByKind;

/** The nutrition facts of a kind of food with this many calories. */
export const nutritionOf = (kind: NutritionKind, calories: number): Nutrition => {
  const { weight, ...nutrients } = nutrientsByKind[kind];
  // Rounds to whole units. A taco of 210 calories weighs 50 × 2.1 = 105 g and has 4.5 × 2.1 =
  // 9.45, so '9', g of fat. With 0 calories each amount is '0', the serving size included.
  const amountFor = (amount: number) => String(Math.round((amount * calories) / 100));
  return {
    servingSize: amountFor(weight),
    calories: String(calories),
    totalFat: amountFor(nutrients.totalFat),
    saturatedFat: amountFor(nutrients.saturatedFat),
    transFat: amountFor(nutrients.transFat),
    cholesterol: amountFor(nutrients.cholesterol),
    sodium: amountFor(nutrients.sodium),
    totalCarbohydrates: amountFor(nutrients.totalCarbohydrates),
    dietaryFiber: amountFor(nutrients.dietaryFiber),
    sugar: amountFor(nutrients.sugar),
    protein: amountFor(nutrients.protein),
  };
};

/** The recommended amounts for an adult per day. */
export const dailyValues = {
  totalFat: { value: '78', unit: 'g' },
  saturatedFat: { value: '20', unit: 'g' },
  transFat: { value: '0', unit: 'g' },
  cholesterol: { value: '300', unit: 'mg' },
  sodium: { value: '2300', unit: 'mg' },
  totalCarbohydrates: { value: '275', unit: 'g' },
  dietaryFiber: { value: '28', unit: 'g' },
  sugar: { value: '50', unit: 'g' },
  protein: { value: '50', unit: 'g' },
};
