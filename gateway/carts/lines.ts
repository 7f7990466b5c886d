import type { CartProduct, CartSelection, ModifierNode } from '../../src/types/cart.ts';
import type { Reference } from '../../src/types/menu.ts';
import type { Modifier, ModifierGroup, ProductDetail } from '../../src/types/product.ts';
import { ApiError } from '../apiError.ts';
import { toCents } from './cents.ts';

/** What is asked of a line: by the app, or by the service itself for an order of the past. */
export interface LineRequest {
  quantity: number;
  itemModifiers: ModifierNode[];
  specialInstructions?: string;
}

/** A cart line for a product with its choices; refuses what the menu does not have. */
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

/** The line with its price, which its quantity and its choices make. */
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

/** A split cup that was not asked for: no list of choices shows it. */
const NOT_SPLIT = 'No split cup';

/** The tree of choices as a flat list, parent before child. Choices that the menu does not have are left out. */
export const selectionsOf = (detail: ProductDetail, nodes: ModifierNode[]): CartSelection[] => {
  const selections: CartSelection[] = [];
  // the tacos of a pack have the same choices under them, so a path is that of the tree and not that of the menu
  const walk = (node: ModifierNode, parent: CartSelection['itemModifier'] | undefined) => {
    const choice = detail.itemModifiers[node.id];
    const group = choice && detail.itemModifierGroups[groupOf(choice.pathNode.path)];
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
      calories: isSubstitution ? moreThanUsual(detail, group, choice) : choice.calories,
      isavailable: true,
      isRemoved: false,
      images: choice.images,
      ...(detail.product.templateId && { parentItf: chainOf(pathNode.path, choice.id) }),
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

/** The shown groups in which the guest still has to choose. */
export const missingChoices = (detail: ProductDetail, { productId, selections }: CartProduct): ModifierGroup[] => {
  const filled = new Set(selections.map(({ itemModifier }) => itemModifier.pathNode.path));
  const open = (path: string, groups: Reference[]) =>
    groups.flatMap(({ id }) => {
      const group = detail.itemModifierGroups[id];
      return group?.mandatory && !group.isHidden && !filled.has(`${path},${id}`) ? [group] : [];
    });
  return [
    ...open(productId, detail.product.itmModGrps),
    ...selections.flatMap(({ itemModifier: { choiceId, pathNode } }) =>
      open(`${pathNode.path},${choiceId}`, detail.itemModifiers[choiceId]?.itemModifierGroups ?? []),
    ),
  ];
};

/** What is taken for an ingredient counts only as far as it has more calories than that, or fewer. */
const moreThanUsual = ({ itemModifiers }: ProductDetail, group: ModifierGroup, choice: Modifier) => {
  const usual = group.itmMod.map(({ id }) => itemModifiers[id]).find((other) => other?.isDefault);
  return String(Number(choice.calories) - Number(usual?.calories ?? 0));
};

/** The last group of a path. */
const groupOf = (path: string) => path.slice(path.lastIndexOf(',') + 1);

const chainOf = (path: string, choiceId: string) =>
  [...path.split(',').filter((id) => id.startsWith('itf')), choiceId].join();

/** A choice must be on the menu, and below another one in a group that this one opens. */
const checkChoices = (detail: ProductDetail, nodes: ModifierNode[], opened?: Reference[]) => {
  for (const { id, quantity, itemModifiers = [] } of nodes) {
    const choice = detail.itemModifiers[id];
    const fits = choice && (!opened || opened.some((group) => group.id === groupOf(choice.pathNode.path)));
    if (!choice?.isAvailable || !fits) {
      throw new ApiError('400.14', `This choice is not available. ItemModifier: ${id}`);
    }
    checkQuantity(quantity);
    checkChoices(detail, itemModifiers, choice.itemModifierGroups);
  }
};

/** Hidden groups and sizes that need a choice and have none take their default. */
const withDefaults = (detail: ProductDetail, nodes: ModifierNode[], groups: Reference[]): ModifierNode[] => {
  const chosen = new Set(nodes.map(({ id }) => groupOf(detail.itemModifiers[id]?.pathNode.path ?? '')));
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
    const opened = detail.itemModifiers[node.id]?.itemModifierGroups ?? [];
    return { ...node, itemModifiers: withDefaults(detail, node.itemModifiers ?? [], opened) };
  });
};
