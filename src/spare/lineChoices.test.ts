/*
 * Checks how the chosen options of an order line become display text and a tree of substitutions,
 * how substitutions are read back from a line, and how a sold-out message leads to the option's
 * name. Small builders fill in the nested data, so each case shows only the names and paths that
 * matter.
 */
import {
  findItemModifierName,
  formatCustomisedProductDetails,
  getEditProductSubstitutions,
  getUnavailableItf,
  handleSubstitutionModifierFormat,
  modifyItemModifiers,
} from './lineChoices';

/**
 * The name doubles as `choiceId`, and the group as its own id and path, so expected ids can be
 * read off the arguments.
 */
const choice = (name: string, group: string) => {
  const flags = { mandatory: false, isHidden: false, isSkipped: false, isRemoved: false };
  return {
    itemModifierGrp: { id: group, name: group, isSubstitution: false, ...flags },
    itemModifier: {
      id: 1,
      choiceId: name,
      name,
      quantity: 1,
      cost: '0.5000',
      calories: '0',
      isRemoved: false,
      images: [],
      pathNode: { path: group, level: 1 },
    },
  };
};

test('lists the choices of a line by group', () => {
  // F comes after S but joins P: a group keeps the place of its first choice. The cost stays
  // 0.5000 for two choices, so it is not a sum.
  const chosen = [choice('P', 'Toppings'), choice('S', 'Size'), choice('F', 'Toppings')];
  expect(formatCustomisedProductDetails(chosen)).toEqual([
    { name: 'Toppings', value: 'P, F', cost: '0.5000' },
    { name: 'Size', value: 'S', cost: '0.5000' },
  ]);
});

const swap = (id: string, alternate: string) => ({ id, quantity: 1, itemModifiers: [{ id: alternate, quantity: 1 }] });

test('a chosen alternate replaces the usual one and can be changed', () => {
  // Oat wins over the usual soy. The empty id leaves ice at its usual `none`, and honey, which has
  // no usual alternate, goes last.
  const chosen = { milk: { id: 'oat' }, honey: { id: 'agave' }, ice: { id: '' } };
  const tree = handleSubstitutionModifierFormat(chosen, 'open', [{ milk: 'soy' }, { ice: 'none' }]) ?? [];
  expect(tree).toEqual([
    { id: 'open', quantity: 1, itemModifiers: [swap('milk', 'oat'), swap('ice', 'none'), swap('honey', 'agave')] },
  ]);
  // Index 1 is ice, because the usual alternates come first, in their own order.
  expect(modifyItemModifiers(tree, { ice: { id: 'more' } })[0]?.itemModifiers?.[1]).toEqual(swap('ice', 'more'));
  // Without a choice there is no tree, even though a usual alternate exists.
  expect(handleSubstitutionModifierFormat({}, 'open', [{ milk: 'soy' }])).toBeUndefined();
});

test('reads the substitutions of a line', () => {
  const placed = (name: string, group: string, path: string) => {
    const { itemModifierGrp, itemModifier } = choice(name, group);
    return {
      itemModifierGrp: { ...itemModifierGrp, isSubstitution: true },
      itemModifier: { ...itemModifier, pathNode: { path, level: 1 } },
    };
  };
  // The paths set the levels: Milk and Ice lie under the parent, Oat under Milk. Ice has no
  // alternate below it and Large is no substitution, so neither appears in the result.
  const selections = [
    placed('Select Substitutions', 'Customize', 'p,g'),
    placed('Milk', 'Substitutions', 'p,g,Select Substitutions,s'),
    placed('Ice', 'Substitutions', 'p,g,Select Substitutions,s'),
    placed('Oat', 'Milks', 'p,g,Select Substitutions,s,Milk,m'),
    choice('Large', 'Size'),
  ];
  expect(getEditProductSubstitutions(selections)).toEqual({
    selectedAlternateSubstitutionsArray: [
      { Milk: { substitutionItemName: 'Milk', id: 'Oat', cost: '0.5000', name: 'Oat' } },
    ],
    parentSubstitutionID: ['Select Substitutions'],
  });
});

// An id counts only after `ItemModifier:`, with or without a space, and only in the `itf-` form.
test.each([
  ['Sold out. ItemModifier: itf-4, sorry', 'itf-4'],
  ['ItemModifier:itf-12', 'itf-12'],
  ['ItemModifier: lime', null],
  ['Sold out: itf-4', null],
])('the sold-out option in "%s" is %j', (message, choiceId) => {
  expect(getUnavailableItf(message)).toBe(choiceId);
});

test('names a sold-out option and its line', () => {
  const lines = [{ name: 'Salad', itemModifiers: [{ choiceId: 'itf-4', name: 'Lime' }] }];
  expect(findItemModifierName('itf-4', lines)).toBe('Unable to find Lime of Salad');
  expect(findItemModifierName('itf-9', lines)).toBe('Something went wrong. Please try again');
});
