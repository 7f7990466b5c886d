/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { CartProduct, CartSelection, ModifierNode } from '@/types/cart';
import type { AddProductRequest } from '@/types/cartRequests';
import { findPlainLine, readableMessage } from '@/utils/cartLines';
import { findSwaps } from '@/utils/substitutions';
import { serviceConst } from './constants';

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

/** The choices of a line by id, without their places in the menu. */
export const formatItemModifier = (selections: readonly CartSelection[]) =>
  selections.flatMap(({ itemModifier: { choiceId: id, quantity, name } }) => (id ? [{ id, quantity, name }] : []));

/** The request that adds a product. */
export const addProductForm = (
  productId: string,
  locationId: string,
  quantity: number,
  itemModifiers: ModifierNode[],
): AddProductRequest => ({ locationId, productId, quantity, itemModifiers });

type Line = Pick<CartProduct, 'id' | 'productId' | 'quantity' | 'selections' | 'itemModifiers'>;

/** The line that grows when the product is added again without choices, and its quantity; 0 if there is none. */
export const findBasketProductId = (lines: readonly Line[], productId: string) =>
  findPlainLine(lines, productId)?.id ?? 0;
export const findQuantity = (lines: readonly Line[], productId: string) =>
  findPlainLine(lines, productId)?.quantity ?? 0;

/** The id of the sold-out option that a refusal's message names: "… ItemModifier: itf-12 …". */
export const getUnavailableItf = (message: string) => /ItemModifier:\s*(itf-\d+)/.exec(message)?.[1] ?? null;

/** The message about a sold-out option, with the names of the option and its line. */
export const findItemModifierName = (choiceId: string, lines: readonly Pick<CartProduct, 'name' | 'itemModifiers'>[]) =>
  readableMessage(`ItemModifier: ${choiceId}`, lines);

/** The option below the one with the first id that has the second id. */
export const getTargetedITF = (tree: readonly ModifierNode[], [parent, child]: readonly string[]) =>
  tree.find(({ id }) => id === parent)?.itemModifiers?.find(({ id }) => id === child);

/** The name of the innermost group on a path in the menu: "Toppings:". */
export const getCustoMizedKey = (path: string, groups: Record<string, { name: string }>) => {
  const names = path.split(',').flatMap((id, index) => (index > 0 && groups[id]?.name) || []);
  return `${names.at(-1) ?? ''}:`;
};

/** The swapped ingredients of a line as its product's page needs them, and the options that open the substitutions. */
export const getEditProductSubstitutions = (selections: readonly CartSelection[]) => ({
  selectedAlternateSubstitutionsArray: findSwaps(selections).map(({ ingredient, alternate }) => ({
    [ingredient.choiceId]: {
      substitutionItemName: ingredient.name,
      id: alternate.choiceId,
      cost: alternate.cost,
      name: alternate.name,
    },
  })),
  parentSubstitutionID: selections
    .filter(({ itemModifierGrp }) => itemModifierGrp.isSubstitution)
    .filter(({ itemModifier }) => itemModifier.name === serviceConst.selectSubstitutions)
    .map(({ itemModifier }) => itemModifier.choiceId),
});

/** Alternates by the ids of the ingredients that they replace. */
type Alternates = Record<string, { id: string }>;

/**
 * The option that opens the substitutions (`substituteITF`) as a request tree, with each ingredient and its alternate.
 * A chosen alternate replaces the usual one. Undefined if none was chosen.
 */
export const handleSubstitutionModifierFormat = (
  chosen: Alternates | undefined,
  substituteITF: string,
  substitutionDefault: readonly Record<string, string>[],
): ModifierNode[] | undefined => {
  const swaps = Object.entries(chosen ?? {}).flatMap(([ingredient, { id }]) => (id ? [[ingredient, id] as const] : []));
  if (!substituteITF || swaps.length === 0) return undefined;
  const alternates = new Map([...substitutionDefault.flatMap((pair) => Object.entries(pair)), ...swaps]);
  const itemModifiers = [...alternates].map(([ingredient, id]) => ({
    id: ingredient,
    quantity: 1,
    itemModifiers: [{ id, quantity: 1 }],
  }));
  return [{ id: substituteITF, quantity: 1, itemModifiers }];
};

/** Changes the alternates in such a tree. */
export const modifyItemModifiers = (tree: ModifierNode[], alternates: Alternates) => {
  for (const { itemModifiers = [] } of tree) {
    modifyItemModifiers(itemModifiers, alternates);
    for (const { id, itemModifiers: [alternate] = [] } of itemModifiers) {
      if (alternate) alternate.id = alternates[id]?.id ?? alternate.id;
    }
  }
  return tree;
};
