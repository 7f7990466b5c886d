/*
 * Checks the choices a guest makes on a product page, from opening the product to the saved cart
 * line, by running them through a gateway created in the test itself. `start` sets the brand, gets
 * a cart and returns the calls bound to it, so it has to run before a product can be opened. The
 * tables describe actions as readable phrases; `tap` turns each into one change and returns the
 * next selection, which lets a list of phrases be reduced over the opened product. The selection
 * is then sent to the cart, and the line that comes back is compared with the page in names,
 * price, calories and missing groups. Names are resolved through the product's detail, so the
 * tables need no ids.
 */
import { setBrand } from '@/config/brand';
import { lines } from '@/services/records/cart';
import { productDetail } from '@/services/records/menu';
import { readValue } from '@/services/records/read';
import type { CartProduct } from '@/types/cart';
import type { Menu } from '@/types/menu';
import type { ModifierGroup, ProductDetail } from '@/types/product';
import { caloriesOfDish } from '@/utils/calories';
import { allChoiceIds, choiceInTree } from '@/utils/modifierTree';
import { createGateway } from '../../../gateway/gateway';
import { createTestClient } from '../../../gateway/testClient';
import { toCartRequest } from './cartRequest';
import { dailyValueComputation, getNutrition } from './nutrition';
import {
  changeQuantity,
  deselectChoice,
  type ProductChoices,
  resetToRecipe,
  selectChoice,
  startProductChoices,
  transferChoices,
} from './productChoices';
import { viewOf } from './productView';
import { applySwaps, ingredientsOf, type Swaps, swapsOf } from './swaps/swaps';
import { copyTaco, makeAllSame, tacosOf } from './tacos/pack';

/** A guest with an empty cart at the first restaurant. */
const start = async (brand: 'pomelin' | 'doviks') => {
  setBrand(brand);
  // The clock is pinned, so whatever the gateway derives from the time is the same in each run.
  const { call, fill } = createTestClient(createGateway({ now: '2025-01-08T18:00:00.000Z' }), 'device-1', brand);
  const { cartId, locationId } = await fill();
  return {
    menu: async () => (await call<Menu>('GET', `menu/${locationId}/categories`)).data,
    /** The product with its defaults. `limits` apply to all its groups. */
    open: async (productId: string, limits: Partial<ModifierGroup> = {}) => {
      const { data } = await call<ProductDetail>('GET', `menu/${locationId}/product/${productId}`);
      // The limits are written into the raw response before it is read, so they pass through the
      // same parsing as menu data. That is why a number such as `maxSlt` is given as a string.
      for (const group of Object.values(data.itemModifierGroups)) Object.assign(group, limits);
      const detail = readValue(productDetail, data);
      if (!detail) throw new Error(`${productId} cannot be read`);
      return startProductChoices(detail);
    },
    // Without an id, `lineOf` takes the last line of the returned cart, which is where the new
    // product is expected. `quantity` stands after the spread so that it wins over one in the
    // request.
    add: async (selection: ProductChoices) =>
      lineOf(await call('POST', `cart/${cartId}/product`, { ...toCartRequest(selection), quantity: 1 })),
    update: async (selection: ProductChoices, { id, quantity }: CartProduct) => {
      const request = toCartRequest(selection);
      // Without any choices the join gives an empty string, which is turned into undefined. This
      // happens when the only choice of a line has become unavailable.
      const options = allChoiceIds(request.itemModifiers).join() || undefined;
      // The id is passed because the edited line need not be the last in the cart.
      return lineOf(await call('PUT', `cart/${cartId}/product/${id}`, { ...request, options, quantity }), id);
    },
    /** The line as the check before the order returns it. */
    check: async (line: CartProduct) => {
      // The answer to the validation is not used; the cart is fetched again afterwards, so the
      // order of the two calls matters.
      await call('POST', `cart/${cartId}/validate`, {});
      return lineOf(await call('POST', 'cart/getorcreate', { locationId }), line.id);
    },
  };
};

/**
 * The default for `lineId` is computed from the first argument, the last product of the cart. If
 * the cart is empty, cannot be read or lacks the id, this throws, so a test stops here and not at
 * a later comparison with undefined.
 */
