import type { Menu, MenuSearchResult } from '@/types/menu';
import type { ProductDetail } from '@/types/product';
import { endpoints } from './endpoints';
import { get } from './ownServices';

export const qelMenuAPI = {
  getMenuCategories: (locationId: string) => get<Menu>(endpoints.getMenuCategories(locationId)),
  /** One product, whatever the name says. */
  getMenuCategoryProducts: (locationId: string, productId: string) =>
    get<ProductDetail>(endpoints.getMenuCategoryProducts(locationId, productId)),
  getMenuSearchResults: (searchText: string, locationId: string) =>
    get<MenuSearchResult[]>(endpoints.getMenuSearchUrl(searchText, locationId)),
};
