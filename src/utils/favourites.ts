import type { CartProduct } from '@/types/cart';
import type { FavouriteProduct } from '@/types/customer';
import { checkAppBrandName } from './brand';
import { placeOf } from './modifierTree';

/** A dish as it was put together, in a cart, an order or a favourite. */
export type Dish = Pick<CartProduct, 'productId' | 'selections'>;

/** Whether two dishes are made alike: the same choices in the same places, each as often. */
export const isSameDish = (one: Dish, other: Dish) =>
  one.productId === other.productId &&
  one.selections.length === other.selections.length &&
  recipeOf(one) === recipeOf(other);

/** The favourite that a dish is. */
export const findFavourite = (dish: Dish, favourites: readonly FavouriteProduct[]) =>
  favourites.find((favourite) => isSameDish(dish, dishOf(favourite)));

export const dishOf = ({ product: { chainproductId, selections } }: Pick<FavouriteProduct, 'product'>): Dish => ({
  productId: chainproductId,
  selections,
});

/** A name as toasts and questions tell it. */
export const spokenName = (name: string) => (checkAppBrandName('pomelin') ? name.toLowerCase() : name);

/** The dish's own name, where the member's name for it does not tell: refusals know no other. */
export const plainName = (name: string, itemName: string) =>
  name.toLowerCase().includes(itemName.toLowerCase()) ? '' : itemName;

const recipeOf = ({ selections }: Dish) =>
  selections
    .map(placeOf)
    .map(({ above, id, quantity }) => `${[...above, id].join()} ${quantity}`)
    .sort()
    .join('; ');
