/*
 * Loads a restaurant's menu, single products and search results, each read with its own record.
 */
import { endpoints } from './endpoints';
import { get } from './ownServices';
import { menu, productDetail, searchResults } from './records/menu';
import { read } from './records/read';

/**
 * Argument order varies: the restaurant comes first for categories and products, but last for a
 * search.
 */
export const qelMenuAPI = {
  getMenuCategories: (locationId: string) => read(menu, get(endpoints.getMenuCategories(locationId))),
  /** Loads one product, despite the name. */
  getMenuCategoryProducts: (locationId: string, productId: string) =>
    read(productDetail, get(endpoints.getMenuCategoryProducts(locationId, productId))),
  getMenuSearchResults: (searchText: string, locationId: string) =>
    read(searchResults, get(endpoints.getMenuSearchUrl(searchText, locationId))),
};
