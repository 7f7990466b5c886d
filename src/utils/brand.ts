import type { brandNames } from '@/config/appConstants';
import { brandName } from '@/config/brand';

export type BrandKey = (typeof brandNames)[keyof typeof brandNames];

/** Whether the app runs as this brand, whatever the case of the stored key. */
export const checkAppBrandName = (key: BrandKey) => brandName().toLowerCase() === key;