const lineOf = ({ data }: { data: { products: CartProduct[] } }, lineId = data.products.at(-1)?.id) => {
  const line = readValue(lines, data.products)?.find(({ id }) => id === lineId);
  if (!line) throw new Error('The line is not in the cart');
  return line;
};

/** "Salsa > Hot" */
const nameOf = ({ detail }: ProductChoices, key: string) =>
  key
    .split(',')
    .map((id) => detail.itemModifiers[id]?.name)
    .join(' > ');

/**
 * Parent ids and id are joined to the same kind of key that `chosen` uses, and `nameOf` turns it
 * into a path. A quantity is shown only above one, directly before the name: two of Amber Tide
 * become "2Amber Tide". The order is that of the line, not of the taps.
 */
const namesIn = (selection: ProductChoices, line: CartProduct) =>
  line.selections
    .map(choiceInTree)
    .map(
      ({ parentIds, id, quantity }) => `${quantity > 1 ? quantity : ''}${nameOf(selection, [...parentIds, id].join())}`,
    )
    .join(', ');

/**
 * `missing` holds section keys, which are translated to group names. They are joined without a
 * space, so two open groups read "Protein,Second protein", and none gives an empty string.
 */
const missingIn = (selection: ProductChoices) => {
  const { sections, missing } = viewOf(selection);
  return missing.map((key) => sections.find((section) => section.key === key)?.group.name).join();
};

/**
 * Presses an option, or its stepper with "+" and "-"; copies tacos with "Taco 2 like Taco 1" and "All the same"; or
 * swaps ingredients.
 */
const tap = (selection: ProductChoices, what: string) => {
  // "Taco 2 like Taco 1" gives copy "2" and model "1", so `to` is `tacos[1]` and `from` is
  // `tacos[0]`. For other phrases the parts are undefined, the index becomes NaN and both tacos
  // are undefined. A taco number the product lacks falls through to the error at the end.
  const [like, copy, model] = /^Taco (\d) like Taco (\d)$/.exec(what) ?? [];
  const tacos = tacosOf(selection.detail);
  const [to, from] = [tacos[Number(copy) - 1], tacos[Number(model) - 1]];
  if (like && to && from) return copyTaco(selection, from, [to]);
  if (what === 'All the same') return makeAllSame(selection);
  // The replacement comes first: "Oat milk for Frozen yogurt" has the alternate "Oat milk" and the
  // ingredient "Frozen yogurt".
  const [swap, alternate, ingredient] = /^(.+) for (.+)$/.exec(what) ?? [];
  // "Recipe" applies an empty set of swaps, which brings back the standard recipe.
  if (swap || what === 'Recipe') return applySwaps(selection, swap ? addSwap(selection, ingredient, alternate) : {});
  const name = what.replace(/^[+-]/, '');
  // The options are taken from the current selection on each tap, because an earlier tap can open
  // further groups.
  const options = viewOf(selection).sections.flatMap((section) => section.options);
  // The whole path is compared, since the same name can occur twice: "Ember pork" is not "Add
  // second protein > Ember pork".
  const option = options.find(({ key }) => nameOf(selection, key) === name);
  if (!option) throw new Error(`${name} is not on the page`);
  // The name differs from the phrase only if a sign was removed, so this is a press on the
  // stepper.
  if (what !== name) return changeQuantity(selection, option.key, what.startsWith('+') ? 1 : -1);
  // A plain tap toggles. On a required single choice the second tap changes nothing, because
  // `deselectChoice` returns the selection as it was.
  return (option.quantity ? deselectChoice : selectChoice)(selection, option.key);
};

/**
 * Earlier swaps are kept, and a new one for the same ingredient overwrites the old because the
 * ingredient's id is the key. Oat milk and then Coconut milk for Frozen yogurt leaves only Coconut
 * milk.
 */
const addSwap = (selection: ProductChoices, ingredient = '', alternate = ''): Swaps => {
  const { choice, alternates } = ingredientsOf(selection.detail).find(({ choice }) => choice.name === ingredient) ?? {};
  const taken = alternates?.find(({ name }) => name === alternate);
  if (!choice || !taken) throw new Error(`${ingredient} cannot be replaced by ${alternate}`);
  return { ...swapsOf(selection), [choice.id]: taken.id };
};

