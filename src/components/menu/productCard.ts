import { checkAppBrandName } from '@/config/brand';
import { t } from '@/i18n/translate';
import { fanFaveBadgesInProduct } from '@/store/menu/products';
import type { CartProduct } from '@/types/cart';
import type { Allergen } from '@/types/customer';
import type { MenuProduct } from '@/types/menu';
import type { ProductDetail } from '@/types/product';
import { allergenIntersect } from '@/utils/allergens';
import { formatCalories } from '@/utils/calories';
import { getBadge } from '@/utils/loyaltyBadges';
import { optionsOf } from '@/utils/modifierTree';
import { formatPrice, toCents } from '@/utils/money';
import type { WithTimeZone } from '@/utils/storeClock';

export interface ProductCardProps {
  product: MenuProduct;
  categoryTitle: string;
  avoidedAllergens: readonly Allergen[];
  /** The restaurant, for its time zone. */
  store?: WithTimeZone;
  onOpen: (product: MenuProduct) => void;
}

/** Categories with cards of their own. */
const CategoryName = {
  Drinks: 'drinks',
  Extras: 'extras',
  DipsAndSides: 'dips & sides',
  GreatestHits: 'zidozava rivo',
} as const;

const isCategory = (title: string, name: keyof typeof CategoryName) => title.toLowerCase() === CategoryName[name];

/** The grill brand lists drinks and most sides in small rows. Everything else has a card with a large picture. */
export const hasSmallProductCard = (product: Pick<MenuProduct, 'badges'>, categoryTitle: string) =>
  checkAppBrandName('doviks') &&
  (isCategory(categoryTitle, 'Drinks') ||
    (isCategory(categoryTitle, 'DipsAndSides') && !fanFaveBadgesInProduct(product)));

/** The grill brand's favourites have their own title drawing. */
export const isGreatestHitsCategory = (categoryTitle: string) =>
  checkAppBrandName('doviks') && isCategory(categoryTitle, 'GreatestHits');

type Priced = Pick<MenuProduct, 'cost' | 'defaultCost' | 'isCustomized'>;

/**
 * "$5.49", or "Starting at $5.49" if choices can cost extra; empty without a price. The smoothie brand adds that only
 * if the default choices already cost extra.
 */
export const dishCardPriceText = (
  { cost, defaultCost, isCustomized }: Priced,
  prefix = t('productDetail.startingAtShow'),
) => {
  if (!isCustomized) return cost && formatPrice(cost);
  const amount = toCents(cost) ? cost : defaultCost;
  const shown = toCents(defaultCost) > toCents(amount) ? t('productDetail.startingAt') : prefix;
  return amount && `${shown} ${formatPrice(amount)}`.trim();
};

export const priceWithDefaultChoices = ({ cost, defaultCost }: Partial<Pick<MenuProduct, 'cost' | 'defaultCost'>>) =>
  toCents(defaultCost) > 0 ? defaultCost : cost;

export const caloriesText = ({ baseCal, maxCal, isCustomized, nutrition }: MenuProduct) =>
  formatCalories(baseCal, isCustomized ? maxCal : '') || formatCalories(nutrition.calories);

/** Among the extras, favourites are marked. */
export const productBadgeText = (product: Pick<MenuProduct, 'badges'>, categoryTitle: string, store?: WithTimeZone) =>
  (isCategory(categoryTitle, 'Extras') && fanFaveBadgesInProduct(product)?.text) || getBadge(product.badges, store);

/** The badge of a card, if it has one. */
export const productBadgeProps = (product: MenuProduct, categoryTitle: string, store?: WithTimeZone) => {
  const { isAvailable, badges, createdDate } = product;
  if (isAvailable && badges.length === 0) return undefined;
  return { menuBadge: productBadgeText(product, categoryTitle, store), isUnavailable: !isAvailable, createdDate };
};

/** The allergens that the member avoids, and whether all of them can be replaced. */
export const findAvoidedAllergens = (
  { allergens, allAllergensAreSubstitutable, isAvailable }: MenuProduct,
  avoidedAllergens: readonly Allergen[],
) => {
  const avoided = allergenIntersect(avoidedAllergens, allergens);
  return { avoided, canBeReplaced: avoided.length > 0 && allAllergensAreSubstitutable && isAvailable };
};

/**
 * The route of a product's page. Both routes show the same screen, which looks at the product itself; session replay
 * reports the route's name.
 */
export const productRouteName = (
  { templateId }: Pick<MenuProduct, 'templateId'>,
  categoryTitle = '',
): 'QELMenuDetails' | 'QELProductDetails' =>
  templateId && !isCategory(categoryTitle, 'Drinks') ? 'QELMenuDetails' : 'QELProductDetails';

/** The page on which the choices of a cart line are changed. */
export const cartLineEditDestination = (line: CartProduct) => ({
  route: productRouteName(line),
  params: { productId: line.productId, editProduct: true as const, product: line },
});

/** Whether any choice costs extra. */
export const offersPaidOptions = (detail: ProductDetail) =>
  detail.product.itmModGrps.some(({ id }) => {
    const group = detail.itemModifierGroups[id];
    return group && optionsOf(detail, group).some(({ cost }) => toCents(cost) > 0);
  });

/** The route of a product's page with its parameters. */
export const productDestination = (product: MenuProduct, categoryTitle = '') => ({
  route: productRouteName(product, categoryTitle),
  params: { productId: product.id, product, categoryTitle },
});
