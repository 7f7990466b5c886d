import type { Cart, CartProduct } from '@/types/cart';
import type { GroupOrder } from '@/types/groupOrder';
import type { Utensils } from '@/types/menu';
import type { OrderProduct } from '@/types/order';
import { type Dish, dishKey } from './favourites';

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

type CountedDish = Dish & Pick<CartProduct, 'quantity'>;

/**
 * The dishes that `lines` has more of than `others`, with the surplus as their quantity. Only the dish, its choices and
 * quantities count, because the services may sort, join and renumber the lines.
 */
export const extraDishes = <Line extends CountedDish>(
  lines: readonly Line[],
  others: readonly CountedDish[],
  keyOf: (dish: Dish) => string = dishKey,
) => {
  const counts = new Map<string, number>();
  for (const other of others) counts.set(keyOf(other), (counts.get(keyOf(other)) ?? 0) + other.quantity);
  return lines.flatMap((line) => {
    const count = counts.get(keyOf(line)) ?? 0;
    counts.set(keyOf(line), Math.max(count - line.quantity, 0));
    if (count === 0) return [line];
    return count < line.quantity ? [{ ...line, quantity: line.quantity - count }] : [];
  });
};

export const hasSameDishes = (lines: readonly CountedDish[], others: readonly CountedDish[]) =>
  extraDishes(lines, others).length === 0 && extraDishes(others, lines).length === 0;

/** The names of the dishes that are gone. A dish whose choices or quantity have changed is still there. */
export const findRemovedDishNames = (before: readonly CartProduct[], after: readonly CartProduct[]) =>
  extraDishes(extraDishes(before, after), extraDishes(after, before), ({ productId }) => productId)
    .filter((line) => before.includes(line))
    .map(({ name }) => name);

/** Whether a line of `before` has become smaller. `findRemovedDishNames` does not name it. */
export const hasFewerOfOne = (before: readonly CountedDish[], after: readonly CountedDish[]) =>
  extraDishes(before, after).some((line) => !before.includes(line));

/** The names of the dishes and offers that `before` has and `after` lacks. */
export const findRemovedItemNames = (before: Cart, after: Cart) => [
  ...findRemovedDishNames(before.products, after.products),
  ...before.discounts
    .map(({ description }) => description)
    .filter((offer) => !after.discounts.some(({ description }) => description === offer)),
];
