import { StackActions, useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { useIsMember } from '@/hooks/useIsMember';
import type { RouteName } from '@/types/routes';

/** A page about a member: whoever is none signs in first, and then comes back to it. */
export const MembersOnly = ({ route, children }: PropsWithChildren<{ route: RouteName }>) => {
  const navigation = useNavigation();
  // whoever signs out while it is open is led away by that
  const [isMember] = useState(useIsMember());
  useEffect(() => {
    if (!isMember) navigation.dispatch(StackActions.replace('QELSignIn', { returnTo: { route } }));
  }, [isMember, navigation, route]);
  return isMember ? children : null;
};
