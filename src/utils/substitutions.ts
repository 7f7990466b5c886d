import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import { capitalizeFirstLetter } from './text';

/** "Oat milk instead of whole milk, …". Ingredients that were not swapped are left out. */
export const substitutionText = (selections: readonly CartSelection[]) => {
  const own = selections.filter(({ itemModifierGrp }) => itemModifierGrp.isSubstitution);
  return own
    .filter(({ itemModifierGrp }) => itemModifierGrp.name === serviceConst.substitutions)
    .flatMap(({ itemModifier: ingredient }) => {
      const alternate = own.find(
        ({ itemModifierGrp: group, itemModifier }) =>
          group.name !== serviceConst.substitutions &&
          itemModifier.name !== group.name &&
          itemModifier.pathNode.path.split(',').includes(ingredient.choiceId),
      );
      if (!alternate) return [];
      const name = capitalizeFirstLetter(alternate.itemModifier.name.toLowerCase());
      return `${name} instead of ${ingredient.name.toLowerCase()}`;
    })
    .join(', ');
};
