import { NavigationContainer, type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { locationAllAPI } from '@/services/location';
import { quickAdd } from '@/store/cart/operations';
import { confirmSelection } from '@/store/cart/selection';
import { updateGuestContact } from '@/store/cart/slice';
import { giftCardPayment } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setGiftCardsList } from '@/store/user/slice';
import { startTestApp } from '@/testing/testApp';
import type { RouteParams } from '@/types/routes';
import { QELCheckout } from './QELCheckout';

const Stack = createNativeStackNavigator<RouteParams>();
const Cart = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELCart'>>();
  return <Text>{`Cart: ${params?.validateCartFailedInCheckoutMessage}`}</Text>;
};

test('what is pressed is marked at once and taken back when refused; the keyboard hides the button; a cart that has expired is told of in the cart', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(confirmSelection({ store: central }));
  await store.dispatch(quickAdd({ productId: 'pro-221' }));
  const refusal = { code: '400', message: 'No tips today.' };
  control.answer({ method: 'PUT', path: '/tip', status: 400, body: refusal, times: 2 });
  await show(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELCheckout" component={QELCheckout} />
        <Stack.Screen name="QELCart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const tip = (name: string, checked = false) => screen.findByRole('radio', { name, checked });

  // nobody has chosen the first one, so nobody hears of it
  await tip('No Tip', true);
  expect(screen.queryByText(refusal.message)).toBeNull();
  await fireEvent.press(await tip('20%'));
  await screen.findByText(refusal.message);
  await tip('No Tip', true);
  await fireEvent.press(await tip('10%'));
  await screen.findByText('$0.25');
  await tip('10%', true);

  // the contact form needs the room
  const orderButton = () => screen.queryByRole('button', { name: /^place order/i });
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', {}));
  expect(orderButton()).toBeNull();
  await act(async () => DeviceEventEmitter.emit('keyboardWillHide', {}));
  expect(orderButton()).not.toBeNull();

  const way = (name: string, checked = false) => screen.findByRole('radio', { name, checked });
  control.answer({ method: 'PUT', path: '/handoffmode', delayMs: 200, body: { code: '400', message: 'Not today.' } });
  await fireEvent.press(await way('curbside'));
  await way('curbside', true);
  await screen.findByText('Not today.');
  await way('inside', true);

  control.cart({ cartId: store.getState().cartReducer.cartId, expire: true });
  await fireEvent.press(await tip('20%'));
  await screen.findByText(/^Cart: Your cart has expired/);
});

test('a gift card that is enough for the order as it is shown pays it, though the cart still has a larger tip', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(confirmSelection({ store: central }));
  await store.dispatch(quickAdd({ productId: 'pro-221' }));
  const card = { number: '6000100010001002', extra: { metadata: { lastfour: '1002', balance: 3 } } };
  store.dispatch(setGiftCardsList(card));
  store.dispatch(setSelectedPaymentMethod([giftCardPayment(card)]));
  store.dispatch(
    updateGuestContact({ firstName: 'Ada', lastName: 'Guest', email: 'ada@example.com', phone: '(555) 010-0009' }),
  );
  await show(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELCheckout" component={QELCheckout} />
        <Stack.Screen name="QELConfirmation">{() => <Text>Placed</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await waitFor(() => expect(store.getState().cartReducer.Cart.total).toBe(3.17));
  control.answer({ method: 'PUT', path: '/tip', delayMs: 300 });
  await fireEvent.press(screen.getByRole('radio', { name: 'No Tip' }));
  await fireEvent.press(screen.getByRole('button', { name: /^place order \$2.79/i }));
  await screen.findByText('Placed', {}, { timeout: 10_000 });
});
