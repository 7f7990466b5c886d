import { serviceConst } from '@/config/serviceConst';
import type { CartProduct } from '@/types/cart';
import type { Reference } from '@/types/menu';
import type { Modifier, ModifierGroup, ProductDetail } from '@/types/product';
import { CheckUnavilable, isChooseOne, optionsOf, type PlacedChoice, placeOf } from '@/utils/modifierTree';

/**
 * The quantity of each selected choice, by its key. A key contains the ids of all choices above it, "itf-1" or
 * "itf-1,itf-12", because the tacos of a pack share their choices.
 */
export type Chosen = Readonly<Record<string, number>>;

/** A product with the guest's choices. Everything on the page, and the request, is computed from this. */
export interface Selection {
  detail: ProductDetail;
  chosen: Chosen;
  /** The choices when the page was opened or reset. */
  original: Chosen;
  /** The names of choices that were selected before the product loaded and are no longer available. */
  lost: readonly string[];
}

/** Starts with the product's defaults, or with the choices of a cart line that are still available. */
export const startSelection = (detail: ProductDetail, line?: Pick<CartProduct, 'selections'>): Selection => {
  const available = line?.selections.filter(({ itemModifier }) => itemModifier.isavailable).map(placeOf);
  const before = available?.map((choice) => [keyOf(choice), choice.quantity] as const);
  const chosen = fill(detail, detail.product.itmModGrps, '', before && Object.fromEntries(before));
  const wishes = line?.selections.map((selection) => ({
    key: keyOf(placeOf(selection)),
    name: selection.itemModifier.name,
    group: selection.itemModifierGrp,
  }));
  return { detail, chosen, original: chosen, lost: lostOf(wishes, chosen) };
};

const keyOf = ({ above, id }: PlacedChoice) => [...above, id].join();

/** Keeps the choices when the product is loaded again or at another restaurant. `from` has their names. */
export const carryOver = (chosen: Chosen, next: Selection, from = next.detail): Selection => {
  const kept = fill(next.detail, next.detail.product.itmModGrps, '', chosen);
  const wishes = Object.keys(chosen).flatMap((key) => {
    const place = find({ detail: from, chosen }, key);
    return place ? [{ key, name: place.choice.name, group: place.group }] : [];
  });
  return { ...next, chosen: kept, lost: lostOf(wishes, kept) };
};

/** Resets the product to its recipe. */
export const resetSelection = ({ detail }: Selection) => startSelection(detail);

/** Selects a choice with the defaults of the groups it opens. If the group allows only one, it replaces the other. */
export const choose = (selection: Selection, key: string): Selection => {
  const { detail, chosen } = selection;
  const place = find(selection, key);
  if (!place?.choice.isAvailable || place.isFull || chosen[key]) return selection;
  const replaced = holdsOne(detail, place.group) ? place.keys.find((other) => chosen[other]) : undefined;
  const kept = replaced ? without(chosen, replaced) : chosen;
  const before = replaced && isSizeGroup(detail, place.group) ? renamed(selection, replaced, key) : undefined;
  const opened = fill(detail, place.choice.itemModifierGroups, `${key},`, before);
  return { ...selection, chosen: { ...kept, [key]: 1, ...opened } };
};

/** Deselects a choice with everything below it. A required single choice can only be replaced. */
export const unchoose = (selection: Selection, key: string): Selection => {
  const place = find(selection, key);
  if (!selection.chosen[key] || !place || holdsOne(selection.detail, place.group)) return selection;
  return { ...selection, chosen: without(selection.chosen, key) };
};

/** Adds or removes one of a choice that can be selected several times. */
export const changeQuantity = (selection: Selection, key: string, by: 1 | -1): Selection => {
  const before = selection.chosen[key] ?? 0;
  if (before === 0) return by === 1 ? choose(selection, key) : selection;
  if (before + by === 0) return unchoose(selection, key);
  const place = find(selection, key);
  if (!place?.group.supportQty || (by === 1 && place.isFull)) return selection;
  return { ...selection, chosen: { ...selection.chosen, [key]: before + by } };
};

/** The number of choices taken in a group. In a pack each counts with its quantity. */
export const countTaken = ({ supportQty }: ModifierGroup, quantities: readonly number[]) =>
  quantities.reduce((sum, quantity) => sum + (supportQty ? quantity : Math.min(quantity, 1)), 0);

/** Whether a group contains a smoothie's ingredients, which can be swapped. */
const isIngredients = ({ substitutions }: ProductDetail, group: ModifierGroup) =>
  substitutions.some(({ id }) => id === group.id);

/**
 * Groups that always have exactly one choice, although the menu does not require it: split cup, changed recipe, and the
 * replacement of an ingredient.
 */
const isAnswered = (detail: ProductDetail, group: ModifierGroup) =>
  group.name.toLowerCase().includes(serviceConst.splitCups) || (group.isSubstitution && !isIngredients(detail, group));

