import { buildChoiceTree } from '@/utils/modifierTree';
import { sectionsOf, takenOptions } from './sections';
import type { Selection } from './selection';

/** The selection in the form of the cart's requests. */
export const toCartRequest = (selection: Selection) => ({
  productId: selection.detail.product.id,
  itemModifiers: buildChoiceTree(
    takenOptions(sectionsOf(selection)).map(({ key, choice: { id }, quantity }) => ({
      id,
      quantity,
      parentIds: key.split(',').slice(0, -1),
    })),
  ),
});
