import { brandNames } from '@/config/appConstants';
import { useAppSelector } from '@/hooks/store';
import { allergenIntersect } from '@/utils/allergens';
import { checkAppBrandName } from '@/utils/brand';

/** Those of the named allergens that the guest avoids. The grill brand shows none here. */
export const useAvoidedAllergens = (names: readonly string[]) => {
  const avoided = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  return checkAppBrandName(brandNames.pomelin) ? allergenIntersect(avoided, names) : [];
};
