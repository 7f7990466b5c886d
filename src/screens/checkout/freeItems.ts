import { includeCart } from '@/config/textConstants';
import { addDuplicateProductToCartThunk, deleteProductFromCartThunk } from '@/store/cart/operations';
import type { CartState } from '@/store/cart/state';
import { findUtensil, type Utensil } from '@/store/menu/products';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';

type Wishes = Pick<CartState, 'isIncludeStraws' | 'strawsCount' | 'isIncludeBags' | 'isIncludeUtensils'>;

/** What comes with the order for nothing, in words: "3 straws", "bag". */
export const includedItems = ({ isIncludeStraws, strawsCount, isIncludeBags, isIncludeUtensils }: Wishes) =>
  [
    isIncludeStraws && (strawsCount > 1 ? `${strawsCount} ${includeCart.straws}` : includeCart.straw),
    isIncludeUtensils && includeCart.utensils,
    isIncludeBags && includeCart.bag,
  ].filter((text) => text !== false);

/** Puts into the cart what the guest wants with the order, and takes out what is not wanted any more. */
export const bringFreeItems = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { isIncludeStraws, strawsCount, isIncludeBags, isIncludeUtensils } = getState().cartReducer;
  const wishes: readonly [name: Utensil, isWanted: boolean, quantity: number][] = [
    ['Straw', isIncludeStraws, strawsCount],
    ['Bag', isIncludeBags, 1],
    ['Spoon', isIncludeUtensils, 1],
  ];
  for (const [name, isWanted, quantity] of wishes) {
    const { cartReducer, menuReducer } = getState();
    const productId = findUtensil(menuReducer.categories, name)?.id;
    const line = cartReducer.products.find((product) => product.productId === productId);
    // a failure is no reason to keep somebody from their food
    if (productId && isWanted && !line)
      await outcomeOf(dispatch(addDuplicateProductToCartThunk({ productId, quantity })));
    if (line && !isWanted) await outcomeOf(dispatch(deleteProductFromCartThunk(line.id)));
  }
};