/** All ingredients that can be swapped, with their replacements. */
const swapped = (...pairs: string[]) =>
  ['']
    .concat(pairs.flatMap((pair) => [pair.split(' > ')[0] ?? '', pair]))
    .map((name) => `Select Substitutions${name && ` > ${name}`}`)
    .join(', ');

/**
 * What these dishes contain without a tap. `tacoOf` splits it at the comma and space, so the
 * separator must stay the same.
 */
const usual = 'Pickled onion, Cabbage';
/**
 * The empty first name yields the taco itself, "Taco 1". The prefix is put before `protein` only
 * once, so a protein text that lists more choices must carry "Taco 1 > " before each of the
 * others.
 */
const tacoOf = (number: number, protein: string, salsa = ['Salsa', 'Salsa > Mild']) =>
  ['', protein, ...salsa, ...usual.split(', ')].map((name) => `Taco ${number}${name && ` > ${name}`}`).join(', ');

// The columns are title, brand, product, taps, expected names, price, calories and missing groups.
// In the pack that was full for a moment, the count goes 1, 2, 3; the second "+Pink Ferry" is
// ignored because the group is full, and "-Pink Ferry" then removes the only one. Two Amber Tide
// remain, so "Choose 3" is missing again.
test.each<[string, 'pomelin' | 'doviks', string, string[], string, number, number, string]>([
  ['defaults', 'pomelin', 'pro-101', [], 'Medium, Medium > No split cup, Standard recipe', 5.99, 380, ''],
  [
    'another size, and no third boost',
    'pomelin',
    'pro-101',
    ['Large', 'Ginger', 'Turmeric', 'Flax seed'],
    'Large, Large > No split cup, Turmeric, Ginger, Standard recipe',
    7.69,
    530,
    '',
  ],
  [
    'the usual size is sold out',
    'pomelin',
    'pro-103',
    ['Medium'],
    'Small, Small > No split cup, Standard recipe',
    5.99,
    210,
    '',
  ],
  [
    'the cup stays split in another size, and once it is one again that is no second answer',
    'pomelin',
    'pro-105',
    ['Medium > Yes split cup', 'Medium > No split cup', 'Medium > Yes split cup', 'Large'],
    'Large, Large > Yes split cup, Standard recipe',
    6.69,
    460,
    '',
  ],
  [
    'a swap names the standard of all other ingredients, and counts what it adds',
    'pomelin',
    'pro-101',
    ['Oat milk for Frozen yogurt', 'Coconut milk for Frozen yogurt', 'Ginger'],
    `Medium, Medium > No split cup, Ginger, ${swapped('Frozen yogurt > Coconut milk', 'Mango > Mango')}`,
    6.99,
    355,
    '',
  ],
  [
    'the recipe again',
    'pomelin',
    'pro-101',
    ['Peach for Mango', 'Recipe'],
    'Medium, Medium > No split cup, Standard recipe',
    5.99,
    380,
    '',
  ],
  ['no base yet', 'pomelin', 'pro-111', ['Banana', 'Almonds'], 'Granola, Almonds', 8.74, 530, 'Base'],
  [
    'a pack that was full for a moment',
    'pomelin',
    'pro-131',
    ['+Amber Tide', '+Amber Tide', '+Pink Ferry', '+Pink Ferry', '-Pink Ferry', 'Cool bag'],
    '2Amber Tide, Cool bag',
    16.49,
    480,
    'Choose 3',
  ],
  [
    'second protein and nested choice',
    'doviks',
    'pro-211',
    ['Ember pork', 'Charred steak', 'Add second protein', 'Add second protein > Black beans', 'Salsa > Hot', 'Avocado'],
    `Charred steak, Add second protein, Add second protein > Black beans, Salsa, Salsa > Hot, ${usual}, Avocado`,
    14.74,
    970,
    '',
  ],
  [
    'second protein without one',
    'doviks',
    'pro-211',
    ['Add second protein', 'Salsa'],
    `Add second protein, ${usual}`,
    9.99,
    530,
    'Protein,Second protein',
  ],
  [
    'what was chosen under an option goes with it',
    'doviks',
    'pro-211',
    ['Ember pork', 'Ember pork', 'Add second protein', 'Add second protein > Ember pork', 'Salsa > Hot'].concat([
      'Add second protein',
      'Salsa',
      'Salsa',
    ]),
    `Ember pork, Salsa, Salsa > Mild, ${usual}`,
    9.99,
    730,
    '',
  ],
  [
    'tacos share their options, not their choices',
    'doviks',
    'pro-202',
    ['Taco 2 > Charred steak', 'Taco 3 > Salsa'],
    [tacoOf(1, 'Ember pork'), tacoOf(2, 'Charred steak'), tacoOf(3, 'Ember pork', [])].join(', '),
    11.5,
    630,
    '',
  ],
  [
    'a copy has all of its model, and goes its own way from then on',
    'doviks',
    'pro-202',
    ['Taco 2 > Avocado', 'Taco 1 > Charred steak', 'Taco 1 > Add second protein'].concat([
      'Taco 1 > Add second protein > Black beans',
      'Taco 2 like Taco 1',
      'Taco 1 > Grilled fish',
    ]),
    [
      tacoOf(1, 'Grilled fish, Taco 1 > Add second protein, Taco 1 > Add second protein > Black beans'),
      tacoOf(2, 'Charred steak, Taco 2 > Add second protein, Taco 2 > Add second protein > Black beans'),
      tacoOf(3, 'Ember pork'),
    ].join(', '),
    16.5,
    910,
    '',
  ],
  [
    'all the same',
    'doviks',
    'pro-202',
    ['Taco 1 > Salsa > Hot', 'Taco 3 > Avocado', 'Taco 1 > Charred steak', 'All the same'],
    [1, 2, 3].map((number) => tacoOf(number, 'Charred steak', ['Salsa', 'Salsa > Hot'])).join(', '),
    15.5,
    660,
    '',
  ],
  [
    'a second protein that was opened in an earlier taco',
    'doviks',
    'pro-202',
    ['Taco 1 > Add second protein', 'Taco 3 like Taco 1', 'Taco 3 > Add second protein > Black beans'],
    [
      tacoOf(1, 'Ember pork, Taco 1 > Add second protein'),
      tacoOf(2, 'Ember pork'),
      tacoOf(3, 'Ember pork, Taco 3 > Add second protein, Taco 3 > Add second protein > Black beans'),
    ].join(', '),
    11,
    780,
    'Second protein',
  ],
  [
    'a single taco',
    'doviks',
    'pro-201',
    ['Taco 1 > Avocado'],
    `${tacoOf(1, 'Ember pork')}, Taco 1 > Avocado`,
    4.75,
    290,
    '',
  ],
])('%s: %s %s, %j', async (_what, brand, productId, taps, names, price, calories, missing) => {
  const { open, add } = await start(brand);
  const selection = taps.reduce(tap, await open(productId));
  const line = await add(selection);
  expect(namesIn(selection, line)).toBe(names);
  expect(viewOf(selection)).toMatchObject({ price, calories });
  // The total comes from the gateway and the price above from the page, so both calculations must
  // reach the same number.
  expect(line.totalcost).toBe(price);
  // in the form of the member's lists
  const ordered = { calories: selection.detail.product.baseCal, selections: line.selections };
  expect(caloriesOfDish(ordered, line.isComboPack)).toBe(calories);
  expect(missingIn(selection)).toBe(missing);
  // Opening the saved line again must restore the same keys and quantities, including choices
  // nested below others.
  expect(startProductChoices(selection.detail, line).chosen).toEqual(selection.chosen);
});

