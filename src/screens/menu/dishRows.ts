import type { FavouriteProduct } from '@/types/customer';
import type { Utensils } from '@/types/menu';
import type { OrderProduct, RecentOrder } from '@/types/order';
import { dishesOf } from '@/utils/cartContents';
import { formatTime } from '@/utils/dates';

/** A row in the member's lists. */
export interface DishRow {
  key: string;
  name: string;
  /** A heading above the first dish of each day. */
  day?: string;
  product: Pick<OrderProduct, 'chainproductId' | 'itemName' | 'isAvailable' | 'calories' | 'images' | 'selections'>;
}

export const favouriteRows = (favourites: readonly FavouriteProduct[]): DishRow[] =>
  favourites.map(({ id, name, product }) => ({ key: id, name: name || product.itemName, product }));

/** All recent dishes, with the day of their order: "March 5". */
export const recentRows = (orders: readonly RecentOrder[], utensils: readonly Utensils[]): DishRow[] => {
  const days = new Map<string, DishRow[]>();
  for (const { orderDate, products } of orders) {
    const day = formatTime(orderDate, 'MMMM D');
    const rows = days.get(day) ?? [];
    for (const product of dishesOf(products, utensils)) {
      const key = `${orderDate} ${product.id} ${product.chainproductId}`;
      rows.push({ key, name: product.itemName, day: rows.length ? undefined : day, product });
    }
    days.set(day, rows);
  }
  return [...days.values()].flat();
};
