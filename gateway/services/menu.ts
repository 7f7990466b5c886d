/*
 * Answers with a restaurant's menu, its search results and the details of one product. The data
 * comes from the menu of the whole brand, and `isSoldAt` decides per restaurant what remains of
 * it. A handler first turns the restaurant in the path into its ordering id, and an unknown
 * restaurant ends in a 404.
 */
import { Hono } from 'hono';
import type { Menu, MenuProduct, MenuSearchResult } from '../../src/types/menu.ts';
import { failure, success } from '../answers.ts';
import type { BrandContext, BrandEnv } from '../caller.ts';
import { isSoldAt } from '../menu/brandMenu.ts';
import { findStore } from '../stores/stores.ts';

/** The ordering id of the restaurant in the call's path, if it exists. */
const storeIdOf = (c: BrandContext) => findStore(c.var.brand.stores, c.req.param('store'))?.vxltId;

/** The brand's menu without the products that this restaurant does not sell. */
const menuAt = (storeId: string, menu: Menu): Menu => {
  // If nothing has to be left out, the brand's own menu object is returned, not a copy, so callers
  // must not change it.
  if (Object.keys(menu.products).every((id) => isSoldAt(storeId, id))) return menu;
  // Copies the entries instead of filtering them in place, since the menu is shared by the brand's
  // restaurants. An entry whose products are all filtered out stays, with an empty list.
  const withSoldProducts = <T extends { products: { id: string }[] }>(list: T[]) =>
    list.map((entry) => ({ ...entry, products: entry.products.filter(({ id }) => isSoldAt(storeId, id)) }));
  return {
    ...menu,
    categories: withSoldProducts(menu.categories),
    subCategories: withSoldProducts(menu.subCategories),
    products: Object.fromEntries(Object.entries(menu.products).filter(([id]) => isSoldAt(storeId, id))),
  };
};

const searchResultOf = ({
  id: productId,
  name,
  images,
  allergens,
  isAvailable: availability,
  allAllergensAreSubstitutable: isSubstitution,
}: MenuProduct): MenuSearchResult => ({ productId, name, images, allergens, availability, isSubstitution });

export const menuService = new Hono<BrandEnv>()
  .get('/:store/categories', (c) => {
    const storeId = storeIdOf(c);
    return storeId ? success(c, menuAt(storeId, c.var.brand.menu.menu)) : failure(c, '404', 'No locations found.');
  })
  .get('/:store/product/typeaheadsearch/:text', (c) => {
    const storeId = storeIdOf(c);
    if (!storeId) return failure(c, '404', 'No locations found.');
    const text = c.req.param('text').trim().toLowerCase();
    const { categories, products } = c.var.brand.menu.menu;
    // A product in two categories appears here twice, once with each category. Ids without a
    // product in the menu are skipped.
    const listed = categories.flatMap((category) =>
      category.products.flatMap(({ id }) =>
        isSoldAt(storeId, id) && products[id] ? [{ category, ...products[id] }] : [],
      ),
    );
    // Every text includes the empty text, so a blank search has to be excluded explicitly.
    const matches = (value: string) => text !== '' && value.toLowerCase().includes(text);
    const byName = listed.filter(({ product }) => matches(product.name));
    const byDescription = listed.filter(({ product, category }) =>
      [product.ingredients, product.desc, category.name].some(matches),
    );
    // A Map keeps a key where it was first inserted. Matches by name thus come first, and a
    // product that matches by name and by ingredients appears once, among the former.
    const results = new Map([...byName, ...byDescription].map(({ product }) => [product.id, searchResultOf(product)]));
    return success(c, [...results.values()]);
  })
  .get('/:store/product/:id', (c) => {
    const storeId = storeIdOf(c);
    const detail = c.var.brand.menu.details[c.req.param('id')];
    // The check uses the id inside the detail, not the one from the path.
    return storeId && detail && isSoldAt(storeId, detail.product.id)
      ? success(c, detail)
      : failure(c, '404', 'This product is not on the menu.');
  });
