import { checkAppBrandName } from '@/config/brand';
import type { CartProduct } from '@/types/cart';
import { getMenuCategoryProductsByProductIDThunk } from '../menu/operations';
import type { AppDispatch, RootState } from '../state';
import { setIsSmoothie } from './slice';

/**
 * Remembers whether a product is a smoothie, because the cart offers a straw with one. Only the product's own record
 * says so. It is loaded in the background.
 */
export const markIfSmoothie = (productId: string) => async (dispatch: AppDispatch) => {
  if (!checkAppBrandName('pomelin')) return;
  const product = await dispatch(getMenuCategoryProductsByProductIDThunk(productId));
  if (product.ok && product.value.straws.length > 0) dispatch(setIsSmoothie({ productId, smoothieStatus: true }));
};

/** `markIfSmoothie` for lines that are not in `knownLines`, for example after a sign-in. */
export const markSmoothiesInCart =
  (knownLines: readonly CartProduct[]) => (dispatch: AppDispatch, getState: () => RootState) => {
    const newProductIds = new Set(getState().cartReducer.products.map(({ productId }) => productId));
    for (const { productId } of knownLines) newProductIds.delete(productId);
    for (const productId of newProductIds) void dispatch(markIfSmoothie(productId));
  };
