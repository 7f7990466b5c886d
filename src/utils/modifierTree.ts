import type { CartSelection, ModifierNode } from '@/types/cart';
import type { ModifierGroup, Modifiers } from '@/types/product';

/*
 * The choices for a product form a tree: options, and options of those options. Menu and cart name each option with the
 * ids above it. Requests contain the tree itself.
 */

/** An option with the ids above it, outermost first. */
export interface ChoiceInTree {
  id: string;
  quantity: number;
  parentIds: readonly string[];
}

/** The options above one, from the path of its group: "pro-008,itg-1,itf-1,itg-2". */
export const parentIdsOf = (path: string) => path.split(',').filter((id) => id.startsWith('itf'));

/** Builds the tree. Options whose parent is missing are left out. */
export const buildChoiceTree = (choices: readonly ChoiceInTree[]): ModifierNode[] => {
  const tree: ModifierNode[] = [];
  const nodes = new Map<string, ModifierNode>();
  for (const { id, quantity, parentIds } of [...choices].sort((a, b) => a.parentIds.length - b.parentIds.length)) {
    const node: ModifierNode = { id, quantity };
    const parent = nodes.get(parentIds.join());
    if (parent) parent.itemModifiers = [...(parent.itemModifiers ?? []), node];
    else if (parentIds.length === 0) tree.push(node);
    else continue;
    nodes.set([...parentIds, id].join(), node);
  }
  return tree;
};

export const allChoiceIds = (tree: readonly ModifierNode[]): string[] =>
  tree.flatMap(({ id, itemModifiers = [] }) => [id, ...allChoiceIds(itemModifiers)]);

/** The place of a cart line's choice in the tree. */
export const choiceInTree = ({ itemModifier }: CartSelection): ChoiceInTree => {
  const { choiceId: id, quantity, parentItf, pathNode } = itemModifier;
  // the tacos of a pack share their options, so only `parentItf` says to which taco a choice belongs
  return { id, quantity, parentIds: parentIdsOf(parentItf || pathNode.path).filter((other) => other !== id) };
};

/** The choices of a cart line as a request tree. */
export const convertModifiers = (selections: readonly CartSelection[]) => buildChoiceTree(selections.map(choiceInTree));

/** The options of a group in the menu's order. */
export const optionsOf = ({ itemModifiers }: Modifiers, { itmMod }: ModifierGroup) =>
  itmMod.flatMap(({ id }) => itemModifiers[id] ?? []).sort((a, b) => Number(a.seq) - Number(b.seq));

/** How many options a group needs. In a pack, an option that is taken several times counts as often. */
export const requiredCount = ({ supportQty, maxItmQty, mandatory, minSlt }: ModifierGroup) => {
  if (supportQty) return Number(maxItmQty);
  return mandatory ? Math.max(1, Number(minSlt)) : 0;
};

/** Whether a group needs exactly one option, so that the next choice replaces the last. */
export const isSingleChoice = (group: ModifierGroup) =>
  group.mandatory && !group.supportQty && requiredCount(group) === 1;

/** Whether no more options can be taken after this many. */
export const CheckUnavilable = (group: ModifierGroup, chosenCount: number) => {
  const limit = Number(group.supportQty ? group.maxItmQty : group.maxSlt);
  return !isSingleChoice(group) && limit > 0 && chosenCount >= limit;
};
