import { getMenuFavouriteByLocationIDThunk, getMenuRecentProductThunk } from '@/store/cartFavourites/operations';
import { getMenuTemplateData } from '@/store/homepage/operations';
import {
  ensureMenu,
  getMenuCategoryProductsByProductIDThunk,
  getMenuSearchResultsThunk,
  getSuggestedCell,
} from '@/store/menu/operations';
import { useOperations } from './useOperations';

/** The menu's operations. `useMenu` and `useMenuProduct` also keep it up to date. */
export const useMenuOperations = () =>
  useOperations({
    ensureMenu,
    getMenuCategoryProductsByProductIDThunk,
    getMenuSearchResultsThunk,
    getSuggestedCell,
    getMenuTemplateData,
    getMenuFavouriteByLocationIDThunk,
    getMenuRecentProductThunk,
  });
