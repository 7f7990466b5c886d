import { settings } from './settings';

/** The brand of the running app. Nothing keeps a copy, so that tests can change it. */
let brand = settings.BRAND;

export const brandName = () => brand;

/** Test builds and tests can use the other brand. */
export const setBrand = (key: string) => {
  brand = key;
};
