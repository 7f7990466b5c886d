import type { Modifier, ProductDetail } from '@/types/product';
import { choicesAbove, optionsOf } from '@/utils/modifierTree';
import { choose, type Selection } from '../selection';

/** The ids of replacements by the ids of the ingredients. */
export type Swaps = Readonly<Record<string, string>>;

/** An ingredient with its alternatives. */
export interface Ingredient {
  choice: Modifier;
  alternates: Modifier[];
}

export const ingredientsOf = (detail: ProductDetail): Ingredient[] =>
  openerOf(detail)
    ? optionsIn(detail, detail.substitutions).map((choice) => ({ choice, alternates: alternatesOf(detail, choice) }))
    : [];

const alternatesOf = (detail: ProductDetail, { itemModifierGroups }: Modifier) =>
  optionsIn(detail, itemModifierGroups).filter(({ isDefault }) => !isDefault);

/** The swaps in a selection. */
export const swapsOf = ({ detail, chosen }: Selection): Swaps => {
  const opener = openerOf(detail);
  return Object.fromEntries(
    ingredientsOf(detail).flatMap(({ choice, alternates }) => {
      const taken = alternates.find(({ id }) => chosen[`${opener},${choice.id},${id}`]);
      return taken ? [[choice.id, taken.id]] : [];
    }),
  );
};

/** The selection with exactly these swaps; without any it follows the recipe. */
export const withSwaps = (selection: Selection, swaps: Swaps): Selection => {
  const { detail } = selection;
  const opener = openerOf(detail);
  if (!opener) return selection;
  const recipe = choose(selection, recipeOf(detail, opener));
  return Object.entries(swaps).reduce(
    (before, [ingredient, alternate]) => choose(before, `${opener},${ingredient},${alternate}`),
    Object.keys(swaps).length > 0 ? choose(recipe, opener) : recipe,
  );
};

/** The key of the choice "changed recipe", if the restaurant offers swaps. */
const openerOf = (detail: ProductDetail) => {
  const opener = Object.values(detail.itemModifiers).find(
    ({ isAvailable, itemModifierGroups }) =>
      isAvailable && itemModifierGroups.some(({ id }) => id === detail.substitutions[0]?.id),
  );
  return opener && [...choicesAbove(opener.pathNode.path), opener.id].join();
};

/** The key of its alternative, "standard recipe". */
const recipeOf = (detail: ProductDetail, opener: string) => {
  const id = opener.slice(opener.lastIndexOf(',') + 1);
  const group = detail.itemModifiers[id]?.pathNode.path.split(',').at(-1) ?? '';
  const recipe = optionsIn(detail, [{ id: group }]).find(({ isDefault }) => isDefault);
  return opener.slice(0, -id.length) + (recipe?.id ?? '');
};

/** The options of the first group. */
const optionsIn = (detail: ProductDetail, [first]: readonly { id: string }[]) => {
  const group = first && detail.itemModifierGroups[first.id];
  return group ? optionsOf(detail, group) : [];
};
