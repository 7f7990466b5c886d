/*
 * Checks how the dishes of a cart are counted and how two carts are compared. Counting leaves out
 * utensils and adds the other members' lines in a group order. Comparing goes by dish, choices and
 * quantity, and names a dish as removed only if no changed form of it remains.
 */
import type { Cart, CartProduct } from '@/types/cart';
import type { GroupOrder } from '@/types/groupOrder';
import { cartContents, findRemovedItemNames, hasSameDishes } from './cartContents';

const utensils = [{ isAvailable: true, products: [{ id: 'straw', isAvailable: true }] }];
const line = (productId: string, quantity: number) => ({ productId, quantity });
const members = [{ cartItems: [line('chips', 3), line('straw', 1)] }, { cartItems: [] }];
/**
 * The participants are the same with or without an id, so the id alone decides whether their lines
 * count.
 */
const group = (groupOrderId?: string) => ({ groupOrderId, participants: members }) as Partial<GroupOrder>;

// The members add lines, not quantities: three chips on one line count as 1, and their straw as
// nothing.
test.each([
  ['a straw is no dish', [line('smoothie', 2), line('straw', 4)], {}, 2],
  ['a straw alone is no order', [line('straw', 1)], {}, 0],
  ['a host has what the guests have', [], group('group'), 1],
  ['whom nobody orders with, has it alone', [line('smoothie', 1)], group(), 1],
])('%s', (_, products, groupOrder, count) => {
  expect(cartContents({ products, groupOrder }, utensils)).toMatchObject({ count, isEmpty: count === 0 });
});

let lastId = 0;
/** Every line has a new id. */
const dish = (name: string, quantity = 1, ...choices: string[]) =>
  ({
    id: ++lastId,
    productId: name,
    name,
    quantity,
    selections: choices.map((choiceId) => ({ itemModifier: { choiceId, quantity: 1, pathNode: { path: name } } })),
  }) as CartProduct;

// With "sweet" tea replaced by plain tea, the carts differ, but both share a `productId`, so
// nothing is named as removed. Going from 3 chips to 2 leaves a surplus of 1 in a copied line,
// which is not one of the original lines and is therefore not named either.
test.each<[string, CartProduct[], CartProduct[], boolean, string[]]>([
  ['new ids, another order', [dish('chips', 2), dish('tea')], [dish('tea'), dish('chips', 2)], true, []],
  ['joined lines', [dish('chips'), dish('chips', 2)], [dish('chips', 3)], true, []],
  ['a smaller quantity', [dish('chips', 3)], [dish('chips', 2)], false, []],
  ['other choices', [dish('tea', 1, 'sweet')], [dish('tea')], false, []],
  ['one of two dishes', [dish('tea', 1, 'sweet'), dish('tea')], [dish('tea')], false, ['tea']],
  ['everything', [dish('chips'), dish('tea')], [], false, ['chips', 'tea']],
])('%s: the same dishes, and the removed ones', (_, before, after, isSame, removed) => {
  expect(hasSameDishes(before, after)).toBe(isSame);
  // Both carts need a `discounts` array, as the function reads it from each. Empty ones leave only
  // dish names in the result.
  const cartOf = (products: CartProduct[]) => ({ products, discounts: [] }) as unknown as Cart;
  expect(findRemovedItemNames(cartOf(before), cartOf(after))).toEqual(removed);
});
