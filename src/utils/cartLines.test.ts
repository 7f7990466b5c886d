import type { CartProduct } from '@/types/cart';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import { findLineAgain, findPlainLine, readableMessage } from './cartLines';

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

const tea = (id: number) => ({ id, productId: 'tea', selections: [] as unknown }) as CartProduct;
/** A group order: the host's teas, and those of a member. */
const order = (own: number[], bens: number[]) => ({
  products: own.map(tea),
  groupOrder: { participants: [{ id: 'Ben', cartItems: bens.map(tea) } as unknown as GroupOrderParticipant] },
});

test.each([
  ['stays, if nobody changes it', order([1], [2]), 2],
  ['is gone if Ben removes it, although the host has the same', order([1], []), undefined],
  ['has a new id after a move, and is still Ben’s', order([3], [4]), 4],
  ['is gone if Ben removes it before a move', order([3], []), undefined],
])('the member’s dish that the host changes %s', (_, now, id) => {
  expect(findLineAgain(now, order([1], [2]), tea(2))?.id).toBe(id);
});