const holdsOne = (detail: ProductDetail, group: ModifierGroup) => isChooseOne(group) || isAnswered(detail, group);

export const isSizeGroup = ({ sizes }: ProductDetail, group: ModifierGroup) => sizes.some(({ id }) => id === group.id);

/** Whether no more choices can be selected. A group in which one choice replaces the other is never full. */
export const isFull = (detail: ProductDetail, group: ModifierGroup, taken: number) =>
  !holdsOne(detail, group) && CheckUnavilable(group, taken);

type Taken = Pick<Selection, 'detail' | 'chosen'>;

/** The choice with this key, its group, and the keys of the whole group. */
const find = ({ detail, chosen }: Taken, key: string) => {
  const above = key.slice(0, key.lastIndexOf(',') + 1);
  const choice = detail.itemModifiers[key.slice(above.length)];
  const group = detail.itemModifierGroups[choice?.pathNode.path.split(',').at(-1) ?? ''];
  if (!choice || !group) return undefined;
  const keys = group.itmMod.map(({ id }) => above + id);
  const taken = countTaken(
    group,
    keys.map((other) => chosen[other] ?? 0),
  );
  return { choice, group, keys, isFull: isFull(detail, group, taken) };
};

/** Moves the choices below one size to another size. */
const renamed = ({ detail, chosen }: Taken, from: string, to: string): Chosen => {
  const names = Object.keys(chosen)
    .filter((key) => key.startsWith(`${from},`))
    .map((key) => detail.itemModifiers[key.slice(key.lastIndexOf(',') + 1)]?.name);
  const groups = detail.itemModifiers[to]?.itemModifierGroups.flatMap(({ id }) => detail.itemModifierGroups[id] ?? []);
  const same = groups?.flatMap((group) => optionsOf(detail, group)).filter(({ name }) => names.includes(name)) ?? [];
  return Object.fromEntries(same.map(({ id }) => [`${to},${id}`, 1]));
};

/** A selected choice with its name. */
interface Wish {
  key: string;
  name: string;
  group: Pick<ModifierGroup, 'name' | 'isSubstitution'>;
}

/**
 * The names of the wishes that are not available. A choice also stands for everything selected below it. Of a changed
 * recipe only the swaps are named.
 */
const lostOf = (wishes: readonly Wish[] = [], chosen: Chosen) => {
  const gone = wishes.filter(({ key }) => !chosen[key]);
  const names = gone
    .filter(({ key, name, group }) =>
      group.isSubstitution
        ? // the standard recipe has the same ingredient
          name !== group.name && !gone.some((other) => other.key.startsWith(`${key},`))
        : !gone.some((other) => key.startsWith(`${other.key},`)),
    )
    .map(({ name }) => name);
  return [...new Set(names)];
};

/** Removes a choice and everything below it. */
const without = (chosen: Chosen, gone: string): Chosen => {
  const under = `${gone},`;
  return Object.fromEntries(Object.entries(chosen).filter(([key]) => key !== gone && !key.startsWith(under)));
};

/**
 * The choices for these groups and those they open: the ones from `before` if they are available, otherwise the
 * defaults.
 */
const fill = (detail: ProductDetail, groups: readonly Reference[], above: string, before?: Chosen): Chosen => {
  const taken: Record<string, number> = {};
  for (const { id } of groups) {
    const group = detail.itemModifierGroups[id];
    if (!group) continue;
    const options = optionsOf(detail, group).filter(({ isAvailable }) => isAvailable);
    const kept = options.filter((option) => before?.[above + option.id]);
    // only groups on the page can ask the guest to choose again
    const isAsked = !group.isHidden && !isSizeGroup(detail, group) && !isAnswered(detail, group);
    const known = before && (kept.length > 0 || isAsked) ? before : undefined;
    const size = isSizeGroup(detail, group) && group.itmMod.map(({ id }) => above + id).find((key) => before?.[key]);
    for (const option of known && !isIngredients(detail, group) ? kept : defaultsOf(detail, group, options)) {
      const key = above + option.id;
      taken[key] = known?.[key] ?? 1;
      const below = before && size && size !== key ? renamed({ detail, chosen: before }, size, key) : known;
      Object.assign(taken, fill(detail, option.itemModifierGroups, `${key},`, below));
    }
  }
  return taken;
};

/**
 * A size is always selected; if the default is sold out, the first available one. A changed recipe needs a choice for
 * every ingredient.
 */
const defaultsOf = (detail: ProductDetail, group: ModifierGroup, options: Modifier[]) => {
  if (isIngredients(detail, group)) return options;
  const defaults = options.filter(({ isDefault }) => isDefault);
  if (defaults.length === 0 && isSizeGroup(detail, group)) return options.slice(0, 1);
  return holdsOne(detail, group) ? defaults.slice(0, 1) : defaults;
};
