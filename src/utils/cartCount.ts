import type { CartProduct } from '@/types/cart';
import type { GroupOrder } from '@/types/groupOrder';

/** The number on the cart button: how many items, and in a group order also how many lines the members have. */
export const handleLength = ({
  products,
  groupOrder: { groupOrderId, participants = [] },
}: {
  products: readonly Pick<CartProduct, 'quantity'>[];
  groupOrder: Partial<GroupOrder>;
}) =>
  (groupOrderId ? participants.reduce((lines, { cartItems }) => lines + cartItems.length, 0) : 0) +
  products.reduce((items, { quantity }) => items + quantity, 0);
