import type { CartSelection, ModifierNode } from '@/types/cart';
import type { ModifierGroup, Modifiers } from '@/types/product';

/*
 * The choices for a product form a tree: options, and options of those options. Menu and cart name each option with the
 * ids above it. Requests contain the tree itself.
 */

/** An option with the ids above it, outermost first. */
export interface PlacedChoice {
  id: string;
  quantity: number;
  above: readonly string[];
}

/** The options above one, from the path of its group: "pro-008,itg-1,itf-1,itg-2". */
export const choicesAbove = (path: string) => path.split(',').filter((id) => id.startsWith('itf'));

/** Builds the tree. Options whose parent is missing are left out. */
export const nestChoices = (choices: readonly PlacedChoice[]): ModifierNode[] => {
  const tree: ModifierNode[] = [];
  const placed = new Map<string, ModifierNode>();
  for (const { id, quantity, above } of [...choices].sort((a, b) => a.above.length - b.above.length)) {
    const node: ModifierNode = { id, quantity };
    const parent = placed.get(above.join());
    if (parent) parent.itemModifiers = [...(parent.itemModifiers ?? []), node];
    else if (above.length === 0) tree.push(node);
    else continue;
    placed.set([...above, id].join(), node);
  }
  return tree;
};

/** The ids of all options in a tree. */
export const idsIn = (tree: readonly ModifierNode[]): string[] =>
  tree.flatMap(({ id, itemModifiers = [] }) => [id, ...idsIn(itemModifiers)]);

/** The place of a cart line's choice in the tree. */
export const placeOf = ({ itemModifier }: CartSelection): PlacedChoice => {
  const { choiceId: id, quantity, parentItf, pathNode } = itemModifier;
  // the tacos of a pack share their options, so only `parentItf` says to which taco a choice belongs
  return { id, quantity, above: choicesAbove(parentItf || pathNode.path).filter((other) => other !== id) };
};

/** The choices of a cart line as a request tree. */
export const convertModifiers = (selections: readonly CartSelection[]) => nestChoices(selections.map(placeOf));

/** The options of a group in the menu's order. */
export const optionsOf = ({ itemModifiers }: Modifiers, { itmMod }: ModifierGroup) =>
  itmMod.flatMap(({ id }) => itemModifiers[id] ?? []).sort((a, b) => Number(a.seq) - Number(b.seq));

/** How many options a group needs. In a pack, an option that is taken several times counts as often. */
export const countNeeded = ({ supportQty, maxItmQty, mandatory, minSlt }: ModifierGroup) => {
  if (supportQty) return Number(maxItmQty);
  return mandatory ? Math.max(1, Number(minSlt)) : 0;
};

/** Whether a group needs exactly one option, so that the next choice replaces the last. */
export const isChooseOne = (group: ModifierGroup) => group.mandatory && !group.supportQty && countNeeded(group) === 1;

/** Whether no more options can be taken after this many. */
export const CheckUnavilable = (group: ModifierGroup, taken: number) => {
  const limit = Number(group.supportQty ? group.maxItmQty : group.maxSlt);
  return !isChooseOne(group) && limit > 0 && taken >= limit;
};
