import type { brandNames } from '@/config/appConstants';
import { brandName } from '@/config/brand';

export type BrandKey = (typeof brandNames)[keyof typeof brandNames];

/** Whether this is the app's brand. The stored key may have capitals. */
export const checkAppBrandName = (key: BrandKey) => brandName().toLowerCase() === key;