// The limits reach all groups, also those where one choice replaces another. Such a group never
// counts as full, so with a maximum of one the split cup and the replacement can still be changed.
test.each<['pomelin' | 'doviks', string, Partial<ModifierGroup>, string[], string]>([
  [
    'pomelin',
    'pro-101',
    { maxSlt: '1' },
    ['Medium > Yes split cup', 'Oat milk for Frozen yogurt', 'Coconut milk for Frozen yogurt'],
    `Medium, Medium > Yes split cup, ${swapped('Frozen yogurt > Coconut milk', 'Mango > Mango')}`,
  ],
  [
    'doviks',
    'pro-211',
    { supportQty: true, maxItmQty: '3' },
    ['Ember pork', 'Lime'],
    `Ember pork, Salsa, Salsa > Mild, ${usual}, Lime`,
  ],
])('%s: %s can be ordered although its groups have %j', async (brand, productId, limits, taps, names) => {
  const { open, add } = await start(brand);
  const selection = taps.reduce(tap, await open(productId, limits));
  expect(missingIn(selection)).toBe('');
  expect(namesIn(selection, await add(selection))).toBe(names);
});

test.each(['pomelin', 'doviks'] as const)(
  'every product of %s has the price and calories of its page, and stays the same line after an edit without changes',
  async (brand) => {
    const { menu, open, add, update } = await start(brand);
    const { categories, products } = await menu();
    // The last category is left out, as are products that are not available.
    const onSale = categories
      .slice(0, -1)
      .flatMap((category) => category.products)
      .filter(({ id }) => products[id]?.product.isAvailable);
    // Guards against a menu that yields few or no products, with which the loop below would pass
    // without checking much.
    expect(onSale.length).toBeGreaterThan(25);
    for (const { id } of onSale) {
      const opened = await open(id);
      // select the last option of every section
      const selection = viewOf(opened).sections.reduce(
        (before, { options }) => selectChoice(before, options.at(-1)?.key ?? ''),
        opened,
      );
      const line = await add(selection);
      const { price, calories } = viewOf(selection);
      const ordered = { calories: selection.detail.product.baseCal, selections: line.selections };
      // The id is part of both arrays only so that a failure shows which product it concerns.
      expect([id, line.totalcost, caloriesOfDish(ordered, line.isComboPack)]).toEqual([id, price, calories]);
      const edited = startProductChoices(selection.detail, line);
      // A reopened line is its own starting point: `original` is set to the restored choices, so
      // nothing counts as changed.
      expect(viewOf(edited)).toMatchObject({ price: line.totalcost, isChanged: false });
      expect(await update(edited, line)).toEqual(line);
    }
  },
);

