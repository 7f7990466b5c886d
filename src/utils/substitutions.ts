import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import { capitalizeFirstLetter } from './text';

/** The swapped ingredients of a dish and what replaces them. */
export const findSwaps = (selections: readonly CartSelection[]) => {
  const substitutions = selections.filter(({ itemModifierGrp }) => itemModifierGrp.isSubstitution);
  return substitutions
    .filter(({ itemModifierGrp }) => itemModifierGrp.name === serviceConst.substitutions)
    .flatMap(({ itemModifier: ingredient }) => {
      const alternate = substitutions.find(
        ({ itemModifierGrp: group, itemModifier }) =>
          group.name !== serviceConst.substitutions &&
          itemModifier.name !== group.name &&
          itemModifier.pathNode.path.split(',').includes(ingredient.choiceId),
      );
      return alternate ? [{ ingredient, alternate: alternate.itemModifier }] : [];
    });
};

/** "Oat milk instead of whole milk, …". Ingredients that were not swapped are left out. */
export const substitutionText = (selections: readonly CartSelection[]) =>
  findSwaps(selections)
    .map(({ ingredient, alternate }) => {
      const name = capitalizeFirstLetter(alternate.name.toLowerCase());
      return `${name} instead of ${ingredient.name.toLowerCase()}`;
    })
    .join(', ');
