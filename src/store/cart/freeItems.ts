import { includeCart } from '@/config/textConstants';
import { findUtensil, type Utensil } from '../menu/products';
import { outcomeOf } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { addDuplicateProductToCartThunk, deleteProductFromCartThunk } from './operations';
import type { CartState } from './state';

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
  for (const [name, isWanted, count] of wishes) {
    const productId = findUtensil(getState().menuReducer.categories, name)?.id;
    const lines = () => getState().cartReducer.products.filter((line) => line.productId === productId);
    const quantity = isWanted ? count : 0;
    if (!productId || lines().reduce((sum, line) => sum + line.quantity, 0) === quantity) continue;
    // a failure is no reason to keep somebody from their food
    for (const { id } of lines()) await outcomeOf(dispatch(deleteProductFromCartThunk(id)));
    if (quantity > 0 && lines().length === 0)
      await outcomeOf(dispatch(addDuplicateProductToCartThunk({ productId, quantity })));
  }
};
