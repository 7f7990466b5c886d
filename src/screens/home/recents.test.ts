/*
 * Checks with one order history how recentDishes filters, merges and cuts the list, and how
 * priceOfOne divides.
 */
import type { ReorderProduct } from '@/types/content';
import { priceOfOne, recentDishes } from './recents';

const dish = (chainproductId: string, itemQuantity = 1, totalCost = 2.5) =>
  ({ chainproductId, itemQuantity, totalCost }) as ReorderProduct;

test('lists each recent dish once, at most five, without utensils and with the price of one', () => {
  // The bag is a utensil and '' has no id, so both drop out; b keeps its newer day, and f would be
  // the sixth.
  const orders = [
    { orderDate: '20250106 12:30', products: [dish('bag'), dish('a'), dish(''), dish('b')] },
    { orderDate: '20250103 18:00', products: [dish('b'), dish('c'), dish('d')] },
    { orderDate: '20241224 11:00', products: [dish('e'), dish('f')] },
  ];
  const recents = recentDishes(orders, [{ isAvailable: true, products: [{ id: 'bag', isAvailable: true }] }]);
  expect(recents.map(({ chainproductId, day }) => `${chainproductId} ${day}`)).toEqual([
    'a 1/6',
    'b 1/6',
    'c 1/3',
    'd 1/3',
    'e 12/24',
  ]);
  // 750 cents for three make 250 each; a quantity of 0 counts as one.
  expect([priceOfOne(dish('a', 3, 7.5)), priceOfOne(dish('a', 0))]).toEqual([2.5, 2.5]);
});
