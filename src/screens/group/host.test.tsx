import { NavigationContainer, type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startMemberApp } from '@/testing/startMember';
import type { RouteParams } from '@/types/routes';
import { QELHost } from './QELHost';

const Stack = createNativeStackNavigator();
const Cart = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELCart'>>();
  return <Text>{params?.validateCartFailedInCheckoutMessage}</Text>;
};

test.each([
  ['/deliveryaddress', undefined, 'We couldn’t set the delivery address. Pickup at Larkfield Central · ASAP'],
  ['/timewanted', undefined, 'We couldn’t set the time. Deliver to 12 Alder Street, Larkfield, NE 68001 · ASAP'],
  [
    '/timewanted',
    { code: '400.27', message: 'This time is fully booked.' },
    'This time is fully booked. Deliver to 12 Alder Street, Larkfield, NE 68001 · ASAP',
  ],
])('a host whose group order starts without the wanted place or time reads so (%s, %j)', async (path, body, news) => {
  const { control, dispatch, signIn, show } = await startMemberApp();
  await signIn();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  dispatch(setConfirmedSetup({ handoff: 2, store, address, time: '2025-01-08T18:00' }));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELHost" component={QELHost} />
        <Stack.Screen name="QELCart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.changeText(await screen.findByLabelText('Group Name'), 'Lunch');
  for (const _ of [1, 2]) await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  control.answer({ method: 'PUT', path, times: 2, status: body ? 400 : 500, body });
  await fireEvent.press(screen.getByRole('button', { name: /^confirm/i }));
  expect(await screen.findByText(news)).toBeTruthy();
});
