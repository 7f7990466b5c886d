import { StackActions, useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { useIsMember } from '@/hooks/useIsMember';
import type { RouteName } from '@/types/routes';

/** Wraps a page for members. Guests sign in first and then return to it. */
export const MembersOnly = ({ route, children }: PropsWithChildren<{ route: RouteName }>) => {
  const navigation = useNavigation();
  // signing out leads away from this page by itself
  const [isMember] = useState(useIsMember());
  useEffect(() => {
    if (!isMember) navigation.dispatch(StackActions.replace('QELSignIn', { returnTo: { route } }));
  }, [isMember, navigation, route]);
  return isMember ? children : null;
};
