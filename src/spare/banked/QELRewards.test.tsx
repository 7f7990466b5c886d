/*
 * Walks a signed-in member through the rewards tab, once for each of two brands: spending saved
 * dollars at the till, using a deal, then applying dollars to an order. The steps build on each
 * other, since the cart must be empty for the first message and filled for the last part. The real
 * scan screen is mounted beside the rewards, because the buttons move between these tabs through
 * the shared navigation ref.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { QELScan } from '@/screens/scan/QELScan';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startMemberApp } from '@/testing/startMember';
import { QELRewards } from './QELRewards';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="rewards" component={QELRewards} />
    <Tab.Screen name="scan" component={QELScan} />
  </Tab.Navigator>
);
/**
 * Takes the place of the cart page, of which only the route name is checked.
 */
const NoScreen = () => null;

test.each(['pomelin', 'doviks'] as const)('%s: saved dollars pay in the restaurant and in the order', async (brand) => {
  const { dispatch, control, signIn, show, cart } = await startMemberApp({ brand });
  // Without a restaurant the test stops here with a clear message, not at some later step.
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  dispatch(setConfirmedSetup({ store }));
  await signIn();
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMenu" component={Tabs} />
        <Stack.Screen name="QELCart" component={NoScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Both helpers wait until their element appears, so each step also waits for the result of the
  // one before.
  const press = async (name: RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
  const enter = async (amount: string) => fireEvent.changeText(await screen.findByLabelText('Enter Amount'), amount);

  // Nothing is in the cart yet, so this press gives the message and stays on the tab.
  await press(/^apply rewards to mobile order$/i);
  await screen.findByText(/^your cart is empty/i);
  await press(/^ok, got it$/i);

  await press(/^pay with rewards in store$/i);
  // $6 is refused with a message, and the same field then accepts $5, which leads to a code.
  await enter('$6');
  await press(/^apply$/i);
  await screen.findByText(/^amount cannot exceed/i);
  await enter('$5');
  await press(/^apply$/i);
  await screen.findByText(/^BANK\d+$/);
  await screen.findByText(/^pay \$5 with banked rewards$/i);
  await press(/^close$/i);
  await press(/^cancel$/i);

  // a deal has its own code for the till
  await fireEvent.press(await screen.findByRole('tab', { name: /^(deals|offers)/i }));
  // The card opens the details, and each of their two buttons leads to another sheet. The details
  // are opened again in between because the first of these sheets only closes.
  await press(/^\$1 off/i);
  await press(/^use (deal|offer) in app$/i);
  await press(/^ok, got it$/i);
  await press(/^\$1 off/i);
  await press(/^use (deal|offer) in (restaurant|store)$/i);
  await screen.findByText(/^\d{10}$/);
  await press(/^view details$/i);
  await screen.findByRole('button', { name: /^use (deal|offer) in app$/i });
  await press(/^close$/i);
  // These are the buttons of the row itself, which skip the details. Their accessible names end
  // with the deal's title, hence the comma.
  await press(/^redeem in store, \$1 off/i);
  await screen.findByText(/^\d{10}$/);
  await press(/^close$/i);
  await press(/^redeem in app, \$1 off/i);
  await press(/^ok, got it$/i);
  await fireEvent.press(screen.getByRole('tab', { name: /^rewards/i }));

  // From here on the cart has a dish, so the button pressed earlier now leads to entering an
  // amount. Each brand has its own product ID.
  await act(
    async () => void (await dispatch(addDishToCart({ productId: brand === 'doviks' ? 'pro-221' : 'pro-121' }))),
  );
  await press(/^apply rewards to mobile order$/i);
  await enter('$2');
  await press(/^apply$/i);
  await waitFor(() => expect(rootNavigation.getCurrentRoute()).toMatchObject({ name: 'QELCart' }));
  expect(cart().Cart.discount).toBe('2.00');
  // Three amounts were entered, $6, $5 and $2, but two requests are expected: the refused one must
  // not add a third.
  expect(control.requests().filter(({ path }) => path.endsWith('apply/currency'))).toHaveLength(2);
});
