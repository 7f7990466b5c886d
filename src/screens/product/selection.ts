import { serviceConst } from '@/config/serviceConst';
import type { CartProduct } from '@/types/cart';
import type { Reference } from '@/types/menu';
import type { Modifier, ModifierGroup, ProductDetail } from '@/types/product';
import { CheckUnavilable, isChooseOne, optionsOf, placeOf } from '@/utils/modifierTree';

/**
 * How often each choice is taken, by its key: the chain of choices that leads to it, "itf-1" or "itf-1,itf-12". The id
 * alone would not do, as the tacos of a pack have the same choices under them.
 */
export type Chosen = Readonly<Record<string, number>>;

/** A product as a guest puts it together. Whatever the page shows, and what it sends, follows from this. */
export interface Selection {
  detail: ProductDetail;
  chosen: Chosen;
  /** What was chosen when the page was opened or reset. */
  original: Chosen;
}

/** Begins with the product's defaults, or with a cart line as it was, less what can no longer be had. */
export const startSelection = (detail: ProductDetail, line?: Pick<CartProduct, 'selections'>): Selection => {
  const before = line?.selections
    .filter(({ itemModifier }) => itemModifier.isavailable)
    .map(placeOf)
    .map(({ above, id, quantity }) => [[...above, id].join(), quantity] as const);
  const chosen = fill(detail, detail.product.itmModGrps, '', before && Object.fromEntries(before));
  return { detail, chosen, original: chosen };
};

/** The same choices where another restaurant has the product too, less what it lacks. */
export const carryOver = (chosen: Chosen, next: Selection): Selection => ({
  ...next,
  chosen: fill(next.detail, next.detail.product.itmModGrps, '', chosen),
});

/** Back to the product's own recipe. */
export const resetSelection = ({ detail }: Selection) => startSelection(detail);

/** Takes a choice, with the defaults of what it opens; where only one can be taken it replaces the other. */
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

/** Gives a choice back, with all that was chosen under it. Where one has to be taken it can only be replaced. */
export const unchoose = (selection: Selection, key: string): Selection => {
  const place = find(selection, key);
  if (!selection.chosen[key] || !place || holdsOne(selection.detail, place.group)) return selection;
  return { ...selection, chosen: without(selection.chosen, key) };
};

/** One more or one less of a choice that can be taken several times. */
export const changeQuantity = (selection: Selection, key: string, by: 1 | -1): Selection => {
  const before = selection.chosen[key] ?? 0;
  if (before === 0) return by === 1 ? choose(selection, key) : selection;
  if (before + by === 0) return unchoose(selection, key);
  const place = find(selection, key);
  if (!place?.group.supportQty || (by === 1 && place.isFull)) return selection;
  return { ...selection, chosen: { ...selection.chosen, [key]: before + by } };
};

/** How many choices a group holds; those of a pack count as often as they are taken. */
export const countTaken = ({ supportQty }: ModifierGroup, quantities: readonly number[]) =>
  quantities.reduce((sum, quantity) => sum + (supportQty ? quantity : Math.min(quantity, 1)), 0);

/** The ingredients of a smoothie that something else can take the place of. */
const isIngredients = ({ substitutions }: ProductDetail, group: ModifierGroup) =>
  substitutions.some(({ id }) => id === group.id);

/**
 * A group that always has its one answer, though the menu asks for none: whether the cup is split, whether the recipe is
 * changed, and what is taken for an ingredient.
 */
const isAnswered = (detail: ProductDetail, group: ModifierGroup) =>
  group.name.toLowerCase().includes(serviceConst.splitCups) || (group.isSubstitution && !isIngredients(detail, group));

const holdsOne = (detail: ProductDetail, group: ModifierGroup) => isChooseOne(group) || isAnswered(detail, group);

export const isSizeGroup = ({ sizes }: ProductDetail, group: ModifierGroup) => sizes.some(({ id }) => id === group.id);

/** The choice of a key with its group, and the keys of all that the group has there. */
const find = ({ detail, chosen }: Selection, key: string) => {
  const above = key.slice(0, key.lastIndexOf(',') + 1);
  const choice = detail.itemModifiers[key.slice(above.length)];
  const group = detail.itemModifierGroups[choice?.pathNode.path.split(',').at(-1) ?? ''];
  if (!choice || !group) return undefined;
  const keys = group.itmMod.map(({ id }) => above + id);
  const taken = countTaken(
    group,
    keys.map((other) => chosen[other] ?? 0),
  );
  return { choice, group, keys, isFull: CheckUnavilable(group, taken) };
};

/** What was chosen under one size, as another one names it. */
const renamed = ({ detail, chosen }: Selection, from: string, to: string): Chosen => {
  const names = Object.keys(chosen)
    .filter((key) => key.startsWith(`${from},`))
    .map((key) => detail.itemModifiers[key.slice(key.lastIndexOf(',') + 1)]?.name);
  const groups = detail.itemModifiers[to]?.itemModifierGroups.flatMap(({ id }) => detail.itemModifierGroups[id] ?? []);
  const same = groups?.flatMap((group) => optionsOf(detail, group)).filter(({ name }) => names.includes(name)) ?? [];
  return Object.fromEntries(same.map(({ id }) => [`${to},${id}`, 1]));
};

/** Without a choice and all that was chosen under it. */
const without = (chosen: Chosen, gone: string): Chosen => {
  const under = `${gone},`;
  return Object.fromEntries(Object.entries(chosen).filter(([key]) => key !== gone && !key.startsWith(under)));
};

/** What is taken in these groups and in those that it opens: the same as `before`, else the defaults. */
const fill = (detail: ProductDetail, groups: readonly Reference[], above: string, before?: Chosen): Chosen => {
  const taken: Record<string, number> = {};
  for (const { id } of groups) {
    const group = detail.itemModifierGroups[id];
    if (!group) continue;
    const options = optionsOf(detail, group).filter(({ isAvailable }) => isAvailable);
    const kept = options.filter((option) => before?.[above + option.id]);
    // nobody can be asked again for what the page does not list
    const isAsked = !group.isHidden && !isSizeGroup(detail, group) && !isAnswered(detail, group);
    const known = before && (kept.length > 0 || isAsked) ? before : undefined;
    for (const option of known && !isIngredients(detail, group) ? kept : defaultsOf(detail, group, options)) {
      const key = above + option.id;
      taken[key] = known?.[key] ?? 1;
      Object.assign(taken, fill(detail, option.itemModifierGroups, `${key},`, known));
    }
  }
  return taken;
};

/** There is always a size: the first one while the usual one is sold out. A changed recipe names every ingredient. */
const defaultsOf = (detail: ProductDetail, group: ModifierGroup, options: Modifier[]) => {
  if (isIngredients(detail, group)) return options;
  const defaults = options.filter(({ isDefault }) => isDefault);
  if (defaults.length === 0 && isSizeGroup(detail, group)) return options.slice(0, 1);
  return holdsOne(detail, group) ? defaults.slice(0, 1) : defaults;
};
