import { platformName } from '@/platform/device';
import { qelMenuAPI } from '@/services/menu';
import { userAPI } from '@/services/user';
import type { MenuSearchResult } from '@/types/menu';
import type { ProductDetail, SuggestedProduct } from '@/types/product';
import type { SuggestionsRequest } from '@/types/userEvents';
import { vxltId } from '@/utils/storeSelection';
import { newUnlessSame } from '@/utils/unlessSame';
import { dataOf, operation, requestOperation, success } from '../operation';
import type { AppDispatch, RootState } from '../state';
import type { MenuState } from './slice';

/** Whether a menu is older than ten minutes: prices and availability may have changed. */
export const isMenuOutdated = (loadedAt: number) => Date.now() - loadedAt >= 10 * 60_000;

/** Loads the menu of the selected restaurant unless a current one is there. */
export const ensureMenu = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer, menuReducer } = getState();
  const { categories, categoriesLoadedAt, categoriesLoader } = menuReducer;
  const locationId = vxltId(cartReducer);
  const isValid = categories.locationId === locationId && !isMenuOutdated(categoriesLoadedAt);
  if (!locationId || isValid || categoriesLoader === locationId) return;
  await dispatch(getMenuCategoriesByLocationIDThunk(locationId));
};

/** Returns null if the guest has selected another restaurant meanwhile. */
export const getMenuCategoriesByLocationIDThunk = operation<
  Pick<MenuState, 'categories' | 'categoriesLoadedAt'> | null,
  string
>('menu/getMenuCategoriesByLocationIDThunk', (locationId) => async (_, getState) => {
  const menu = dataOf(await qelMenuAPI.getMenuCategories(locationId));
  if (vxltId(getState().cartReducer) !== locationId) return success(null);
  if (!menu.ok) return menu;
  const categories = newUnlessSame({ ...menu.value, locationId }, getState().menuReducer.categories);
  return success({ categories, categoriesLoadedAt: Date.now() });
});

/** Loads a product with all its choices at the selected restaurant. */
export const getMenuCategoryProductsByProductIDThunk = requestOperation<ProductDetail, string>(
  'menu/getMenuCategoryProductsByProductIDThunk',
  (productId, getState) => qelMenuAPI.getMenuCategoryProducts(vxltId(getState().cartReducer), productId),
);

export const getMenuSearchResultsThunk = requestOperation<MenuSearchResult[], string>(
  'menu/getMenuSearchResults',
  (text, getState) => qelMenuAPI.getMenuSearchResults(text, vxltId(getState().cartReducer)),
);

/** Loads suggestions that go with these products. */
export const getSuggestedCell = requestOperation<
  SuggestedProduct[],
  Pick<SuggestionsRequest, 'recommendationType' | 'cart'>
>('menu/getSuggestedCell', (request, getState) =>
  userAPI.getSuggestedCell({
    ...request,
    locationId: vxltId(getState().cartReducer),
    deviceType: platformName === 'ios' ? 'ios' : 'android',
  }),
);
