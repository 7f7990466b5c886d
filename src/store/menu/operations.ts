import { platformName } from '@/platform/device';
import { qelMenuAPI } from '@/services/menu';
import { userAPI } from '@/services/user';
import type { MenuSearchResult } from '@/types/menu';
import type { ProductDetail, SuggestedProduct } from '@/types/product';
import type { SuggestionsRequest } from '@/types/userEvents';
import { vxltId } from '@/utils/storeSelection';
import { dataOf, operation, request } from '../operation';
import type { AppDispatch, RootState } from '../state';
import type { LoadedMenu } from './slice';

/** After ten minutes a product may be sold out or available again, or have another price. */
export const isOutdated = (loadedAt: number) => Date.now() - loadedAt >= 10 * 60_000;

/**
 * Sees to it that the menu of the selected restaurant is there. It is loaded once and then kept as long as it is valid,
 * whoever asks.
 */
export const loadMenu = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer, menuReducer } = getState();
  const { categories, categoriesLoader } = menuReducer;
  const locationId = vxltId(cartReducer);
  const isValid = categories.locationId === locationId && !isOutdated(categories.loadedAt);
  if (!locationId || isValid || categoriesLoader === locationId) return;
  await dispatch(getMenuCategoriesByLocationIDThunk(locationId));
};

/** Gives nothing when the guest has gone on to another restaurant meanwhile. */
export const getMenuCategoriesByLocationIDThunk = operation<LoadedMenu | null, string>(
  'menu/getMenuCategoriesByLocationIDThunk',
  async (locationId, { getState, rejectWithValue }) => {
    const menu = dataOf(await qelMenuAPI.getMenuCategories(locationId));
    if (vxltId(getState().cartReducer) !== locationId) return null;
    return menu.ok ? { ...menu.value, locationId, loadedAt: Date.now() } : rejectWithValue(menu);
  },
);

/** A product with all that can be chosen for it, at the selected restaurant. */
export const getMenuCategoryProductsByProductIDThunk = request<ProductDetail, string>(
  'menu/getMenuCategoryProductsByProductIDThunk',
  (productId, getState) => qelMenuAPI.getMenuCategoryProducts(vxltId(getState().cartReducer), productId),
);

export const getMenuSearchResultsThunk = request<MenuSearchResult[], string>(
  'menu/getMenuSearchResults',
  (text, getState) => qelMenuAPI.getMenuSearchResults(text, vxltId(getState().cartReducer)),
);

/** What goes well with these products. */
export const getSuggestedCell = request<SuggestedProduct[], Pick<SuggestionsRequest, 'recommendationType' | 'cart'>>(
  'menu/getSuggestedCell',
  (question, getState) =>
    userAPI.getSuggestedCell({
      ...question,
      locationId: vxltId(getState().cartReducer),
      deviceType: platformName === 'ios' ? 'ios' : 'android',
    }),
);
