import type { Nutrient, Nutrition } from '@/types/menu';
import type { ProductChoices } from './productChoices';
import { type ModifierSection, sectionsOf, selectedSize, takenOptions } from './sections';
import { belongsTo, type Taco } from './tacos/pack';

export type NutritionTotals = Record<'calories' | Nutrient, number> & Pick<Nutrition, 'servingSize'>;

/** The nutrition facts of a product with its choices, or of one of its tacos. */
export const getNutrition = (selection: ProductChoices, taco?: Taco): NutritionTotals => {
  const sections = sectionsOf(selection).filter(({ key }) => !taco || belongsTo(taco, key));
  const total = (name: 'calories' | Nutrient) => nutritionTotal(name, selection, sections);
  const { nutrition } = selectedSize(selection, sections)?.choice ?? selection.detail.product;
  return {
    servingSize: taco ? String(nutritionTotal('servingSize', selection, sections)) : nutrition.servingSize,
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
export const nutritionTotal = (
  name: keyof Nutrition,
  selection: ProductChoices,
  sections: readonly ModifierSection[],
) => {
  const isProductExcluded =
    selection.detail.product.templateId ||
    selectedSize(selection, sections) ||
    sections.some(({ group, taken }) => group.supportQty && taken > 0);
  const all = takenOptions(sections).reduce(
    (sum, { choice, quantity }) => sum + parseAmount(choice.nutrition[name]) * quantity,
    isProductExcluded ? 0 : parseAmount(selection.detail.product.nutrition[name]),
  );
  return standardIngredients(sections).reduce((sum, { choice }) => sum - parseAmount(choice.nutrition[name]), all);
};

/** The standard ingredients that can be swapped. The product's own values already include them. */
const standardIngredients = (sections: readonly ModifierSection[]) =>
  sections
    .filter(({ group, taken }) => group.isSubstitution && taken > 0)
    .flatMap(({ options }) => options.find(({ choice }) => choice.isDefault) ?? []);

/** The part of the daily value, in whole percent. */
export const dailyValueComputation = (value: number, dailyValue: number) => Math.round((value / dailyValue) * 100);

/** The number at the start of a text, or 0. */
const parseAmount = (text: string) => Number.parseInt(text, 10) || 0;
