import { settings } from './settings';

/** The one brand of the running app: strings, styles, icons and services all ask here, at each use. */
let brand = settings.BRAND;

export const brandName = () => brand;

/** A build outside production can be switched to the other brand, from its next start on. */
export const setBrand = (key: string) => {
  brand = key;
};
