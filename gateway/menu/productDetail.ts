/*
 * Expands the short form of a dish into the flat records of a product. `createProductDetail` walks
 * the tree of groups and choices depth first, stores each record under its id and leaves only
 * references in the parents. The walk shares `detail` and the map of added groups, so a group
 * object that occurs again is referenced by its first id and its choices are not visited twice.
 * The product record comes last, as it needs the references to the top groups.
 */
import type { MenuProduct, OrderedReference } from '../../src/types/menu.ts';
import type { Modifier, ModifierGroup, ProductDetail } from '../../src/types/product.ts';
import { choicePicture, dishPicture, picturePath } from '../pictures/pictureNames.ts';
import { nutritionOf } from './nutrition.ts';
import type { Choice, Dish, Group } from './seed.ts';

/** Products older than two weeks do not count as new. */
const LONG_AGO = '2023-11-27T10:53:01.453Z';

/**
 * Prices are strings with four decimals: 0.5 becomes '0.5000', and a missing price '0.0000'.
 */
const price = (dollars = 0) => dollars.toFixed(4);
/**
 * Only undefined gives an empty string; 0 stays '0'.
 */
const count = (number?: number) => (number === undefined ? '' : String(number));

/**
 * The end of an id: 1 to 8, then 909, 910 and so on. Ids are made by appending such numbers, and with 9, 10 … two
 * different ids could become the same.
 */
const digitsOf = (number: number) => (number < 9 ? String(number) : String(900 + number));

/** The detailed product for a dish of a menu seed, with all its choices. */
export const createProductDetail = (dish: Dish): ProductDetail => {
  // The dish number also starts the ids of all groups and choices: dish 101 has the first group
  // itg-1011 and the first choice itf-1011, whose own first group is itg-10111.
  const id = `pro-${dish.number}`;
  // The four lists are named like the roles of a group, so that `add` can use a role directly as a
  // key.
  const detail: Omit<ProductDetail, 'product'> = {
    itemModifierGroups: {},
    itemModifiers: {},
    sizes: [],
    straws: [],
    substitutions: [],
    customize: [],
  };
  // the tacos of a pack share their groups; each group is added once, at its first place
  const added = new Map<Group, string>();

  /** Adds the groups below `path` to `detail`. Their ids begin with `digits`. */
  const add = (groups: Group[], digits: string, path: string[]): OrderedReference[] => {
    // Counts on across all groups of this call, because a choice's id does not contain the
    // position of its group. If it restarted for each group, the first choices of two neighbouring
    // groups would share an id.
    let choiceCount = 0;
    return groups.map((group, index) => {
      const groupId = added.get(group) ?? `itg-${digits}${digitsOf(index + 1)}`;
      if (!added.has(group)) {
        added.set(group, groupId);
        const record = groupRecord(groupId, group, index);
        detail.itemModifierGroups[groupId] = record;
        if (group.role) detail[group.role].push({ id: groupId });
        record.itmMod = group.choices.map((choice, seq) => {
          choiceCount += 1;
          const choiceDigits = digits + digitsOf(choiceCount);
          const choicePath = [...path, groupId];
          const entry = choiceRecord(`itf-${choiceDigits}`, choice, seq, choicePath);
          detail.itemModifiers[entry.id] = entry;
          const nested = add(choice.opens ?? [], choiceDigits, [...choicePath, entry.id]);
          entry.itemModifierGroups = nested.map(({ id }) => ({ id }));
          return { id: entry.id, seq: String(seq) };
        });
      }
      return { id: groupId, seq: String(index) };
    });
  };

  const itmModGrps = add(dish.groups ?? [], String(dish.number), [id]);
  return { product: productRecord(id, dish, itmModGrps), ...detail };
};

/** The price of all default choices. */
const defaultCost = (groups: Group[] = []): number =>
  groups
    .flatMap(({ choices }) => choices.filter(({ isDefault, soldOut }) => isDefault && !soldOut))
    .reduce((sum, choice) => sum + (choice.price ?? 0) + defaultCost(choice.opens), 0);

/**
 * `itmMod` starts empty and is filled by `add`. A mandatory group without `items` requires exactly
 * one choice, whatever its `maxChoices`. A pack of 3 instead has no minimum, and a `maxItmQty` of
 * '3'.
 */
const groupRecord = (id: string, group: Group, index: number): ModifierGroup => ({
  id,
  name: group.name,
  seq: String(index),
  itmMod: [],
  mandatory: group.mandatory ?? false,
  isHidden: group.isHidden ?? false,
  isSubstitution: group.isSubstitution ?? false,
  supportQty: group.items !== undefined || (group.isCountable ?? false),
  minSlt: group.mandatory && !group.items ? '1' : '',
  maxSlt: group.mandatory && !group.items ? '1' : count(group.maxChoices),
  maxItmQty: count(group.items ?? (group.isCountable ? 3 : undefined)),
  qtyInc: '1',
  itmQtyInc: '1',
});

/**
 * The path holds the ancestors without the choice itself: a choice in a top group has the product
 * and that group, hence level 2, and one nested below it has level 4.
 */
const choiceRecord = (id: string, choice: Choice, seq: number, path: string[]): Modifier => {
  // A name without any picture leads to an empty list of images.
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
    pathNode: { path: path.join(','), level: path.length },
  };
};

/**
 * `dish.set` is spread last, so it can override every field above it. `defaultCost` is the full
 * price including defaults, '8.5000' for a price of 8 with a default of 0.5, but empty if the
 * defaults add nothing.
 */
const productRecord = (id: string, dish: Dish, itmModGrps: OrderedReference[]): MenuProduct => {
  // The hero image and the thumbnail share this address.
  const url = picturePath(dish.picture ?? dishPicture(dish.kind, dish.name));
  const defaults = defaultCost(dish.groups);
  return {
    id,
    name: dish.name,
    desc: dish.text ?? '',
    shortDesc: dish.text?.split(/[.,]/)[0] ?? '',
    ingredients: dish.ingredients ?? '',
    cost: price(dish.price),
    defaultCost: defaults > 0 ? price(dish.price + defaults) : '',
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
    maxCal: String(dish.maxCalories ?? dish.calories),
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
