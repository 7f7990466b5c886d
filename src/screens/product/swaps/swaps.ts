import type { Modifier, ProductDetail } from '@/types/product';
import { optionsOf, parentIdsOf } from '@/utils/modifierTree';
import { type ProductChoices, selectChoice } from '../productChoices';

/** The ids of replacements by the ids of the ingredients. */
export type Swaps = Readonly<Record<string, string>>;

/** An ingredient with its alternatives. */
export interface Ingredient {
  choice: Modifier;
  alternates: Modifier[];
}

export const ingredientsOf = (detail: ProductDetail): Ingredient[] =>
  changedRecipeKey(detail)
    ? optionsOfFirst(detail, detail.substitutions).map((choice) => ({
        choice,
        alternates: alternatesOf(detail, choice),
      }))
    : [];

const alternatesOf = (detail: ProductDetail, { itemModifierGroups }: Modifier) =>
  optionsOfFirst(detail, itemModifierGroups).filter(({ isDefault }) => !isDefault);

/** The swaps in a selection. */
export const swapsOf = ({ detail, chosen }: ProductChoices): Swaps => {
  const changedKey = changedRecipeKey(detail);
  return Object.fromEntries(
    ingredientsOf(detail).flatMap(({ choice, alternates }) => {
      const alternate = alternates.find(({ id }) => chosen[`${changedKey},${choice.id},${id}`]);
      return alternate ? [[choice.id, alternate.id]] : [];
    }),
  );
};

/** The selection with exactly these swaps; without any it follows the recipe. */
export const applySwaps = (selection: ProductChoices, swaps: Swaps): ProductChoices => {
  const { detail } = selection;
  const changedKey = changedRecipeKey(detail);
  if (!changedKey) return selection;
  const recipe = selectChoice(selection, standardRecipeKey(detail, changedKey));
  return Object.entries(swaps).reduce(
    (before, [ingredient, alternate]) => selectChoice(before, `${changedKey},${ingredient},${alternate}`),
    Object.keys(swaps).length > 0 ? selectChoice(recipe, changedKey) : recipe,
  );
};

/** The key of the choice "changed recipe", if the restaurant offers swaps. */
const changedRecipeKey = (detail: ProductDetail) => {
  const option = Object.values(detail.itemModifiers).find(
    ({ isAvailable, itemModifierGroups }) =>
      isAvailable && itemModifierGroups.some(({ id }) => id === detail.substitutions[0]?.id),
  );
  return option && [...parentIdsOf(option.pathNode.path), option.id].join();
};

/** The key of its alternative, "standard recipe". */
const standardRecipeKey = (detail: ProductDetail, changedKey: string) => {
  const id = changedKey.slice(changedKey.lastIndexOf(',') + 1);
  const group = detail.itemModifiers[id]?.pathNode.path.split(',').at(-1) ?? '';
  const recipe = optionsOfFirst(detail, [{ id: group }]).find(({ isDefault }) => isDefault);
  return changedKey.slice(0, -id.length) + (recipe?.id ?? '');
};

/** The options of the first group. */
const optionsOfFirst = (detail: ProductDetail, [first]: readonly { id: string }[]) => {
  const group = first && detail.itemModifierGroups[first.id];
  return group ? optionsOf(detail, group) : [];
};
