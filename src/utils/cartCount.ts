import type { CartProduct } from '@/types/cart';
import type { GroupOrder } from '@/types/groupOrder';
import type { Utensils } from '@/types/menu';

/** The lines of an order, as far as they are counted. */
interface Filled<Line> {
  products: readonly Line[];
  groupOrder: Partial<GroupOrder>;
}

/** What a cart holds. Straws, bag and cutlery, which the menu lists as `utensils`, are no dishes and no order. */
export const cartContents = <Line extends Pick<CartProduct, 'productId' | 'quantity'>>(
  { products, groupOrder: { groupOrderId, participants = [] } }: Filled<Line>,
  utensils: readonly Utensils[],
) => {
  const free = new Set(utensils.flatMap((group) => group.products.map(({ id }) => id)));
  const isDish = ({ productId }: Pick<CartProduct, 'productId'>) => !free.has(productId);
  const dishes = products.filter(isDish);
  const members = groupOrderId ? participants.flatMap(({ cartItems }) => cartItems).filter(isDish) : [];
  /** How many dishes of one's own, and in a group order also how many lines the members have. */
  const count = dishes.reduce((sum, { quantity }) => sum + quantity, members.length);
  return { dishes, members, count, isEmpty: count === 0 };
};
