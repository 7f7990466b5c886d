import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type PropsWithChildren, useEffect } from 'react';
import { QELSignedInToast } from '@/components/account/QELSignedInToast';
import type { RouteParams } from '@/types/routes';
import { Arrivals } from './Arrivals';
import { fetchScreensAhead } from './lazyScreen';
import { OwnWindow } from './OwnWindow';
import { pageIds, presentations, screens } from './routes';
import { screenLayout } from './screenLayout';
import { useLostOrder } from './useLostOrder';
import { useStatusGates } from './useStatusGates';

const Stack = createNativeStackNavigator<RouteParams>();
const names = Object.keys(screens) as (keyof typeof screens)[];

const windowLayout = (props: PropsWithChildren) => <OwnWindow>{screenLayout(props)}</OwnWindow>;

/** The root navigator: one stack with all screens, starting with the splash screen. */
export const GuestRoute = () => {
  useStatusGates();
  useLostOrder();
  useEffect(() => {
    const timer = setTimeout(fetchScreensAhead, 1500);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Stack.Navigator initialRouteName="QELSplash" screenOptions={{ headerShown: false }}>
        {names.map((name) => (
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
      <Arrivals />
      <QELSignedInToast />
    </>
  );
};
