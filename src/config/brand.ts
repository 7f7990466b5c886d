import type { brandNames } from './appConstants';
import { settings } from './settings';

export type BrandKey = (typeof brandNames)[keyof typeof brandNames];

/** The brand of the running app. Nothing keeps a copy, so that tests can change it. */
let brand = settings.BRAND;

export const brandName = () => brand;

/** Whether this is the app's brand. The stored key may have capitals. */
export const checkAppBrandName = (key: BrandKey) => brand.toLowerCase() === key;

/** Test builds and tests can use the other brand. */
export const setBrand = (key: string) => {
  brand = key;
};
