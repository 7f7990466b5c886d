import type { CartSelection, ModifierNode } from '@/types/cart';
import type { ModifierGroup } from '@/types/product';

/*
 * What a guest chooses for a product is a tree: options, and options of those. Menu and cart name each option with the
 * chain above it; requests carry the tree itself.
 */

/** An option with the ids of those above it, outermost first. */
export interface PlacedChoice {
  id: string;
  quantity: number;
  above: readonly string[];
}

/** The options above one, by the path of its group: "pro-008,itg-1,itf-1,itg-2". */
export const choicesAbove = (path: string) => path.split(',').filter((id) => id.startsWith('itf'));

/** Hangs every option under the one above it, in the order given. Without that one it is left out. */
export const nestChoices = (choices: readonly PlacedChoice[]): ModifierNode[] => {
  const tree: ModifierNode[] = [];
  for (const { id, quantity, above } of [...choices].sort((a, b) => a.above.length - b.above.length)) {
    const parent = findChoice(tree, above);
    if (above.length === 0) tree.push({ id, quantity });
    else if (parent) parent.itemModifiers = [...(parent.itemModifiers ?? []), { id, quantity }];
  }
  return tree;
};

/** The choices of a cart line as a request carries them. */
export const convertModifiers = (selections: readonly CartSelection[]) =>
  nestChoices(
    selections.map(({ itemModifier: { choiceId, quantity, parentItf, pathNode } }) => ({
      id: choiceId,
      quantity,
      // the tacos of a pack share their options: only this chain tells whose one is
      above: choicesAbove(parentItf || pathNode.path).filter((id) => id !== choiceId),
    })),
  );

/** The choices of a line by their groups, as lists show them; the price is that of the group's first. */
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

/** Whether a group is full for an option that is not chosen. In a mandatory group it takes the place of the chosen one. */
export const CheckUnavilable = (choiceId: string, group: ModifierGroup, chosen: readonly string[]) => {
  const limit = Number(group.maxSlt);
  const taken = group.itmMod.filter(({ id }) => chosen.includes(id)).length;
  return !group.mandatory && limit > 0 && taken >= limit && !chosen.includes(choiceId);
};

const findChoice = (nodes: ModifierNode[] | undefined, [id, ...rest]: readonly string[]): ModifierNode | undefined => {
  const node = nodes?.find((one) => one.id === id);
  return rest.length > 0 ? findChoice(node?.itemModifiers, rest) : node;
};
