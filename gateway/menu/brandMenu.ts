import type { Menu } from '../../src/types/menu.ts';
import type { ProductDetail, SuggestedProduct } from '../../src/types/product.ts';
import type { Clock } from '../clock.ts';
import type { BrandName } from '../state.ts';
import { type BuiltMenu, buildMenu, type MenuOptions } from './buildMenu.ts';

/** Its objects are frozen, because all gateways of a process share them. */
export interface BrandMenu {
  menu: Menu;
  /** Every product with its choices, by id. */
  details: Record<string, ProductDetail>;
  /** Ids of the suggested products. */
  suggested: string[];
}

const cache = new Map<string, BuiltMenu>();

const cachedMenu = (brand: BrandName, options: MenuOptions) => {
  const key = `${brand} ${JSON.stringify(options)}`;
  const menu = cache.get(key) ?? freeze(buildMenu(brand, options));
  cache.set(key, menu);
  return menu;
};

const freeze = <T extends object>(record: T): T => {
  for (const value of Object.values(record)) {
    if (typeof value === 'object' && value !== null && !Object.isFrozen(value)) freeze(value);
  }
  return Object.freeze(record);
};

const DAY = 86_400_000;

/** A brand's menu. Its new products were added three days ago on the gateway's clock. */
export const createMenu = (brand: BrandName, clock: Clock, options: MenuOptions = {}): BrandMenu => {
  const { menu, details, recent, suggested } = cachedMenu(brand, options);
  const createdDate = new Date(clock.now() - 3 * DAY).toISOString();
  const dated = recent.flatMap((id) => {
    const detail = details[id];
    return detail ? [{ ...detail, product: { ...detail.product, createdDate, updatedDate: createdDate } }] : [];
  });
  return {
    menu: {
      ...menu,
      products: { ...menu.products, ...Object.fromEntries(dated.map(({ product }) => [product.id, { product }])) },
    },
    details: { ...details, ...Object.fromEntries(dated.map((detail) => [detail.product.id, detail])) },
    suggested,
  };
};

/** Larkfield Mill, by its ordering and location ids. */
const MILL = ['pomelin-lab-003', '10003', 'doviks-lab-003', '20003'];
const NOT_AT_MILL = ['pro-131', 'pro-222'];

/** Whether a restaurant has the product on its menu, available or not. */
export const isSoldAt = (storeId: string, productId: string) =>
  !(MILL.includes(storeId) && NOT_AT_MILL.includes(productId));

/** Whether a product can be ordered from a restaurant now. */
export const isOffered = ({ details }: BrandMenu, storeId: string, productId: string) => {
  const { isAvailable = false, isDisabled = true } = details[productId]?.product ?? {};
  return isAvailable && !isDisabled && isSoldAt(storeId, productId);
};

/** The suggested products, in the format of the services that send them. */
export const suggestedProducts = ({ details, suggested }: BrandMenu): SuggestedProduct[] =>
  suggested.flatMap((id) => {
    const detail = details[id];
    if (!detail) return [];
    const { images, ...product } = detail.product;
    const { itemModifierGroups, itemModifiers } = detail;
    return [{ ...product, image: images, imgUrl: images.at(-1)?.url ?? '', itemModifierGroups, itemModifiers }];
  });
