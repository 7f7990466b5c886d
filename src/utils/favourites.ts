import { checkAppBrandName } from '@/config/brand';
import type { CartProduct } from '@/types/cart';
import type { FavouriteProduct } from '@/types/customer';
import { choiceInTree } from './modifierTree';

/** A dish with its choices, in a cart, an order or the favourites. */
export type Dish = Pick<CartProduct, 'productId' | 'selections'>;

/** Whether two dishes have the same choices in the same places and quantities. */
export const isSameDish = (one: Dish, other: Dish) =>
  one.productId === other.productId &&
  one.selections.length === other.selections.length &&
  choicesKey(one) === choicesKey(other);

/** The same text for the same dish with the same choices. */
export const dishKey = (dish: Dish) => `${dish.productId} ${choicesKey(dish)}`;

/** The favourite that matches the dish. */
export const findFavourite = (dish: Dish, favourites: readonly FavouriteProduct[]) =>
  favourites.find((favourite) => isSameDish(dish, dishOf(favourite)));

export const dishOf = ({ product: { chainproductId, selections } }: Pick<FavouriteProduct, 'product'>): Dish => ({
  productId: chainproductId,
  selections,
});

/** A name as toasts and questions write it. */
export const nameInSentence = (name: string) => (checkAppBrandName('pomelin') ? name.toLowerCase() : name);

/**
 * The dish's own name, if `name` is the member's name for it. The service's refusals contain only the dish's own name.
 */
export const originalName = (name: string, itemName: string) =>
  name.toLowerCase().includes(itemName.toLowerCase()) ? '' : itemName;

const choicesKey = ({ selections }: Dish) =>
  selections
    .map(choiceInTree)
    .map(({ parentIds, id, quantity }) => `${[...parentIds, id].join()} ${quantity}`)
    .sort()
    .join('; ');
