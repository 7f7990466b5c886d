/*
 * Chooses the form by isPatchRequired: MissingDetails stands outside MembersOnly, because its user
 * has no session yet, while OwnDetails is wrapped in it and is also what opens without params.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { MembersOnly } from '@/components/account/MembersOnly';
import type { RouteParams } from '@/types/routes';
import { MissingDetails } from './MissingDetails';
import { OwnDetails } from './OwnDetails';

/** The member's details, or the form for those that the account lacks. */
export const QELPersonalInfo = () => {
  const { isPatchRequired, returnTo } = useRoute<RouteProp<RouteParams, 'QELPersonalInfo'>>().params ?? {};
  return isPatchRequired ? (
    <MissingDetails returnTo={returnTo} />
  ) : (
    <MembersOnly route="QELPersonalInfo">
      <OwnDetails />
    </MembersOnly>
  );
};
