import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startMemberApp } from '@/testing/startMember';
import { QELHost } from './QELHost';

const Stack = createNativeStackNavigator();
const GENERAL = /^Something went wrong/;

test.each([
  ['/deliveryaddress', undefined, GENERAL],
  ['/timewanted', undefined, GENERAL],
  ['/timewanted', { code: '400.27', message: 'This time is fully booked.' }, 'This time is fully booked.'],
])('if %s is not accepted (%j), no group order is left, and the host can try again', async (path, body, reason) => {
  const { control, dispatch, getState, signIn, show } = await startMemberApp();
  await signIn();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  dispatch(setConfirmedSetup({ handoff: 2, store, address, time: '2025-01-08T18:00' }));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELHost" component={QELHost} />
        <Stack.Screen name="QELCart">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.changeText(await screen.findByLabelText('Group Name'), 'Lunch');
  for (const _ of [1, 2]) await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  control.answer({ method: 'PUT', path, ...(body ? { status: 400, body } : { status: 500, times: 2 }) });
  const confirm = () => fireEvent.press(screen.getByRole('button', { name: /^confirm/i }));
  await confirm();
  await screen.findByText(reason);
  expect((await cartAPI.getOrCreateCart({}))?.data ?? {}).not.toHaveProperty('groupOrderId');

  await confirm();
  await waitFor(() => expect(rootNavigation.getCurrentRoute()?.name).toBe('QELCart'));
  const { groupOrder, Cart } = getState().cartReducer;
  expect([groupOrder.groupName, Cart]).toMatchObject([
    'Lunch',
    { deliverymode: 'dispatch', desiredTime: '20250108 18:00' },
  ]);
});
