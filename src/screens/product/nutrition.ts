import type { Nutrient, Nutrition } from '@/types/menu';
import { type ModifierSection, sectionsOf, sizeIn, takenIn } from './sections';
import type { Selection } from './selection';
import { isIn, type Taco } from './tacos/pack';

export type NutritionTotals = Record<'calories' | Nutrient, number> & Pick<Nutrition, 'servingSize'>;

/** The nutrition facts of a product with its choices, or of one of its tacos. */
export const getNutrition = (selection: Selection, taco?: Taco): NutritionTotals => {
  const sections = sectionsOf(selection).filter(({ key }) => !taco || isIn(taco, key));
  const total = (name: 'calories' | Nutrient) => totalOf(name, selection, sections);
  const { nutrition } = sizeIn(selection, sections)?.choice ?? selection.detail.product;
  return {
    servingSize: taco ? String(totalOf('servingSize', selection, sections)) : nutrition.servingSize,
    calories: total('calories'),
    totalFat: total('totalFat'),
    saturatedFat: total('saturatedFat'),
    transFat: total('transFat'),
    cholesterol: total('cholesterol'),
    sodium: total('sodium'),
    totalCarbohydrates: total('totalCarbohydrates'),
    dietaryFiber: total('dietaryFiber'),
    sugar: total('sugar'),
    protein: total('protein'),
  };
};

/** One of the nutrition facts. Sizes, items of a pack and taco fillings replace the product's own values. */
export const totalOf = (name: keyof Nutrition, selection: Selection, sections: readonly ModifierSection[]) => {
  const isServed =
    selection.detail.product.templateId ||
    sizeIn(selection, sections) ||
    sections.some(({ group, taken }) => group.supportQty && taken > 0);
  const all = takenIn(sections).reduce(
    (sum, { choice, quantity }) => sum + amount(choice.nutrition[name]) * quantity,
    isServed ? 0 : amount(selection.detail.product.nutrition[name]),
  );
  return standardsIn(sections).reduce((sum, { choice }) => sum - amount(choice.nutrition[name]), all);
};

/** The standard ingredients that can be swapped. The product's own values already include them. */
const standardsIn = (sections: readonly ModifierSection[]) =>
  sections
    .filter(({ group, taken }) => group.isSubstitution && taken > 0)
    .flatMap(({ options }) => options.find(({ choice }) => choice.isDefault) ?? []);

/** The part of the daily value, in whole percent. */
export const dailyValueComputation = (value: number, dailyValue: number) => Math.round((value / dailyValue) * 100);

/** The number at the start of a text, or 0. */
const amount = (text: string) => Number.parseInt(text, 10) || 0;