test('a size has the values of the whole smoothie, to which the other choices add', async () => {
  const { open } = await start('pomelin');
  const smoothie = ['Large', 'Whey protein'].reduce(tap, await open('pro-101'));
  expect(getNutrition(smoothie)).toMatchObject({ servingSize: '780', calories: 580, sugar: 86, protein: 11 });
  // The percentage is rounded to a whole number: 13 of 78 is 16.7 and gives 17, and 1 of 8 is 12.5
  // and gives 13.
  expect([dailyValueComputation(13, 78), dailyValueComputation(1, 8)]).toEqual([17, 13]);
});

test.each<['pomelin' | 'doviks', string, string[], boolean]>([
  ['pomelin', 'pro-111', [], true],
  ['pomelin', 'pro-111', ['Berry blend'], false],
  ['pomelin', 'pro-131', ['+Amber Tide', '+Pink Ferry'], true],
  ['pomelin', 'pro-131', ['+Amber Tide', '+Pink Ferry', '+Amber Tide'], false],
  ['doviks', 'pro-211', [], true],
  ['doviks', 'pro-211', ['Ember pork'], false],
])('%s: %s with %j cannot be ordered: %s', async (brand, productId, taps, isHeldBack) => {
  const { open } = await start(brand);
  // In the pack, quantities count: one Amber Tide and one Pink Ferry are 2 of 3 and hold the order
  // back, while a second Amber Tide makes 3.
  expect(viewOf(taps.reduce(tap, await open(productId))).missing.length > 0).toBe(isHeldBack);
});

test('only choices that differ from the start can be lost or reset', async () => {
  const { open, add } = await start('doviks');
  const bowl = await open('pro-211');
  const marks = (selection: ProductChoices) => {
    const { isChanged, canReset } = viewOf(selection);
    return { isChanged, canReset };
  };
  const unchanged = { isChanged: false, canReset: false };
  expect(marks(tap(bowl, 'Lime'))).toEqual({ isChanged: true, canReset: true });
  // Selecting and deselecting builds new objects, so the marks must depend on the content of the
  // choices, not on identity.
  expect(marks(tap(tap(bowl, 'Lime'), 'Lime'))).toEqual(unchanged);

  // resetting a line returns to the recipe, not to the saved choices
  const line = await add(['Ember pork', 'Salsa > Hot'].reduce(tap, bowl));
  const edited = tap(startProductChoices(bowl.detail, line), 'Lime');
  const reset = resetToRecipe(edited);
  expect(reset.chosen).toEqual(bowl.chosen);
  expect(marks(reset)).toEqual(unchanged);

  const smoothie = await (await start('pomelin')).open('pro-101');
  // Another size alone sets neither mark, although `chosen` now has the key of Large in place of
  // Medium.
  expect(marks(tap(smoothie, 'Large'))).toEqual(unchanged);
});

