import type { Cart, CartProduct } from '@/types/cart';
import type { GroupOrder } from '@/types/groupOrder';
import type { Utensils } from '@/types/menu';
import type { OrderProduct } from '@/types/order';

type CartLine = Pick<CartProduct, 'productId'>;
type OrderLine = Pick<OrderProduct, 'chainproductId'>;

/** The dishes among the lines of a cart or an order: no straws, bags or cutlery, which the menu lists as `utensils`. */
export const dishesOf = <Line extends CartLine | OrderLine>(lines: readonly Line[], utensils: readonly Utensils[]) => {
  const utensilIds = new Set(utensils.flatMap((group) => group.products.map(({ id }) => id)));
  return lines.filter((line) => !utensilIds.has('productId' in line ? line.productId : line.chainproductId));
};

interface OrderLines<Line> {
  products: readonly Line[];
  groupOrder: Partial<GroupOrder>;
}

/** The dishes of a cart and their number. */
export const cartContents = <Line extends Pick<CartProduct, 'productId' | 'quantity'>>(
  { products, groupOrder: { groupOrderId, participants = [] } }: OrderLines<Line>,
  utensils: readonly Utensils[],
) => {
  const dishes = dishesOf(products, utensils);
  const others = groupOrderId ? participants.flatMap(({ cartItems }) => cartItems) : [];
  const memberDishes = dishesOf(others, utensils);
  /** One's own dishes, plus the number of lines of the other members in a group order. */
  const count = dishes.reduce((sum, { quantity }) => sum + quantity, memberDishes.length);
  return { dishes, members: memberDishes, count, isEmpty: count === 0 };
};

/** The names of the dishes and offers that `before` has and `after` lacks. */
export const findRemovedItemNames = (before: Cart, after: Cart) => [
  ...before.products.filter(({ id }) => !after.products.some((line) => line.id === id)).map(({ name }) => name),
  ...before.discounts
    .map(({ description }) => description)
    .filter((offer) => !after.discounts.some(({ description }) => description === offer)),
];
