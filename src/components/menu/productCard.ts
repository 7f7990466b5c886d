import { brandNames } from '@/config/appConstants';
import { t } from '@/i18n/translate';
import { fanFaveBadgesInProduct, getBaseAndMaxCalories } from '@/store/menu/products';
import type { CartProduct } from '@/types/cart';
import type { Allergen } from '@/types/customer';
import type { MenuProduct } from '@/types/menu';
import type { ProductDetail } from '@/types/product';
import { allergenIntersect } from '@/utils/allergens';
import { checkAppBrandName } from '@/utils/brand';
import { getBadge } from '@/utils/loyaltyBadges';
import { optionsOf } from '@/utils/modifierTree';
import { formatPrice, toCents } from '@/utils/money';
import type { Place } from '@/utils/storeClock';

export interface CardProps {
  product: MenuProduct;
  categoryTitle: string;
  /** The allergens that the guest has told of. */
  avoided: readonly Allergen[];
  /** Where the restaurant's clock hangs. */
  place?: Place;
  onOpen: (product: MenuProduct) => void;
}

/** Categories that the cards know by name. */
const CategoryName = {
  Drinks: 'drinks',
  Extras: 'extras',
  DipsAndSides: 'dips & sides',
  GreatestHits: 'zidozava rivo',
} as const;

const isCategory = (title: string, name: keyof typeof CategoryName) => title.toLowerCase() === CategoryName[name];

/** The grill brand lists drinks and most sides in small rows; everything else has a card with a large picture. */
export const hasSmallCard = (product: Pick<MenuProduct, 'badges'>, categoryTitle: string) =>
  checkAppBrandName(brandNames.doviks) &&
  (isCategory(categoryTitle, 'Drinks') ||
    (isCategory(categoryTitle, 'DipsAndSides') && !fanFaveBadgesInProduct(product)));

/** The grill brand's favourites have a lettering of their own. */
export const isGreatestHits = (categoryTitle: string) =>
  checkAppBrandName(brandNames.doviks) && isCategory(categoryTitle, 'GreatestHits');

type Priced = Pick<MenuProduct, 'cost' | 'defaultCost' | 'isCustomized'>;

/**
 * "$5.49", or "Starting at $5.49" where choices can add to it; empty while no price is known. The smoothie brand says so
 * only where the usual choices already cost more.
 */
export const priceOf = ({ cost, defaultCost, isCustomized }: Priced, prefix = t('productDetail.startingAtShow')) => {
  if (!isCustomized) return cost && formatPrice(cost);
  const amount = toCents(cost) ? cost : defaultCost;
  const shown = toCents(defaultCost) > toCents(amount) ? t('productDetail.startingAt') : prefix;
  return amount && `${shown} ${formatPrice(amount)}`.trim();
};

/** "240 cal", or "240 - 520 cal"; empty when nothing is known. */
export const caloriesOf = ({ baseCal, maxCal, isCustomized, nutrition }: MenuProduct) => {
  const isKnown = Number(baseCal) > 0 || (isCustomized && Number(maxCal) > 0);
  const calories = isKnown ? getBaseAndMaxCalories(baseCal, maxCal, isCustomized) : '';
  return calories || (Number(nutrition.calories) > 0 ? `${nutrition.calories} ${t('product.cal')}` : '');
};

/** The words in the corner of a card. Among the extras the favourites stand out. */
export const badgeOf = (product: Pick<MenuProduct, 'badges'>, categoryTitle: string, place?: Place) =>
  (isCategory(categoryTitle, 'Extras') && fanFaveBadgesInProduct(product)?.text) || getBadge(product.badges, place);

/** What the corner of a card shows, if it shows anything. */
export const cardBadge = (product: MenuProduct, categoryTitle: string, place?: Place) => {
  const { isAvailable, badges, createdDate } = product;
  if (isAvailable && badges.length === 0) return undefined;
  return { menuBadge: badgeOf(product, categoryTitle, place), isUnavailable: !isAvailable, createdDate };
};

/** What the member avoids and the product contains, and whether all of it can be replaced. */
export const allergensOf = (
  { allergens, allAllergensAreSubstitutable, isAvailable }: MenuProduct,
  avoided: readonly Allergen[],
) => {
  const found = allergenIntersect(avoided, allergens);
  return { found, canBeReplaced: found.length > 0 && allAllergensAreSubstitutable && isAvailable };
};

/** On which page a product is made: tacos are put together step by step. */
export const pageFor = (
  { templateId }: Pick<MenuProduct, 'templateId'>,
  categoryTitle = '',
): 'QELMenuDetails' | 'QELProductDetails' =>
  templateId && !isCategory(categoryTitle, 'Drinks') ? 'QELMenuDetails' : 'QELProductDetails';

/** Where the choices of a cart line are changed. */
export const editPageOf = (line: CartProduct) => ({
  route: pageFor(line),
  params: { productId: line.productId, editProduct: true as const, product: line },
});

/** Whether something can be chosen that costs more. */
export const hasPaidOptions = (detail: ProductDetail) =>
  detail.product.itmModGrps.some(({ id }) => {
    const group = detail.itemModifierGroups[id];
    return group && optionsOf(detail, group).some(({ cost }) => toCents(cost) > 0);
  });

/** How the product's page is reached, and what it is told. */
export const pageOf = (product: MenuProduct, categoryTitle = '') => ({
  route: pageFor(product, categoryTitle),
  params: { productId: product.id, product, categoryTitle },
});
