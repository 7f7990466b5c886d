import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { allergenIntersect } from '@/utils/allergens';

/** Those of the named allergens that the guest avoids. The grill brand shows none here. */
export const useAvoidedAllergens = (names: readonly string[]) => {
  const avoided = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  return checkAppBrandName('pomelin') ? allergenIntersect(avoided, names) : [];
};
