import type { CartProduct } from '@/types/cart';
import type { MenuProduct, ProductImage, Reference } from '@/types/menu';
import type { ChosenUtensils } from '../cart/state';
import type { LoadedMenu } from './slice';

/*
 * Reads the menu for lists and cards. Everything here is computed when drawn; nothing sorts or copies the menu.
 */

/** The products of a category, or of one of its tabs, in order. Ids that the menu does not have are left out. */
export const getCategoryProducts = (
  { products }: Pick<LoadedMenu, 'products'>,
  category: { products: readonly Reference[] },
): MenuProduct[] => category.products.flatMap(({ id }) => products[id]?.product ?? []);

/** The tabs of a category. Without tabs the category lists its products itself. */
export const subCategoriesOf = (
  { subCategories }: Pick<LoadedMenu, 'subCategories'>,
  category: { subCategory: readonly Reference[] },
) => category.subCategory.flatMap(({ id }) => subCategories.find((tab) => tab.id === id) ?? []);

/** The small picture of a product, or an empty text. */
export const thumbnailOf = (images: readonly ProductImage[]) =>
  images.findLast(({ type }) => type === 'Thumbnail')?.url ?? '';

const FAN_FAVE = 'FF';

export const fanFaveBadgesInProduct = ({ badges }: Pick<MenuProduct, 'badges'>) =>
  badges.find(({ code }) => code === FAN_FAVE);

export type Utensil = 'Straw' | 'Spoon' | 'Bag';

/** A utensil and whether it is available; undefined if the restaurant has none. */
export const findUtensil = ({ utensils, products }: Pick<LoadedMenu, 'utensils' | 'products'>, name: Utensil) => {
  const [group] = utensils;
  if (!group?.isAvailable) return undefined;
  return group.products.flatMap(({ id }) => products[id]?.product ?? []).findLast((product) => product.name === name);
};

/** The utensils among the lines of a cart or an order, as far as the restaurant has them. */
export const utensilsAmong = (
  lines: readonly Pick<CartProduct, 'productId' | 'quantity'>[],
  menu: Pick<LoadedMenu, 'utensils' | 'products'>,
): ChosenUtensils => {
  const countOf = (name: Utensil) => {
    const utensil = findUtensil(menu, name);
    const ofThisKind = lines.filter(({ productId }) => utensil?.isAvailable && productId === utensil.id);
    return ofThisKind.reduce((sum, { quantity }) => sum + quantity, 0);
  };
  const strawsCount = countOf('Straw');
  return {
    isIncludeStraws: strawsCount > 0,
    strawsCount: Math.max(strawsCount, 1),
    isIncludeBags: countOf('Bag') > 0,
    isIncludeUtensils: countOf('Spoon') > 0,
  };
};

/** The number of suggestions shown. */
const MAX_SUGGESTIONS = 3;

/** The suggestions that are available and not in the cart yet. */
export const suggestionsNotInCart = <Suggested extends Pick<MenuProduct, 'id' | 'isAvailable'>>(
  suggested: readonly Suggested[],
  lines: readonly { productId: string }[],
) =>
  suggested
    .filter(({ id, isAvailable }) => isAvailable && lines.every(({ productId }) => productId !== id))
    .slice(0, MAX_SUGGESTIONS);
