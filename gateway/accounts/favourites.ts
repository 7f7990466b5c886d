import type { CartProduct } from '../../src/types/cart.ts';
import type { FavouriteProduct } from '../../src/types/customer.ts';
import type { BrandMenu } from '../menu/brandMenu.ts';
import type { SavedFavourite } from './accounts.ts';
import { newId } from './savedLists.ts';

/** Creates a favourite from a cart line, with its choices. */
export const favouriteOf = (line: CartProduct, name: string, storeId: string): SavedFavourite => ({
  id: newId(),
  storeId,
  name: name || line.name,
  productId: line.productId,
  selections: line.selections,
});

/** The favourite as the user service sends it, in a list. The list is empty if the menu no longer has the product. */
export const favouriteRecord = (
  menu: BrandMenu,
  { id, name, productId, selections }: SavedFavourite,
): FavouriteProduct[] => {
  const product = menu.details[productId]?.product;
  if (!product) return [];
  const { name: itemName, isAvailable, baseCal: calories, images } = product;
  return [
    {
      id,
      name,
      productId,
      product: { id: productId, chainproductId: productId, itemName, isAvailable, calories, images, selections },
    },
  ];
};
