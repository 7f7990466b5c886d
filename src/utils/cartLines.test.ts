import { findPlainLine, readableMessage } from './cartLines';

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

test.each([
  ['Sold out ItemModifier: itf-4, sorry', 'Unable to find Lime of third'],
  ['Sold out ItemModifier: itf-9', 'Something went wrong. Please try again'],
  ['ItemModifier: lime', 'ItemModifier: lime'],
])('a refusal names a sold-out option: "%s" reads "%s"', (message, text) => {
  expect(readableMessage(message, lines)).toBe(text);
});
