import { type RouteProp, useRoute } from '@react-navigation/native';
import { MembersOnly } from '@/components/account/MembersOnly';
import type { RouteParams } from '@/types/routes';
import { AllergenForm } from './AllergenForm';

/** The allergens to avoid: as a filter for the menu, or saved in the account. */
export const QELAllergens = () => {
  const { isFromMenu = false } = useRoute<RouteProp<RouteParams, 'QELAllergens'>>().params ?? {};
  return isFromMenu ? (
    <AllergenForm isFromMenu />
  ) : (
    <MembersOnly route="QELAllergens">
      <AllergenForm isFromMenu={false} />
    </MembersOnly>
  );
};
