import type { ReorderProduct, ReordersModule } from '@/types/content';
import type { Utensils } from '@/types/menu';
import { dishesOf } from '@/utils/cartContents';
import { formateDateMMDD } from '@/utils/dates';
import { toCents, toDollars } from '@/utils/money';

/** A dish of an earlier order, with its day: "1/6". */
export interface RecentDish extends ReorderProduct {
  day: string;
}

const MAX_DISHES = 5;

/** The last dishes, each once, the newest orders first. */
export const recentDishes = (orders: ReordersModule['entity'], utensils: readonly Utensils[]): RecentDish[] => {
  const dishes = new Map<string, RecentDish>();
  for (const { orderDate, products } of orders)
    for (const product of dishesOf(products, utensils)) {
      const { chainproductId: id } = product;
      if (id && !dishes.has(id)) dishes.set(id, { ...product, day: formateDateMMDD(orderDate) });
    }
  return [...dishes.values()].slice(0, MAX_DISHES);
};

/** The price of one, because a press adds one. */
export const priceOfOne = ({ totalCost, itemQuantity }: Pick<ReorderProduct, 'totalCost' | 'itemQuantity'>) =>
  toDollars(Math.round(toCents(totalCost) / (itemQuantity || 1)));
