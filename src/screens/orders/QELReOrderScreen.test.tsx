/*
 * Runs the reorder from the selection to the cart, with the restaurant set beforehand and the cart
 * request held back. The pause lets the same steps cover a member who waits and one who opens
 * another screen meanwhile. Both must end with the same cart, but with a different message and
 * screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { QELToastMessage } from '@/components/QELToastMessage';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { moveCartToRestaurant } from '@/store/cart/setUpOrder';
import { startMemberApp } from '@/testing/startMember';
import { QELOrderHistory } from './QELOrderHistory';
import { QELReOrderScreen } from './QELReOrderScreen';

/**
 * A real navigator is used because the tested code asks whether its screen has focus and navigates
 * by route name.
 */
const Stack = createNativeStackNavigator();

test.each(['waits', 'goes on'])(
  'the selected dishes go to the restaurant that the question names; a member who %s stays there',
  async (member) => {
    const { dispatch, signIn, show, cart, control } = await startMemberApp();
    await signIn();
    // The second restaurant of the list is taken, and the cart is moved there before the screen
    // opens. The question and the final cart must both name it.
    const [, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    if (north) await dispatch(moveCartToRestaurant(north));
    const past = (await orderInfoAPI.getOrderHistory(10, 0))?.data ?? [];
    // If no delivered order were found, the ID would be empty and the test would fail at a later
    // step rather than here.
    const delivered = past.find(({ orderStatus }) => orderStatus === 'Delivered');
    const order = (await orderInfoAPI.getOrderHistoryById(delivered?.orderId ?? ''))?.data;
    await show(
      <NavigationContainer ref={rootNavigation}>
        <Stack.Navigator>
          <Stack.Screen name="QELReOrderScreen" component={QELReOrderScreen} initialParams={{ itemProduct: order }} />
          <Stack.Screen name="QELOrderHistory" component={QELOrderHistory} />
          <Stack.Screen name="QELHowItWorks">{() => <QELToastMessage ref={null} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    );
    // Available dishes start out selected, so this press takes Ember Taco out. Smoke Road Bowl
    // remains, which is why one item is announced and one product is expected in the cart.
    await fireEvent.press(screen.getByRole('checkbox', { name: 'Ember Taco' }));
    await fireEvent.press(screen.getByRole('button', { name: 'ADD TO CART' }));
    // The question names the restaurant, so waiting for the name makes sure that the sheet is open
    // before confirm is pressed.
    await screen.findAllByText('Larkfield North', { exact: false });
    // Holds the answer to the cart request until resolve is called. Without it the reorder could
    // finish before the member has left, and the second case would test nothing new.
    const held = Promise.withResolvers<void>();
    control.answer({ method: 'POST', path: '/cart', until: held.promise });
    await fireEvent.press(screen.getByRole('button', { name: /^confirm$/i }));
    // Has to happen between confirming and resolving, so that the reorder screen has lost focus
    // when the answer arrives.
    if (member === 'goes on') await act(() => navigate('QELHowItWorks'));
    held.resolve();
    await screen.findByText(member === 'goes on' ? 'Item added!' : '1 item added to your cart.');
    expect(rootNavigation.getCurrentRoute()?.name).toBe(member === 'goes on' ? 'QELHowItWorks' : 'QELOrderHistory');
    // Checked in both cases: leaving the screen changes the message, not what is added.
    expect([cart().Cart.locationId, cart().products.map(({ name }) => name)]).toEqual(['20002', ['Smoke Road Bowl']]);
  },
);
