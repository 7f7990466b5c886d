import type { CartProduct } from '@/types/cart';
import type { GroupOrder } from '@/types/groupOrder';
import type { Utensils } from '@/types/menu';

/** An order's lines, as far as the count needs them. */
interface Filled<Line> {
  products: readonly Line[];
  groupOrder: Partial<GroupOrder>;
}

/** The dishes of a cart. Straws, bags and cutlery, which the menu lists as `utensils`, do not count. */
export const cartContents = <Line extends Pick<CartProduct, 'productId' | 'quantity'>>(
  { products, groupOrder: { groupOrderId, participants = [] } }: Filled<Line>,
  utensils: readonly Utensils[],
) => {
  const free = new Set(utensils.flatMap((group) => group.products.map(({ id }) => id)));
  const isDish = ({ productId }: Pick<CartProduct, 'productId'>) => !free.has(productId);
  const dishes = products.filter(isDish);
  const members = groupOrderId ? participants.flatMap(({ cartItems }) => cartItems).filter(isDish) : [];
  /** One's own dishes, plus the number of lines of the other members in a group order. */
  const count = dishes.reduce((sum, { quantity }) => sum + quantity, members.length);
  return { dishes, members, count, isEmpty: count === 0 };
};
