import { type RouteProp, useRoute } from '@react-navigation/native';
import { MembersOnly } from '@/components/account/MembersOnly';
import type { RouteParams } from '@/types/routes';
import { AllergenForm } from './AllergenForm';

/** What a guest avoids: for the menu as long as it is open, or in the account for good. */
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
