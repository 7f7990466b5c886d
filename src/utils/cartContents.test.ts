import type { GroupOrder } from '@/types/groupOrder';
import { cartContents } from './cartContents';

const utensils = [{ isAvailable: true, products: [{ id: 'straw', isAvailable: true }] }];
const line = (productId: string, quantity: number) => ({ productId, quantity });
const members = [{ cartItems: [line('chips', 3), line('straw', 1)] }, { cartItems: [] }];
const group = (groupOrderId?: string) => ({ groupOrderId, participants: members }) as Partial<GroupOrder>;

test.each([
  ['a straw is no dish', [line('smoothie', 2), line('straw', 4)], {}, 2],
  ['a straw alone is no order', [line('straw', 1)], {}, 0],
  ['a host has what the guests have', [], group('group'), 1],
  ['whom nobody orders with, has it alone', [line('smoothie', 1)], group(), 1],
])('%s', (_, products, groupOrder, count) => {
  expect(cartContents({ products, groupOrder }, utensils)).toMatchObject({ count, isEmpty: count === 0 });
});
