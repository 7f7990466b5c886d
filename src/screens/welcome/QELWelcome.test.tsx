/*
 * Tests the welcome screen inside a real navigation container, with the app's store and a
 * controllable test server. The first test checks that a slow guest search does not pull the user
 * away from a page opened in the meantime. The second ends a member's session after an order and
 * checks which message the welcome screen shows. Both use `rootNavigation` as the container's ref,
 * because code outside the components navigates through it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { paymentForChoice } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setSubmissionProgress } from '@/store/order/slice';
import { placeOrder } from '@/store/placeOrder';
import { signOutThunk } from '@/store/user/account';
import { getCardsThunk } from '@/store/user/cards';
import { startMemberApp } from '@/testing/startMember';
import { startTestApp } from '@/testing/testApp';
import { QELWelcome } from './QELWelcome';

const Stack = createNativeStackNavigator();
const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '5550100009' };

test('a user can sign in while a restaurant is being searched, and stays there', async () => {
  const { control, show } = startTestApp();
  // The delay keeps the guest search running long enough to press another button during it.
  control.answer({ method: 'POST', path: 'cart/getorcreate', delayMs: 500 });
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELWelcome" component={QELWelcome} />
        <Stack.Screen name="QELSignIn">{() => <Text>The sign-in</Text>}</Stack.Screen>
        <Stack.Screen name="QELStoreSearch">{() => <Text>The restaurants</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByRole('button', { name: /continue as guest/i }));
  // Proves that the search is still running when the sign-in button is pressed.
  await screen.findByRole('button', { name: /continue as guest/i, busy: true });
  await fireEvent.press(screen.getByRole('button', { name: /^sign in$/i }));
  await screen.findByText('The sign-in');
  // The welcome screen now lies under the sign-in page, so its button is found only with hidden
  // elements included. Waiting for it to be idle makes sure that the search has ended before the
  // route is checked.
  await screen.findByRole('button', { name: /continue as guest/i, busy: false, includeHiddenElements: true });
  expect(rootNavigation.getCurrentRoute()?.name).toBe('QELSignIn');
});

const gold = 'gold@example.com';

// Each row has a title, whether the order was seen, the next member's address and the expected
// message. Only the first row expects the message about an order: in the second the order was
// shown, and in the third the session that ends belongs to another member.
test.each([
  ['without having seen their order', false, '', /^your session has expired. please log in to see your order/i],
  ['after having seen it', true, '', /^your session has expired. please log in and add items/i],
  ['after somebody else has not seen theirs', false, gold, /^your session has expired. please log in and add items/i],
])('a member whose session ends %s reads what to do, also if a press has failed', async (_, isShown, next, message) => {
  const { signIn, dispatch, getState, show, control } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await dispatch(getCardsThunk());
  // Read after the cards have loaded, since the payment is looked up in `cardsList`.
  const { cartReducer, userReducer } = getState();
  const visa = userReducer.cardsList[0]?.id ?? '';
  const payment = paymentForChoice(visa, cartReducer.billingschemes, userReducer.cardsList);
  dispatch(setSelectedPaymentMethod(payment ? [payment] : []));
  const placed = await dispatch(placeOrder(ada));
  if (isShown) dispatch(setSubmissionProgress({ orderId: placed.ok ? placed.value.orderId : '', isShown }));
  // The first member's unseen order must not affect what the next member reads.
  if (next) {
    await dispatch(signOutThunk());
    await signIn(next);
  }

  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELCheckout">{() => null}</Stack.Screen>
        <Stack.Screen name="QELWelcome" component={QELWelcome} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Ends the session of whoever is signed in now: the next member in the third row, otherwise the
  // first one.
  control.session({ email: next || 'member@example.com', revoke: true });
  // The server refuses this request, which is how the app notices the end of the session and opens
  // the welcome screen over the checkout.
  await act(() => dispatch(getCardsThunk()));
  await screen.findByText(message);
  // A later, ordinary error must not replace the explanation, which was shown with priority.
  await act(async () => showToastOnCurrentScreen({ type: 'error', message: 'Something went wrong' }));
  expect(screen.queryByText('Something went wrong')).toBeNull();
});
