/*
 * Checks on hand-made carts which line counts as the product without choices, how a refusal names
 * a sold-out option, and how a line is found again after the cart has changed.
 */
import type { CartProduct } from '@/types/cart';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import { findLineAgain, findPlainLine, readableMessage } from './cartLines';

/**
 * The option's id comes from the length of its name, so "Lime" gets itf-4, the id in the first
 * refusal below.
 */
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

// The cart seen before has ids 1 and 2. With [1] and [], id 1 remains, so only the id counts and
// the host's equal tea is no match. With [3] and [4] no id remains, so dish and owner decide: 4 is
// Ben's, 3 is not.
test.each([
  ['is found by its id', order([1], [2]), 2],
  ['is gone if Ben has removed it, even if the host has an equal one', order([1], []), undefined],
  ['is found by its owner after a move, which gives it a new id', order([3], [4]), 4],
  ['is gone if Ben has removed it before a move', order([3], []), undefined],
])('Ben’s dish, which the host is changing, %s', (_, now, id) => {
  expect(findLineAgain(now, order([1], [2]), tea(2))?.id).toBe(id);
});
