import { findItemModifierName, findPlainLine, getUnavailableItf } from './cartLines';

const line = (name: string, ...choices: string[]) => ({
  name,
  productId: 'pro-1',
  selections: [],
  itemModifiers: choices.map((choice) => ({ choiceId: `itf-${choice.length}`, name: choice })),
});
const lines = [line('first'), line('second'), line('third', 'Lime')];

test('adding a product again increases its last line without choices', () => {
  expect(findPlainLine(lines, 'pro-1')?.name).toBe('second');
  expect([findPlainLine(lines.slice(2), 'pro-1'), findPlainLine(lines, 'pro-2')]).toEqual([undefined, undefined]);
});

test('explains a refusal that contains the id of an option', () => {
  expect(['Sold out ItemModifier: itf-4, sorry', 'ItemModifier: lime', 'Sold out'].map(getUnavailableItf)).toEqual([
    'itf-4',
    undefined,
    undefined,
  ]);
  expect(findItemModifierName('itf-4', lines)).toBe('Unable to find Lime of third');
  expect(findItemModifierName('itf-9', lines)).toBe('Something went wrong. Please try again');
});
