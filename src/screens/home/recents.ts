import type { ReorderProduct, ReordersModule } from '@/types/content';
import { formateDateMMDD } from '@/utils/dates';
import { toCents, toDollars } from '@/utils/money';

/** A dish that was ordered before, with the day of its order: "1/6". */
export interface RecentDish extends ReorderProduct {
  day: string;
}

const MOST = 5;

/** What somebody had last, each dish once; the newest orders come first. */
export const recentDishes = (orders: ReordersModule['entity']): RecentDish[] => {
  const dishes = new Map<string, RecentDish>();
  for (const { orderDate, products } of orders)
    for (const product of products) {
      const { chainproductId: id } = product;
      if (id && !dishes.has(id)) dishes.set(id, { ...product, day: formateDateMMDD(orderDate) });
    }
  return [...dishes.values()].slice(0, MOST);
};

/** A press orders one, however many there were. */
export const priceOfOne = ({ totalCost, itemQuantity }: Pick<ReorderProduct, 'totalCost' | 'itemQuantity'>) =>
  toDollars(Math.round(toCents(totalCost) / (itemQuantity || 1)));
