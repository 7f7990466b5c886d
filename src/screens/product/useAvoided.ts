import { brandNames } from '@/config/appConstants';
import { useAppSelector } from '@/hooks/store';
import { allergenIntersect } from '@/utils/allergens';
import { checkAppBrandName } from '@/utils/brand';

/** What the guest avoids of the allergens that a product or a choice names. The grill brand marks none. */
export const useAvoided = (named: readonly string[]) => {
  const avoided = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  return checkAppBrandName(brandNames.pomelin) ? allergenIntersect(avoided, named) : [];
};
