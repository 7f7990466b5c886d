import { serviceConst } from '@/config/serviceConst';
import type { CartProduct } from '@/types/cart';
import type { Reference } from '@/types/menu';
import type { Modifier, ModifierGroup, ProductDetail } from '@/types/product';
import { CheckUnavilable, type ChoiceInTree, choiceInTree, isSingleChoice, optionsOf } from '@/utils/modifierTree';

/**
 * The quantity of each selected choice, by its key. A key contains the ids of all choices above it, "itf-1" or
 * "itf-1,itf-12", because the tacos of a pack share their choices.
 */
export type ChosenQuantities = Readonly<Record<string, number>>;

/** A product with the guest's choices. Everything on the page, and the request, is computed from this. */
export interface ProductChoices {
  detail: ProductDetail;
  chosen: ChosenQuantities;
  /** The choices when the page was opened or reset. */
  original: ChosenQuantities;
  /** The names of choices that were selected before the product loaded and are no longer available. */
  lostNames: readonly string[];
}

/** Starts with the product's defaults, or with the choices of a cart line that are still available. */
export const startProductChoices = (detail: ProductDetail, line?: Pick<CartProduct, 'selections'>): ProductChoices => {
  const available = line?.selections.filter(({ itemModifier }) => itemModifier.isavailable).map(choiceInTree);
  const before = available?.map((choice) => [choiceKeyOf(choice), choice.quantity] as const);
  const chosen = initialChoices(detail, detail.product.itmModGrps, '', before && Object.fromEntries(before));
  const wantedChoices = line?.selections.map((selection) => ({
    key: choiceKeyOf(choiceInTree(selection)),
    name: selection.itemModifier.name,
    group: selection.itemModifierGrp,
  }));
  return { detail, chosen, original: chosen, lostNames: findLostNames(wantedChoices, chosen) };
};

const choiceKeyOf = ({ parentIds, id }: ChoiceInTree) => [...parentIds, id].join();

/** Keeps the choices when the product is loaded again or at another restaurant. `from` has their names. */
export const transferChoices = (chosen: ChosenQuantities, next: ProductChoices, from = next.detail): ProductChoices => {
  const keptChoices = initialChoices(next.detail, next.detail.product.itmModGrps, '', chosen);
  const wantedChoices = Object.keys(chosen).flatMap((key) => {
    const option = findOption({ detail: from, chosen }, key);
    return option ? [{ key, name: option.choice.name, group: option.group }] : [];
  });
  return { ...next, chosen: keptChoices, lostNames: findLostNames(wantedChoices, keptChoices) };
};

/** Resets the product to its recipe. */
export const resetToRecipe = ({ detail }: ProductChoices) => startProductChoices(detail);

/** Selects a choice with the defaults of the groups it opens. If the group allows only one, it replaces the other. */
export const selectChoice = (selection: ProductChoices, key: string): ProductChoices => {
  const { detail, chosen } = selection;
  const option = findOption(selection, key);
  if (!option?.choice.isAvailable || option.isFull || chosen[key]) return selection;
  const replaced = allowsOnlyOne(detail, option.group) ? option.keys.find((other) => chosen[other]) : undefined;
  const keptChoices = replaced ? removeChoice(chosen, replaced) : chosen;
  const before = replaced && isSizeGroup(detail, option.group) ? moveToSize(selection, replaced, key) : undefined;
  const opened = initialChoices(detail, option.choice.itemModifierGroups, `${key},`, before);
  return { ...selection, chosen: { ...keptChoices, [key]: 1, ...opened } };
};

/** Deselects a choice with everything below it. A required single choice can only be replaced. */
export const deselectChoice = (selection: ProductChoices, key: string): ProductChoices => {
  const option = findOption(selection, key);
  if (!selection.chosen[key] || !option || allowsOnlyOne(selection.detail, option.group)) return selection;
  return { ...selection, chosen: removeChoice(selection.chosen, key) };
};

/** Adds or removes one of a choice that can be selected several times. */
export const changeQuantity = (selection: ProductChoices, key: string, by: 1 | -1): ProductChoices => {
  const before = selection.chosen[key] ?? 0;
  if (before === 0) return by === 1 ? selectChoice(selection, key) : selection;
  if (before + by === 0) return deselectChoice(selection, key);
  const option = findOption(selection, key);
  if (!option?.group.supportQty || (by === 1 && option.isFull)) return selection;
  return { ...selection, chosen: { ...selection.chosen, [key]: before + by } };
};

/** The number of choices taken in a group. In a pack each counts with its quantity. */
export const countTaken = ({ supportQty }: ModifierGroup, quantities: readonly number[]) =>
  quantities.reduce((sum, quantity) => sum + (supportQty ? quantity : Math.min(quantity, 1)), 0);

/** Whether a group contains a smoothie's ingredients, which can be swapped. */
const hasIngredients = ({ substitutions }: ProductDetail, group: ModifierGroup) =>
  substitutions.some(({ id }) => id === group.id);

/**
 * Groups that always have exactly one choice, although the menu does not require it: split cup, changed recipe, and the
 * replacement of an ingredient.
 */
const isImplicitSingleChoice = (detail: ProductDetail, group: ModifierGroup) =>
  group.name.toLowerCase().includes(serviceConst.splitCups) || (group.isSubstitution && !hasIngredients(detail, group));

