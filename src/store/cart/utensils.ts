import { includeCart } from '@/config/appConstants';
import type { ServiceError } from '@/types/envelope';
import { dishesOf } from '@/utils/cartContents';
import { allLines } from '@/utils/cartLines';
import { findUtensil, type Utensil } from '../menu/products';
import type { AppDispatch, RootState } from '../state';
import { isCartGone } from './cartRefusals';
import { addDuplicateProductToCartThunk, deleteProductFromCartThunk } from './operations';
import { setIncludeBags, setIncludeStraws, setIncludeUtensils } from './slice';
import type { ChosenUtensils } from './state';

/** The utensils as text, as far as the restaurant has them: "3 straws", "bag". */
export const chosenUtensilTexts = (
  { isIncludeStraws, strawsCount, isIncludeBags, isIncludeUtensils }: ChosenUtensils,
  menu: Parameters<typeof findUtensil>[0],
) => {
  const has = (name: Utensil) => findUtensil(menu, name)?.isAvailable;
  return [
    isIncludeStraws && has('Straw') && (strawsCount > 1 ? `${strawsCount} ${includeCart.straws}` : includeCart.straw),
    isIncludeUtensils && has('Spoon') && includeCart.utensils,
    isIncludeBags && has('Bag') && includeCart.bag,
  ].filter((text) => typeof text === 'string');
};

/**
 * Adds the utensils that the guest wants to the cart, and removes the others. Returns a refusal only if the cart is
 * gone: after other failures the order goes on without them.
 */
export const sendChosenUtensils = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { isIncludeStraws, strawsCount, isIncludeBags, isIncludeUtensils } = getState().cartReducer;
  const wishes: readonly [name: Utensil, isWanted: boolean, quantity: number][] = [
    ['Straw', isIncludeStraws, strawsCount],
    ['Bag', isIncludeBags, 1],
    ['Spoon', isIncludeUtensils, 1],
  ];
  // the second time for changes that failed, because the network may have been gone for a moment
  for (const [name, isWanted, count] of [...wishes, ...wishes]) {
    const { id: productId, isAvailable } = findUtensil(getState().menuReducer.categories, name) ?? {};
    const lines = () => getState().cartReducer.products.filter((line) => line.productId === productId);
    const quantity = isWanted && isAvailable ? count : 0;
    if (!productId || lines().reduce((sum, line) => sum + line.quantity, 0) === quantity) continue;
    for (const { id } of lines()) {
      const removed = await dispatch(deleteProductFromCartThunk(id));
      if (!removed.ok && isCartGone(removed)) return removed;
    }
    if (quantity === 0 || lines().length > 0) continue;
    const added = await dispatch(addDuplicateProductToCartThunk({ productId, quantity }));
    if (!added.ok && isCartGone(added)) return added;
  }
  return undefined;
};

/**
 * Unticks the utensils that these errors of a check name, and removes them from the cart. Returns whether the cart has
 * changed: then check it again.
 */
export const removeRefusedUtensils =
  (errors: readonly ServiceError[]) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const { cartReducer, menuReducer } = getState();
    const menu = menuReducer.categories;
    const refused = allLines(cartReducer).filter((line) =>
      errors.some(({ productId }) => productId === line.productId),
    );
    const dishes = dishesOf(refused, menu.utensils);
    let isChanged = false;
    for (const line of refused.filter((one) => !dishes.includes(one))) {
      const isNamed = (name: Utensil) => findUtensil(menu, name)?.id === line.productId;
      if (isNamed('Straw')) dispatch(setIncludeStraws(false));
      if (isNamed('Bag')) dispatch(setIncludeBags(false));
      if (isNamed('Spoon')) dispatch(setIncludeUtensils(false));
      const removed = await dispatch(deleteProductFromCartThunk(line.id));
      isChanged ||= removed.ok;
    }
    return isChanged;
  };
