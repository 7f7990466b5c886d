import { nestChoices } from '@/utils/modifierTree';
import { sectionsOf, takenIn } from './sections';
import type { Selection } from './selection';

/** The selection in the form of the cart's requests. */
export const cartRequestOf = (selection: Selection) => ({
  productId: selection.detail.product.id,
  itemModifiers: nestChoices(
    takenIn(sectionsOf(selection)).map(({ key, choice: { id }, quantity }) => ({
      id,
      quantity,
      above: key.split(',').slice(0, -1),
    })),
  ),
});
