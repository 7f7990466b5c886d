import { serviceConst } from '@/config/serviceConst';
import type { CartSelection, ModifierNode } from '@/types/cart';
import { capitalizeFirstLetter } from './text';

/** What a guest takes in place of an ingredient. */
export interface Alternate {
  id: string;
  name: string;
  cost: string;
  substitutionItemName: string;
}

/** Alternates by the id of the ingredient that they replace. */
export type Alternates = Record<string, Alternate>;

/**
 * The branch of a request that swaps ingredients, under the option that opens the substitutions. It names an alternate
 * for every ingredient: the guest's, else the standard one of `defaults`, ingredient id to alternate id. Empty while
 * nothing is swapped.
 */
export const handleSubstitutionModifierFormat = (
  alternates: Alternates,
  substituteITF: string,
  defaults: Record<string, string>,
): ModifierNode[] => {
  const chosen = Object.entries(alternates).map(([ingredient, { id }]) => [ingredient, id]);
  if (chosen.length === 0 || !substituteITF) return [];
  const swaps: Record<string, string> = { ...defaults, ...Object.fromEntries(chosen) };
  const itemModifiers = Object.entries(swaps).map(([id, alternate]) => ({
    id,
    quantity: 1,
    itemModifiers: [{ id: alternate, quantity: 1 }],
  }));
  return [{ id: substituteITF, quantity: 1, itemModifiers }];
};

/** Reads the swaps of a cart line back, to change them. An ingredient at its standard has none. */
export const getEditProductSubstitutions = (selections: readonly CartSelection[]) => {
  const own = selections.filter(({ itemModifierGrp }) => itemModifierGrp.isSubstitution);
  const alternates: Alternates = {};
  for (const { itemModifierGrp, itemModifier: ingredient } of own) {
    if (itemModifierGrp.name !== serviceConst.substitutions) continue;
    const alternate = own.find(
      ({ itemModifierGrp: group, itemModifier }) =>
        group.name !== serviceConst.substitutions &&
        itemModifier.name !== group.name &&
        itemModifier.pathNode.path.split(',').includes(ingredient.choiceId),
    )?.itemModifier;
    if (!alternate) continue;
    const { choiceId: id, name, cost } = alternate;
    alternates[ingredient.choiceId] = { id, name, cost, substitutionItemName: ingredient.name };
  }
  const opener = own.find(({ itemModifier }) => itemModifier.name === serviceConst.selectSubstitutions);
  return { alternates, substituteITF: opener?.itemModifier.choiceId ?? '' };
};

/** "Oat milk instead of whole milk, …" */
export const substitutionText = (selections: readonly CartSelection[]) =>
  Object.values(getEditProductSubstitutions(selections).alternates)
    .map(
      ({ name, substitutionItemName }) =>
        `${capitalizeFirstLetter(name.toLowerCase())} instead of ${substitutionItemName.toLowerCase()}`,
    )
    .join(', ');
