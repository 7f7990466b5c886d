/*
 * Checks how the flat choices of a cart line become the nested tree of a request, and how swapped
 * ingredients become a sentence. `selection` builds a choice as the cart holds it, and `node`
 * builds the expected entry of the tree. The place in the tree comes from the ids in `path` or, if
 * given, `chain`.
 */
import type { CartSelection } from '@/types/cart';
import { convertModifiers } from './modifierTree';
import { substitutionText } from './substitutions';

/** A choice of a cart line. `path` leads to its group. */
const selection = (choiceId: string, path: string, rest: { group?: string; name?: string; chain?: string } = {}) => {
  // Any group name other than "Toppings" also marks the group as a substitution.
  const { group = 'Toppings', name = choiceId, chain } = rest;
  const flags = { mandatory: false, isHidden: false, isSkipped: false, isRemoved: false };
  const chosen: CartSelection = {
    itemModifierGrp: {
      id: path.split(',').at(-1) ?? '',
      name: group,
      isSubstitution: group !== 'Toppings',
      ...flags,
    },
    itemModifier: {
      id: 1,
      choiceId,
      name,
      quantity: 1,
      cost: '0.5000',
      calories: '0',
      isRemoved: false,
      images: [],
      parentItf: chain,
      pathNode: { path, level: path.split(',').length + 1 },
    },
  };
  return chosen;
};

/**
 * An option without choices of its own has no `itemModifiers` at all, as in the built tree.
 */
const node = (id: string, ...itemModifiers: object[]) => ({
  id,
  quantity: 1,
  ...(itemModifiers.length && { itemModifiers }),
});

test('builds the tree in any order, and drops choices whose parent was not chosen', () => {
  // Choices are sorted by their number of parents, so "itf-salsa" is placed before "itf-red" and
  // that before "itf-hot". The parent of "itf-lost" was never chosen, so it is left out.
  const tree = convertModifiers([
    selection('itf-hot', 'pro-1,itg-1,itf-salsa,itg-2,itf-red,itg-3'),
    selection('itf-red', 'pro-1,itg-1,itf-salsa,itg-2'),
    selection('itf-lost', 'pro-1,itg-1,itf-other,itg-4'),
    selection('itf-salsa', 'pro-1,itg-1'),
    selection('itf-lime', 'pro-1,itg-1'),
  ]);
  expect(tree).toEqual([node('itf-salsa', node('itf-red', node('itf-hot'))), node('itf-lime')]);
});

test('the tacos of a pack share options but keep their own choices', () => {
  // Both beef choices carry this path, which names the first taco. The chain "itf-taco2,itf-beef"
  // decides instead: without the choice's own id, "itf-taco2" remains as the parent.
  const path = 'pro-1,itg-1,itf-taco1,itg-2';
  const tree = convertModifiers([
    selection('itf-taco1', 'pro-1,itg-1', { chain: 'itf-taco1' }),
    selection('itf-beef', path, { chain: 'itf-taco1,itf-beef' }),
    selection('itf-taco2', 'pro-1,itg-5', { chain: 'itf-taco2' }),
    selection('itf-beef', path, { chain: 'itf-taco2,itf-beef' }),
    selection('itf-extra', `${path},itf-beef,itg-3`, { chain: 'itf-taco2,itf-beef,itf-extra' }),
  ]);
  expect(tree).toEqual([node('itf-taco1', node('itf-beef')), node('itf-taco2', node('itf-beef', node('itf-extra')))]);
});

test('lists swapped ingredients in a sentence, without the standard ones', () => {
  const group = 'pro-1,itg-1,itf-sub,itg-2';
  // Oat milk lies in the group of the whole milk it replaces. Mango chosen in the group "Mango" is
  // the standard ingredient, so the sentence does not mention it.
  const line = [
    selection('itf-sub', 'pro-1,itg-1', { name: 'Select Substitutions', group: 'Customize' }),
    selection('itf-milk', group, { name: 'Whole Milk', group: 'Substitutions' }),
    selection('itf-oat', `${group},itf-milk,itg-3`, { name: 'Oat Milk', group: 'Whole Milk' }),
    selection('itf-mango', group, { name: 'Mango', group: 'Substitutions' }),
    selection('itf-mango1', `${group},itf-mango,itg-4`, { name: 'Mango', group: 'Mango' }),
  ];
  expect(substitutionText(line)).toBe('Oat milk instead of whole milk');
});
