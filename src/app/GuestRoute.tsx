import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import type { RouteParams } from '@/types/routes';
import { fetchScreensAhead } from './lazyScreen';
import { initialParams, pageIds, presentations, screens } from './routes';
import { screenLayout } from './screenLayout';
import { useArrivals } from './useArrivals';
import { useStatusGates } from './useStatusGates';

const Stack = createNativeStackNavigator<RouteParams>();
const names = Object.keys(screens) as (keyof typeof screens)[];

/** The live navigator: one stack of all screens, beginning with the splash. */
export const GuestRoute = () => {
  useStatusGates();
  useArrivals();
  useEffect(() => {
    const timer = setTimeout(fetchScreensAhead, 1500);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Stack.Navigator initialRouteName="QELSplash" screenOptions={{ headerShown: false }} screenLayout={screenLayout}>
      {names.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screens[name]}
          options={presentations[name]}
          getId={pageIds[name]}
          initialParams={initialParams[name]}
        />
      ))}
    </Stack.Navigator>
  );
};
