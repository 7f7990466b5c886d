/*
 * Builds the root stack from the tables in `routes`, which supply each screen's component, options
 * and page id. Beside the stack it mounts the link handler and the sign-in toast, so both outlast
 * a change of screen.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type PropsWithChildren, useEffect } from 'react';
import { QELSignedInToast } from '@/components/account/QELSignedInToast';
import type { RouteParams } from '@/types/routes';
import { IncomingLinks } from './IncomingLinks';
import { preloadScreens } from './lazyScreen';
import { OwnWindow } from './OwnWindow';
import { pageIds, presentations, screens } from './routes';
import { screenLayout } from './screenLayout';
import { useLostOrder } from './useLostOrder';
import { useStatusPages } from './useStatusPages';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Object.keys gives plain strings; the cast lets each name index the tables below.
 */
const routeNames = Object.keys(screens) as (keyof typeof screens)[];

/**
 * Only screens presented as a modal get this layout. OwnWindow goes outside, so that everything in
 * the usual layout already reads its insets.
 */
const windowLayout = (props: PropsWithChildren) => <OwnWindow>{screenLayout(props)}</OwnWindow>;

/** The root navigator: one stack with all screens, starting with the splash screen. */
export const GuestRoute = () => {
  useStatusPages();
  useLostOrder();
  // The other screens load 1.5 seconds after the first mount, so they do not compete with the
  // first one. Unmounting earlier cancels this.
  useEffect(() => {
    const timer = setTimeout(preloadScreens, 1500);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Stack.Navigator initialRouteName="QELSplash" screenOptions={{ headerShown: false }}>
        {routeNames.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screens[name]}
            options={presentations[name]}
            layout={presentations[name]?.presentation === 'modal' ? windowLayout : screenLayout}
            getId={pageIds[name]}
          />
        ))}
      </Stack.Navigator>
      <IncomingLinks />
      <QELSignedInToast />
    </>
  );
};