test('a line can be edited after its choice has become unavailable', async () => {
  const { open, add, update, check } = await start('doviks');
  const snack = await open('pro-294');
  // The check returns the line with Honey marked as unavailable, and `startProductChoices` leaves
  // such selections out.
  const line = await check(await add(tap(snack, 'Honey')));
  const edited = startProductChoices(snack.detail, line);
  expect(viewOf(edited)).toMatchObject({ price: 5, isChanged: false });
  expect(await update(edited, line)).toMatchObject({ totalcost: 5, selections: [] });
  // The product's detail was loaded before the check and still offers Honey, so it can be tapped
  // again and adds 0.25 to the 5.00.
  expect((await update(tap(edited, 'Honey'), line)).totalcost).toBe(5.25);
});

const swap = 'Coconut milk for Frozen yogurt';

// The sold-out name and the lost name differ when the whole changed recipe is gone: "Select
// Substitutions" is sold out, but the guest is told of "Coconut milk", the replacement. With Salsa
// > Hot only "Salsa" is listed, because Hot disappears along with it.
test.each<['pomelin' | 'doviks', string, string[], string, string, number, string]>([
  ['pomelin', 'pro-101', ['Medium > Yes split cup', 'Large'], 'Large', 'Large', 5.99, ''],
  ['pomelin', 'pro-101', [swap], 'Coconut milk', 'Coconut milk', 5.99, ''],
  ['pomelin', 'pro-101', [swap, 'Ginger'], 'Select Substitutions', 'Coconut milk', 6.49, ''],
  ['doviks', 'pro-211', ['Charred steak'], 'Charred steak', 'Charred steak', 9.99, 'Protein'],
  ['doviks', 'pro-211', ['Salsa > Hot'], 'Salsa', 'Salsa', 9.99, 'Protein'],
])(
  '%s: %s with %j is edited, or seen at another restaurant, where %s is sold out',
  async (brand, productId, taps, soldOutName, lostName, price, missing) => {
    const { open, add, update } = await start(brand);
    const before = taps.reduce(tap, await open(productId));
    const line = await add(before);
    const { itemModifiers } = before.detail;
    // Every choice of that name becomes unavailable, wherever it is nested. The entries are
    // copied, because `before.detail` is needed unchanged further down as the source of names.
    const modifierEntries = Object.entries(itemModifiers).map(([id, choice]) => [
      id,
      choice.name === soldOutName ? { ...choice, isAvailable: false } : choice,
    ]);
    const detail = { ...before.detail, itemModifiers: Object.fromEntries(modifierEntries) };
    const edited = startProductChoices(detail, line);
    // A size falls back to the default, so Large at its higher price becomes Medium at 5.99. A
    // required protein has no such fallback: it stays empty and is reported as missing. Where the
    // changed recipe is lost, Ginger is kept, hence 6.49 and not 5.99.
    expect(viewOf(edited).price).toBe(price);
    expect(missingIn(edited)).toBe(missing);
    expect(edited.lostNames).toEqual([lostName]);
    // Ingredients can be swapped only in the smoothies, and no longer once the changed recipe
    // itself is sold out.
    expect(ingredientsOf(detail).length > 0).toBe(brand === 'pomelin' && soldOutName !== 'Select Substitutions');
    // Moving the choices to another restaurant's product must give the same result as reopening
    // the cart line. The old detail is passed along to supply the names and groups of the former
    // choices.
    expect(transferChoices(before.chosen, startProductChoices(detail), before.detail)).toMatchObject({
      chosen: edited.chosen,
      lostNames: [lostName],
    });
    const updated = await update(edited, line);
    expect(updated.totalcost).toBe(price);
    // The answer about the cup belongs to a size, so its key changes from Large to Medium. It is
    // carried over by name and must also survive saving.
    if (soldOutName === 'Large') expect(namesIn(edited, updated)).toContain('Yes split cup');
  },
);
