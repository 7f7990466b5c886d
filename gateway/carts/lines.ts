import type { CartProduct, CartSelection, ModifierNode } from '../../src/types/cart.ts';
import type { Reference } from '../../src/types/menu.ts';
import type { Modifier, ModifierGroup, ProductDetail } from '../../src/types/product.ts';
import { ApiError } from '../apiError.ts';
import { toCents } from './cents.ts';

export interface LineRequest {
  quantity: number;
  itemModifiers: ModifierNode[];
  specialInstructions?: string;
}

/** Creates a cart line for a product. Rejects choices that the menu does not have. */
export const createLine = (detail: ProductDetail, request: LineRequest, id: number): CartProduct => {
  const { product } = detail;
  checkQuantity(request.quantity);
  checkChoices(detail, request.itemModifiers);
  const selections = selectionsOf(detail, withDefaults(detail, request.itemModifiers, product.itmModGrps));
  return withPrice({
    id,
    productId: product.id,
    name: product.name,
    quantity: request.quantity,
    basecost: Number(product.cost),
    cost: product.cost,
    totalcost: 0,
    templateId: product.templateId,
    recipient: '',
    specialinstructions: request.specialInstructions ?? '',
    customdata: '',
    isAvailable: true,
    isRemoved: false,
    isCustomizable: product.itmModGrps.length > 0,
    isComboPack: product.isComboPack,
    images: product.images,
    selections,
    itemModifiers: selections.map(({ itemModifier: { choiceId, name } }) => ({ choiceId, name })),
  });
};

/** Calculates the line's total from its quantity and choices. */
export const withPrice = (line: CartProduct): CartProduct => {
  const choices = line.selections
    .filter(({ itemModifier }) => !itemModifier.isRemoved)
    .reduce((sum, { itemModifier }) => sum + toCents(itemModifier.cost) * itemModifier.quantity, 0);
  return { ...line, totalcost: (line.quantity * (toCents(line.basecost) + choices)) / 100 };
};

export const checkQuantity = (quantity: number) => {
  if (!Number.isInteger(quantity) || quantity < 1)
    throw new ApiError('400.16', 'Please choose a quantity of at least 1.');
};

/** The default choice for a split cup. It is marked as skipped, so that the app does not list it. */
const NOT_SPLIT = 'No split cup';

/** Flattens the tree of choices into a list, parents first. Skips choices that the menu does not have. */
const selectionsOf = (detail: ProductDetail, nodes: ModifierNode[]): CartSelection[] => {
  const selections: CartSelection[] = [];
  // the menu lists the shared choices of a pack's tacos only once, so their paths must follow the tree
  const walk = (node: ModifierNode, parent: CartSelection['itemModifier'] | undefined) => {
    const choice = detail.itemModifiers[node.id];
    const group = choice && detail.itemModifierGroups[groupIdOf(choice.pathNode.path)];
    if (!choice || !group) return;
    const pathNode = parent
      ? { path: `${parent.pathNode.path},${parent.choiceId},${group.id}`, level: parent.pathNode.level + 2 }
      : { path: choice.pathNode.path, level: choice.pathNode.level + 1 };
    const { id, name, mandatory, isHidden, isSubstitution } = group;
    const itemModifier = {
      id: selections.length + 1,
      choiceId: choice.id,
      name: choice.name,
      quantity: node.quantity,
      cost: choice.cost,
      calories: isSubstitution ? extraCalories(detail, group, choice) : choice.calories,
      isavailable: true,
      isRemoved: false,
      images: choice.images,
      ...(detail.product.templateId && { parentItf: choicePath(pathNode.path, choice.id) }),
      pathNode,
    };
    selections.push({
      itemModifierGrp: {
        id,
        name,
        mandatory,
        isHidden,
        isSubstitution,
        isSkipped: choice.name === NOT_SPLIT,
        isRemoved: false,
      },
      itemModifier,
    });
    for (const child of node.itemModifiers ?? []) walk(child, itemModifier);
  };
  for (const node of nodes) walk(node, undefined);
  return selections;
};

/** The visible groups in which the guest still has to choose something. */
export const missingChoiceGroups = (detail: ProductDetail, { productId, selections }: CartProduct): ModifierGroup[] => {
  const chosen = new Set(selections.map(({ itemModifier }) => itemModifier.pathNode.path));
  const missing = (path: string, groups: Reference[]) =>
    groups.flatMap(({ id }) => {
      const group = detail.itemModifierGroups[id];
      return group?.mandatory && !group.isHidden && !chosen.has(`${path},${id}`) ? [group] : [];
    });
  return [
    ...missing(productId, detail.product.itmModGrps),
    ...selections.flatMap(({ itemModifier: { choiceId, pathNode } }) =>
      missing(`${pathNode.path},${choiceId}`, detail.itemModifiers[choiceId]?.itemModifierGroups ?? []),
    ),
  ];
};

/** How many calories more a substitute has than the ingredient that it replaces. Can be negative. */
const extraCalories = ({ itemModifiers }: ProductDetail, group: ModifierGroup, choice: Modifier) => {
  const ingredient = group.itmMod.map(({ id }) => itemModifiers[id]).find((other) => other?.isDefault);
  return String(Number(choice.calories) - Number(ingredient?.calories ?? 0));
};

/** The last id of a path, which is the choice's group. */
const groupIdOf = (path: string) => path.slice(path.lastIndexOf(',') + 1);

/** The ids of all choices in a path, and of the last choice. */
const choicePath = (path: string, choiceId: string) =>
  [...path.split(',').filter((id) => id.startsWith('itf')), choiceId].join();

/** Rejects choices that are not available, and nested ones that do not belong to their parent. */
const checkChoices = (detail: ProductDetail, nodes: ModifierNode[], parentGroups?: Reference[]) => {
  for (const { id, quantity, itemModifiers = [] } of nodes) {
    const choice = detail.itemModifiers[id];
    const fits =
      choice && (!parentGroups || parentGroups.some((group) => group.id === groupIdOf(choice.pathNode.path)));
    if (!choice?.isAvailable || !fits) {
      throw new ApiError('400.14', `This choice is not available. ItemModifier: ${id}`);
    }
    checkQuantity(quantity);
    checkChoices(detail, itemModifiers, choice.itemModifierGroups);
  }
};

/** Adds the default choice of mandatory sizes and hidden groups, if the guest chose nothing. */
const withDefaults = (detail: ProductDetail, nodes: ModifierNode[], groups: Reference[]): ModifierNode[] => {
  const chosen = new Set(nodes.map(({ id }) => groupIdOf(detail.itemModifiers[id]?.pathNode.path ?? '')));
  const defaults = groups.flatMap(({ id }): ModifierNode[] => {
    const group = detail.itemModifierGroups[id];
    const takesDefault = group?.mandatory && (group.isHidden || detail.sizes.some((size) => size.id === id));
    if (!takesDefault || chosen.has(id)) return [];
    const choice = group.itmMod.find((entry) => {
      const { isDefault, isAvailable } = detail.itemModifiers[entry.id] ?? {};
      return isDefault && isAvailable;
    });
    return choice ? [{ id: choice.id, quantity: 1 }] : [];
  });
  return [...defaults, ...nodes].map((node) => {
    const nestedGroups = detail.itemModifiers[node.id]?.itemModifierGroups ?? [];
    return { ...node, itemModifiers: withDefaults(detail, node.itemModifiers ?? [], nestedGroups) };
  });
};
