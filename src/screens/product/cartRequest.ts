import { buildChoiceTree } from '@/utils/modifierTree';
import type { ProductChoices } from './productChoices';
import { sectionsOf, takenOptions } from './sections';

/** The selection in the form of the cart's requests. */
export const toCartRequest = (selection: ProductChoices) => ({
  productId: selection.detail.product.id,
  itemModifiers: buildChoiceTree(
    takenOptions(sectionsOf(selection)).map(({ key, choice: { id }, quantity }) => ({
      id,
      quantity,
      parentIds: key.split(',').slice(0, -1),
    })),
  ),
});
