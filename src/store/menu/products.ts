import { t } from '@/i18n/translate';
import type { MenuProduct, ProductImage, Reference } from '@/types/menu';
import type { LoadedMenu } from './slice';

/*
 * What lists and cards show of the menu. Each is worked out when it is drawn, from what stands in the menu under its id:
 * nothing here sorts or copies a product.
 */

/** The products of a category or of one of its tabs, in their order. One that the menu lacks is left out. */
export const getCategoryProducts = (
  { products }: Pick<LoadedMenu, 'products'>,
  category: { products: readonly Reference[] },
): MenuProduct[] => category.products.flatMap(({ id }) => products[id]?.product ?? []);

/** The tabs of a category; without any, the category itself lists its products. */
export const getSubCategories = (
  { subCategories }: Pick<LoadedMenu, 'subCategories'>,
  category: { subCategory: readonly Reference[] },
) => category.subCategory.flatMap(({ id }) => subCategories.find((tab) => tab.id === id) ?? []);

/** The small picture of a product; empty when it has none. */
export const thumbnailOf = (images: readonly ProductImage[]) =>
  images.findLast(({ type }) => type === 'Thumbnail')?.url ?? '';

const FAN_FAVE = 'FF';

export const fanFaveBadgesInProduct = ({ badges }: Pick<MenuProduct, 'badges'>) =>
  badges.find(({ code }) => code === FAN_FAVE);

/** "120 cal", or for a product that can be changed "120 - 560 cal"; empty when nothing is known. */
export const getBaseAndMaxCalories = (baseCal: string, maxCal: string, isRange: boolean) => {
  const calories = isRange && maxCal ? `${baseCal} - ${maxCal}` : baseCal;
  return calories && `${calories} ${t('product.cal')}`;
};

export type Utensil = 'Straw' | 'Spoon' | 'Bag';

/** A product that can be added to the order for free, with whether it is there; missing when the restaurant has none. */
export const findUtensil = ({ utensils, products }: Pick<LoadedMenu, 'utensils' | 'products'>, name: Utensil) => {
  const [group] = utensils;
  if (!group?.isAvailable) return undefined;
  return group.products.flatMap(({ id }) => products[id]?.product ?? []).findLast((product) => product.name === name);
};

/** How many suggested products are shown. */
const SUGGESTED = 3;

/** Those suggestions that can be added and are not in the cart yet. */
export const newSuggestions = <Suggested extends Pick<MenuProduct, 'id' | 'isAvailable'>>(
  suggested: readonly Suggested[],
  lines: readonly { productId: string }[],
) =>
  suggested
    .filter(({ id, isAvailable }) => isAvailable && lines.every(({ productId }) => productId !== id))
    .slice(0, SUGGESTED);
