/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { CartSelection } from '@/types/cart';

/** The choices of a cart line, one entry for each group. Its price is that of the group's first choice. */
export const formatCustomisedProductDetails = (selections: readonly CartSelection[]) => {
  const groups = new Map<string, { name: string; value: string; cost: string }>();
  for (const { itemModifierGrp, itemModifier } of selections) {
    const { name } = itemModifierGrp;
    const group = groups.get(name);
    if (group) group.value += `, ${itemModifier.name}`;
    else groups.set(name, { name, value: itemModifier.name, cost: itemModifier.cost });
  }
  return [...groups.values()];
};