const allowsOnlyOne = (detail: ProductDetail, group: ModifierGroup) =>
  isSingleChoice(group) || isImplicitSingleChoice(detail, group);

export const isSizeGroup = ({ sizes }: ProductDetail, group: ModifierGroup) => sizes.some(({ id }) => id === group.id);

/** Whether no more choices can be selected. A group in which one choice replaces the other is never full. */
export const isFull = (detail: ProductDetail, group: ModifierGroup, taken: number) =>
  !allowsOnlyOne(detail, group) && CheckUnavilable(group, taken);

type DetailAndChoices = Pick<ProductChoices, 'detail' | 'chosen'>;

/** The choice with this key, its group, and the keys of the whole group. */
const findOption = ({ detail, chosen }: DetailAndChoices, key: string) => {
  const keyPrefix = key.slice(0, key.lastIndexOf(',') + 1);
  const choice = detail.itemModifiers[key.slice(keyPrefix.length)];
  const group = detail.itemModifierGroups[choice?.pathNode.path.split(',').at(-1) ?? ''];
  if (!choice || !group) return undefined;
  const keys = group.itmMod.map(({ id }) => keyPrefix + id);
  const count = countTaken(
    group,
    keys.map((other) => chosen[other] ?? 0),
  );
  return { choice, group, keys, isFull: isFull(detail, group, count) };
};

/** Moves the choices below one size to another size. */
const moveToSize = ({ detail, chosen }: DetailAndChoices, from: string, to: string): ChosenQuantities => {
  const names = Object.keys(chosen)
    .filter((key) => key.startsWith(`${from},`))
    .map((key) => detail.itemModifiers[key.slice(key.lastIndexOf(',') + 1)]?.name);
  const groups = detail.itemModifiers[to]?.itemModifierGroups.flatMap(({ id }) => detail.itemModifierGroups[id] ?? []);
  const same = groups?.flatMap((group) => optionsOf(detail, group)).filter(({ name }) => names.includes(name)) ?? [];
  return Object.fromEntries(same.map(({ id }) => [`${to},${id}`, 1]));
};

/** A selected choice with its name. */
interface NamedChoice {
  key: string;
  name: string;
  group: Pick<ModifierGroup, 'name' | 'isSubstitution'>;
}

/**
 * The names of the choices that are no longer available. If a choice is gone with others below it, only its own name is
 * listed. Of a changed recipe, only the replacements are listed.
 */
const findLostNames = (wantedChoices: readonly NamedChoice[] = [], chosen: ChosenQuantities) => {
  const lostChoices = wantedChoices.filter(({ key }) => !chosen[key]);
  const names = lostChoices
    .filter(({ key, name, group }) =>
      group.isSubstitution
        ? // the standard recipe has the same ingredient
          name !== group.name && !lostChoices.some((other) => other.key.startsWith(`${key},`))
        : !lostChoices.some((other) => key.startsWith(`${other.key},`)),
    )
    .map(({ name }) => name);
  return [...new Set(names)];
};

/** Removes a choice and everything below it. */
const removeChoice = (chosen: ChosenQuantities, removedKey: string): ChosenQuantities => {
  const prefix = `${removedKey},`;
  return Object.fromEntries(Object.entries(chosen).filter(([key]) => key !== removedKey && !key.startsWith(prefix)));
};

/**
 * The choices for these groups and those they open: the ones from `before` if they are available, otherwise the
 * defaults.
 */
const initialChoices = (
  detail: ProductDetail,
  groups: readonly Reference[],
  keyPrefix: string,
  before?: ChosenQuantities,
): ChosenQuantities => {
  const chosen: Record<string, number> = {};
  for (const { id } of groups) {
    const group = detail.itemModifierGroups[id];
    if (!group) continue;
    const options = optionsOf(detail, group).filter(({ isAvailable }) => isAvailable);
    const keptChoices = options.filter((option) => before?.[keyPrefix + option.id]);
    // only groups on the page can ask the guest to choose again
    const canBeMissing = !group.isHidden && !isSizeGroup(detail, group) && !isImplicitSingleChoice(detail, group);
    const reused = before && (keptChoices.length > 0 || canBeMissing) ? before : undefined;
    const size =
      isSizeGroup(detail, group) && group.itmMod.map(({ id }) => keyPrefix + id).find((key) => before?.[key]);
    for (const option of reused && !hasIngredients(detail, group) ? keptChoices : defaultsOf(detail, group, options)) {
      const key = keyPrefix + option.id;
      chosen[key] = reused?.[key] ?? 1;
      const choicesBelow = before && size && size !== key ? moveToSize({ detail, chosen: before }, size, key) : reused;
      Object.assign(chosen, initialChoices(detail, option.itemModifierGroups, `${key},`, choicesBelow));
    }
  }
  return chosen;
};

/**
 * A size is always selected; if the default is sold out, the first available one. A changed recipe needs a choice for
 * every ingredient.
 */
const defaultsOf = (detail: ProductDetail, group: ModifierGroup, options: Modifier[]) => {
  if (hasIngredients(detail, group)) return options;
  const defaults = options.filter(({ isDefault }) => isDefault);
  if (defaults.length === 0 && isSizeGroup(detail, group)) return options.slice(0, 1);
  return allowsOnlyOne(detail, group) ? defaults.slice(0, 1) : defaults;
};
