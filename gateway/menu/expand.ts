/*
 * Expands a dish with nested choices into flat records that refer to each other by id. A recursive
 * walk names each group and choice by its position, stores its record in the shared `detail`, and
 * returns references to the level above. The product record is made last, from the references of
 * the top level. Groups are recognised by object identity, so one that is reached again yields its
 * first id and no second record.
 */
import type { MenuProduct, OrderedReference } from '../../src/types/menu.ts';
import type { Modifier, ModifierGroup, ProductDetail } from '../../src/types/product.ts';
import { choicePicture, dishPicture, picturePath } from '../pictures/names.ts';
import { nutritionOf } from './nutrition.ts';
import type { Choice, Dish, Group } from './seed.ts';

/** Older than two weeks at any time that a test sets. */
const LONG_AGO = '2023-11-27T10:53:01.453Z';

/**
 * Amounts are strings with four decimals, so 3.5 becomes '3.5000' and a missing price '0.0000'.
 */
const price = (dollars = 0) => dollars.toFixed(4);
const count = (number?: number) => (number === undefined ? '' : String(number));

/** A running number that no longer id can be mistaken for: 1 to 8, then 909, 910 and so on. */
const digitsOf = (number: number) => (number < 9 ? String(number) : String(900 + number));

/** The full record of a dish with all that can be chosen for it. */
export const expand = (dish: Dish): ProductDetail => {
  const id = `pro-${dish.number}`;
  const detail: Omit<ProductDetail, 'product'> = {
    itemModifierGroups: {},
    itemModifiers: {},
    sizes: [],
    straws: [],
    substitutions: [],
    customize: [],
  };
  // the tacos of a pack name the same sections: a group is listed once, under its first place
  const listed = new Map<Group, string>();

  /** Lists the groups that hang under `path`; ids go on from `digits`. */
  const list = (groups: Group[], digits: string, path: string[]): OrderedReference[] => {
    // Counts choices across the groups of this level, not per group. If the first group has two
    // choices, the second group starts at 3, which keeps the choice ids of neighbours apart.
    let taken = 0;
    return groups.map((group, place) => {
      // For dish 201 the first group is itg-2011 and its first choice itf-2011; the first group
      // which that choice opens is itg-20111.
      const groupId = listed.get(group) ?? `itg-${digits}${digitsOf(place + 1)}`;
      if (!listed.has(group)) {
        // Has to be set before the choices are walked: a group that leads back to itself then gets
        // a reference instead of endless recursion.
        listed.set(group, groupId);
        const record = groupRecord(groupId, group, place);
        detail.itemModifierGroups[groupId] = record;
        if (group.role) detail[group.role].push({ id: groupId });
        record.itmMod = group.choices.map((choice, seq) => {
          taken += 1;
          const own = digits + digitsOf(taken);
          const chain = [...path, groupId];
          const entry = choiceRecord(`itf-${own}`, choice, seq, chain);
          detail.itemModifiers[entry.id] = entry;
          // The entry is already stored, and its groups are filled in afterwards on the same
          // object. Their `seq` is dropped here.
          entry.itemModifierGroups = list(choice.opens ?? [], own, [...chain, entry.id]).map((opened) => ({
            id: opened.id,
          }));
          return { id: entry.id, seq: String(seq) };
        });
      }
      // The place is that of this list, even for a group listed earlier, whose record keeps the
      // `seq` of its first place. Places count from 0, the digits in ids from 1.
      return { id: groupId, seq: String(place) };
    });
  };

  const itmModGrps = list(dish.groups ?? [], String(dish.number), [id]);
  return { product: productRecord(id, dish, itmModGrps), ...detail };
};

/** What the usual choices add to the price. */
const usualCost = (groups: Group[] = []): number =>
  groups
    .flatMap(({ choices }) => choices.filter(({ isDefault, soldOut }) => isDefault && !soldOut))
    .reduce((sum, choice) => sum + (choice.price ?? 0) + usualCost(choice.opens), 0);

/**
 * A mandatory group without `items` takes exactly one choice, so both limits are '1'. With
 * `items`, the minimum stays empty and the maximum comes from `most`. The quantity per item is
 * capped at `items`, or at 3 for a countable group. `itmMod` starts empty and is filled by the
 * walk.
 */
const groupRecord = (id: string, group: Group, place: number): ModifierGroup => ({
  id,
  name: group.name,
  seq: String(place),
  itmMod: [],
  mandatory: group.mandatory ?? false,
  isHidden: group.isHidden ?? false,
  isSubstitution: group.isSubstitution ?? false,
  supportQty: group.items !== undefined || (group.isCountable ?? false),
  minSlt: group.mandatory && !group.items ? '1' : '',
  maxSlt: group.mandatory && !group.items ? '1' : count(group.most),
  maxItmQty: count(group.items ?? (group.isCountable ? 3 : undefined)),
  qtyInc: '1',
  itmQtyInc: '1',
});

/**
 * `chain` runs from the product to the group that holds the choice, so a choice at the top has
 * level 2 and one opened by it level 4.
 */
const choiceRecord = (id: string, choice: Choice, seq: number, chain: string[]): Modifier => {
  const picture = choice.picture ?? choicePicture(choice.name);
  return {
    id,
    name: choice.name,
    seq: String(seq),
    isDefault: choice.isDefault ?? false,
    isAvailable: !choice.soldOut,
    cost: price(choice.price),
    adjParPrice: Boolean(choice.price),
    calories: String(choice.calories ?? 0),
    nutrition: nutritionOf(choice.kind ?? 'topping', choice.calories ?? 0),
    allergens: choice.allergens ?? [],
    badges: [],
    images: picture ? [{ url: picturePath(picture) }] : [],
    itemModifierGroups: [],
    pathNode: { path: chain.join(','), level: chain.length },
  };
};

/**
 * `dish.set` is spread last and so overrides any default above it, such as `isAvailable` or
 * `templateId`. The short description is the text up to its first full stop or comma.
 */
const productRecord = (id: string, dish: Dish, itmModGrps: OrderedReference[]): MenuProduct => {
  const url = picturePath(dish.picture ?? dishPicture(dish.kind, dish.name));
  // A drink of 2.75 whose default bottle costs 0.25 gets a `defaultCost` of '3.0000'. Without
  // extra cost the field stays empty.
  const usual = usualCost(dish.groups);
  return {
    id,
    name: dish.name,
    desc: dish.text ?? '',
    shortDesc: dish.text?.split(/[.,]/)[0] ?? '',
    ingredients: dish.ingredients ?? '',
    cost: price(dish.price),
    defaultCost: usual > 0 ? price(dish.price + usual) : '',
    isAvailable: true,
    isDisabled: false,
    isCustomized: itmModGrps.length > 0,
    isComboPack: false,
    hideSuggestions: false,
    allAllergensAreSubstitutable: false,
    minQty: '1',
    minBasketQty: '0',
    qtyInc: '1',
    baseCal: String(dish.calories),
    maxCal: String(dish.mostCalories ?? dish.calories),
    templateId: '',
    badges: dish.badges ?? [],
    images: [
      { type: 'Hero', url },
      { type: 'Thumbnail', url },
    ],
    nutrition: nutritionOf(dish.kind, dish.calories),
    allergens: dish.allergens ?? [],
    dietary: dish.dietary ?? [],
    pathNode: { path: id, level: 1 },
    itmModGrps,
    createdDate: LONG_AGO,
    updatedDate: LONG_AGO,
    ...dish.set,
  };
};
