/*
 * Checks what happens when the cart opens, against a test app whose service can be told how to
 * answer. The tests prepare the store or the route parameters, mount a screen, and then look at
 * the store, the service, the messages or the screen. Four of them mount a bare component that
 * only runs useCartOpening, the last one the full QELCart. The hook acts on the state it finds at
 * opening, so the setup has to be finished before show is called.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen, waitFor } from '@testing-library/react-native';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { addDishToCart, refreshCartQuietly } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { settled, startTestApp } from '@/testing/testApp';
import { QELCart } from './QELCart';
import { useCartOpening } from './useCartOpening';

const Stack = createNativeStackNavigator();

const showSuccess = jest.fn();
const showRefusal = jest.fn();
const Cart = () => {
  useCartOpening({ messages: { showSuccess, showRefusal }, showResult: () => {} });
  return null;
};

test('a lock that took effect only after the host had left the checkout is removed', async () => {
  const { store, show } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(createGroupOrderCartThunk({ suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' }));
  // The hook reads its route parameters and asks the navigation whether it has the focus, so even
  // the bare component needs a real navigator.
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELCart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const { groupOrderId = '' } = getState().cartReducer.groupOrder;
  // this call bypasses the store
  await groupOrderAPI.updateGroupOrder(groupOrderId, { isLocked: true });
  // The refresh brings the lock into the store. The changed orderStatus then makes the hook
  // dispatch unlockGroup, because its screen has the focus.
  await act(() => dispatch(refreshCartQuietly()));
  const status = async () => (await groupOrderAPI.getGroupOrder(groupOrderId))?.data?.orderStatus;
  // Asks the service, not the store, because the lock has to be gone there. The hook does not wait
  // for the unlocking, so the test asks repeatedly.
  await waitFor(async () => expect(await status()).toBe('INPROGRESS'));
});

test('a group order that has just begun goes on, even if reads do not find it yet', async () => {
  const { store, control, show } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(createGroupOrderCartThunk({ suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' }));
  // Set only now, so that creating the group order still gets its normal answers. With
  // isFromGroupOrder the hook skips its read at opening and does not run into this 404.
  control.answer({ method: 'GET', path: 'cart', body: { code: '404', message: 'Not found' }, times: 9 });
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELCart" component={Cart} initialParams={{ isFromGroupOrder: true }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // That nothing has changed can only be checked once the work begun at opening is over.
  await act(settled);
  expect(getState().cartReducer.groupOrderStatus).toBe('');
});

test('a member who left with dishes that the host had just removed is not told that they were moved', async () => {
  // No dish is added here, so isMoved meets a cart without products and must not lead to a
  // message.
  const { show } = startTestApp();
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELCart" component={Cart} initialParams={{ isMoved: true }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(showSuccess).not.toHaveBeenCalled();
});

test('a guest who sees their dishes is not asked to try again if the cart could not be read', async () => {
  const { store, control, show } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // The read at opening gets no answer, and neither does a second request. A lost answer is not a
  // refusal, so the hook shows none.
  control.answer({ method: 'POST', path: '/getorcreate', drop: true, times: 2 });
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELCart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Proves that the read was tried and has ended. Without this wait the next check could pass
  // before the read had failed.
  await waitFor(() => expect(getState().cartReducer).toMatchObject({ unsettled: true, isLoading: false }));
  expect(showRefusal).not.toHaveBeenCalled();
});

test('a member reads that their cart was ordered, even if another phone has already filled a new one', async () => {
  const { store, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  // This dish plays the new cart from the other phone. At the end it must be on the screen as well
  // as the message about the old cart.
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  const message = 'This cart has already been ordered.';
  const params = { validateCartFailedInCheckout: '410', validateCartFailedInCheckoutMessage: message };
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELCart" component={QELCart} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText(message);
  await screen.findByText('Corn Chips');
});
