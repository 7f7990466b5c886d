/*
 * Runs the host's page in a real navigator against the test gateway. One test lets a request fail
 * during creation and checks that the server keeps no half-made group order and that a second
 * attempt succeeds. The other covers the page with another one, changes the cart meanwhile, and
 * checks what the host finds on return. Both look at the store or the routes as well as the
 * screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { joinGroupOrderThunk } from '@/store/cart/groupOperations';
import { getCartData } from '@/store/cart/operations';
import { setConfirmedSetup, shownSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { startMemberApp } from '@/testing/startMember';
import { createTestClient } from '../../../gateway/testClient';
import { QELHost } from './QELHost';

const Stack = createNativeStackNavigator();
const GENERAL = /^Something went wrong/;

// Server errors without a body must lead to the app's general message, whereas a refusal with its
// own message must reach the host word for word.
test.each([
  ['/deliveryaddress', undefined, GENERAL],
  ['/timewanted', undefined, GENERAL],
  ['/timewanted', { code: '400.27', message: 'This time is fully booked.' }, 'This time is fully booked.'],
])('if %s is not accepted (%j), no group order is left, and the host can try again', async (path, body, reason) => {
  const { control, dispatch, getState, signIn, show } = await startMemberApp();
  await signIn();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  // The plan has both an address and a time, so the requests that the table lets fail have
  // something to send.
  dispatch(setConfirmedSetup({ handoff: 2, store, address, time: '2025-01-08T18:00' }));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELCart">{() => null}</Stack.Screen>
        <Stack.Screen name="QELHost" component={QELHost} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigate('QELHost'));
  await fireEvent.changeText(await screen.findByLabelText('Group Name'), 'Lunch');
  // One press for each name. The second step needs no typing because the name of the signed-in
  // user is filled in.
  for (const _ of [1, 2]) await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  // Set up only on the last step, so that the requests made before it are not affected.
  control.answer({ method: 'PUT', path, ...(body ? { status: 400, body } : { status: 500, times: 2 }) });
  const confirm = () => fireEvent.press(screen.getByRole('button', { name: /^confirm/i }));
  await confirm();
  await screen.findByText(reason);
  // Asks the service instead of the store, because a group order left behind there would not have
  // to show in the app.
  expect((await cartAPI.getOrCreateCart({}))?.data ?? {}).not.toHaveProperty('groupOrderId');

  // The prepared failure is used up, so the same press now goes through, with the draft and the
  // plan still in place.
  await confirm();
  // with the invitation
  await waitFor(() =>
    expect(rootNavigation.getRootState()?.routes).toMatchObject([
      { name: 'QELCart', params: { isFromGroupOrder: true } },
    ]),
  );
  // The time of the plan, 2025-01-08T18:00, must have reached the cart as 20250108 18:00.
  const { groupOrder, Cart } = getState().cartReducer;
  expect([groupOrder.groupName, Cart]).toMatchObject([
    'Lunch',
    { deliverymode: 'dispatch', desiredTime: '20250108 18:00' },
  ]);
});

test('a host who comes back from elsewhere finds their plan, or the group order that they have opened meanwhile', async () => {
  const { dispatch, cart, signIn, show, gateway } = await startMemberApp();
  await signIn();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: north }));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELHost" component={QELHost} />
        <Stack.Screen name="QELCart">{() => null}</Stack.Screen>
        <Stack.Screen name="QELAllergens">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Gives null while there is no plan, because `ownOrder` is null then.
  const planned = () => cart().ownOrder && shownSetup(cart().store);
  await waitFor(() => expect(planned()).toMatchObject({ handoff: 1, store: north }));
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  // Differs from the first plan in restaurant, handoff and time, so a page that began afresh would
  // not match.
  const plan = { handoff: 2, store: central, address, time: '2025-01-08T17:00' } as const;
  await act(() => dispatch(setUpOrder(plan)));
  // the page above reads the cart, which ends the plan
  await act(async () => navigate('QELAllergens'));
  await act(() => dispatch(getCartData()));
  // With the plan gone, the cart is back at the restaurant the host had before.
  expect([planned(), cart().Cart.locationId]).toEqual([null, north?.vxltId]);
  await act(async () => rootNavigation.goBack());
  await waitFor(() => expect(planned()).toMatchObject(plan));

  const host = createTestClient(gateway, 'another-phone', 'doviks');
  const lunch = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ben' };
  const { groupOrderId } = (await host.call('POST', 'cart/group', lunch)).data;
  await act(async () => navigate('QELAllergens'));
  // The host joins someone else's group order while their own page is covered. It must not act
  // until it is in front, and then give way to the cart.
  await act(() => dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ada' })));
  await act(async () => rootNavigation.goBack());
  await waitFor(() => expect(rootNavigation.getCurrentRoute()?.name).toBe('QELCart'));
});
