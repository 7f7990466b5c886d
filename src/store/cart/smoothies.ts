import type { CartProduct } from '@/types/cart';
import { checkAppBrandName } from '@/utils/brand';
import { getMenuCategoryProductsByProductIDThunk } from '../menu/operations';
import { outcomeOf } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { setIsSmoothie } from './slice';

/** The cart offers a straw with a smoothie. Which dish is one, only its own page knows; nobody has to wait for that. */
export const markSmoothie = (productId: string) => async (dispatch: AppDispatch) => {
  if (!checkAppBrandName('pomelin')) return;
  const found = await outcomeOf(dispatch(getMenuCategoryProductsByProductIDThunk(productId)));
  if (found.ok && found.value.straws.length > 0) dispatch(setIsSmoothie({ productId, smoothieStatus: true }));
};

/** The same for the dishes that a cart has beside those known: a member may have added them before they signed in here. */
export const markNewSmoothies =
  (known: readonly CartProduct[]) => (dispatch: AppDispatch, getState: () => RootState) => {
    const dishes = new Set(getState().cartReducer.products.map(({ productId }) => productId));
    for (const { productId } of known) dishes.delete(productId);
    for (const productId of dishes) void dispatch(markSmoothie(productId));
  };
