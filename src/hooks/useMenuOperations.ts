import { getFavouriteDishes, getRecentDishes } from '@/store/cartFavourites/operations';
import { getMenuTemplateData } from '@/store/homepage/operations';
import { getProduct, getSuggestions, loadMenu, searchMenu } from '@/store/menu/operations';
import { useOperations } from './useOperations';

/** The menu's operations. `useMenu` and `useMenuProduct` also keep it up to date. */
export const useMenuOperations = () =>
  useOperations({
    loadMenu,
    getProduct,
    searchMenu,
    getSuggestions,
    getMenuTemplateData,
    getFavouriteDishes,
    getRecentDishes,
  });
