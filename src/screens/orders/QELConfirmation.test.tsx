/*
 * Runs the confirmation screen inside a small navigator against a started app, with orders placed
 * through the store as the checkout does it. `startCheckout` builds the app and adds `order`,
 * whose result is passed to `open` as the route's parameters. Tests about time call `holdClock`
 * after placing the order and before opening the screen, then move on with `pass`. Two clocks are
 * involved: `control.clock` moves the platform's, which changes an order's status, and `pass`
 * moves the app's timers, which make it ask again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import { currentOrder } from '@/components/orderSetup/orderBarTexts';
import { navigate, replaceOpenScreens, rootNavigation } from '@/hooks/rootNavigation';
import { clearRecordedEntries, recordedEntries } from '@/platform/recorder';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { moveCartToRestaurant, setUpOrder } from '@/store/cart/setUpOrder';
import { paymentForChoice } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setGuestCardsList } from '@/store/guest/slice';
import { applyLoyaltyThunk } from '@/store/loyalty/offer';
import { placeOrder } from '@/store/placeOrder';
import { startMemberApp } from '@/testing/startMember';
import { QELConfirmation } from './QELConfirmation';

/**
 * The tests below know these products as "Corn Chips" and "Red Pot Dip".
 */
const CHIPS = 'pro-221';
const DIP = 'pro-222';
const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '(555) 010-0009' };
const card = { expiryDate: '12 / 30', cardName: 'Ada Guest', cvv: '123', zipCode: '68001', isDefault: false };

const Stack = createNativeStackNavigator();
/**
 * Plain texts stand for the other screens, so a test can tell by a text which route is open.
 */
const Tabs = () => <Text>The tabs</Text>;
const Checkout = () => <Text>The checkout</Text>;

/** From now on the test moves the clock for all new timers. */
const holdClock = () =>
  jest.useFakeTimers({
    now: Date.now(),
    doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate', 'clearImmediate', 'performance', 'requestAnimationFrame'],
  });
/**
 * Takes seconds: `pass(30)` moves the timers by 30,000 ms. The async variant lets promise
 * callbacks run between timers, so an answer can arrive and set the next timer within one call,
 * and `act` applies the React updates this causes.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** A guest who can place orders at the restaurant with this index. */
const startCheckout = async () => {
  const app = await startMemberApp();
  const { dispatch, getState, show } = app;
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // The shared ref lets `navigate` work from outside a component. The menu is the first route, so
  // it is what remains when the others are closed.
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELMenu" component={Tabs} />
        <Stack.Screen name="QELCheckout" component={Checkout} />
        <Stack.Screen name="QELConfirmation" component={QELConfirmation} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return {
    ...app,
    order: async (storeIndex: number, productId: string) => {
      const store = stores[storeIndex];
      if (!store) throw new Error('A restaurant is needed');
      // The steps build on each other: the cart moves to the restaurant before the dish goes in,
      // and the card is stored before a payment is made from it.
      await act(async () => {
        navigate('QELCheckout');
        await dispatch(moveCartToRestaurant(store));
        await dispatch(addDishToCart({ productId }));
        dispatch(setGuestCardsList({ ...card, cardNumber: '4111 1111 1111 1111' }));
        // Reads the state afresh, because the card list changed in the line before.
        const payment = paymentForChoice('1', [], getState().guestReducer.cardsList);
        if (payment) dispatch(setSelectedPaymentMethod([payment]));
      });
      // Placed in a separate `act`, after the cart and the payment have settled in the store.
      const placed = await act(() => dispatch(placeOrder(ada)));
      // Stops the test with the platform's message instead of letting it fail later on a missing
      // text.
      if (!placed.ok) throw new Error(placed.message);
      return placed.value;
    },
  };
};
/**
 * The parameter type is read from `navigate` itself, so it follows the route's definition.
 */
const open = (params: Parameters<typeof navigate<'QELConfirmation'>>[1]) =>
  act(async () => navigate('QELConfirmation', params));

test('updates an order until it is complete, and ignores failed requests', async () => {
  const { order, control } = await startCheckout();
  // Counts the requests for orders, which shows later whether the screen is still asking.
  const reads = () => control.requests().filter(({ method, path }) => method === 'GET' && path.includes('/order/'));
  const placed = await order(0, CHIPS);
  control.store({ locationId: '20001', set: { temporarilyClosed: true } });
  // Has to come before the screen opens, since timers that are already running on the real clock
  // would not react to `pass`.
  holdClock();
  await open(placed);
  await screen.findByRole('heading', { name: /your order$/ });
  await screen.findByText('TEMPORARILY CLOSED');
  for (const text of ['12:15 PM', 'Larkfield Central', 'Corn Chips', 'Ada Guest', '$2.79']) screen.getByText(text);
  screen.getByRole('progressbar');
  // they ordered for "as soon as possible"
  expect(screen.queryByText('Scheduled')).toBeNull();

  // Both clocks are needed: this changes the status on the platform, and the 30 seconds after it
  // let the app ask for it.
  control.clock({ advance: 1 });
  await pass(30);
  screen.getByText('In Progress');
  // A failed request must leave the last known status on the page and raise no alert.
  control.answer({ method: 'GET', path: '/order/', status: 500 });
  await pass(30);
  screen.getByText('In Progress');
  expect(screen.queryByRole('alert')).toBeNull();

  control.clock({ advance: 20 });
  await pass(30);
  screen.getByRole('heading', { name: 'order complete' });
  // The number of requests at completion. Five more minutes must not add to it, which shows that a
  // finished order is no longer polled.
  const { length } = reads();
  await pass(300);
  expect(reads()).toHaveLength(length);
});

test('shows the current status when the guest returns, even if an earlier request is unanswered', async () => {
  // Set before the app starts, so that the listeners it registers are caught and can be called by
  // hand.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { order, control } = await startCheckout();
  const placed = await order(0, CHIPS);
  holdClock();
  await open(placed);
  await screen.findByText('12:15 PM');
  // The request that goes out within the next 30 seconds stays open for 8 more, so it is still
  // waiting when the guest returns.
  control.answer({ method: 'GET', path: '/order/', delayMs: 8000 });
  await pass(30);
  control.clock({ advance: 1 });
  await act(async () => {
    // Plays leaving and returning to each caught listener. The new status has to come from a fresh
    // request, not from the delayed one.
    for (const state of ['background', 'active'] as const) for (const [, hear] of listen.mock.calls) hear(state);
  });
  await screen.findByText('In Progress');
});

test('closes after half an hour, unless the guest pulls the page down', async () => {
  const { order } = await startCheckout();
  const placed = await order(0, CHIPS);
  holdClock();
  await open(placed);
  // One minute short of the half hour, so the page is still open.
  await pass(29 * 60);
  // The title in the top bar and the scrolling list share this test id; the list is the one with a
  // refresh control.
  const list = screen.getAllByTestId('qelconfirmation/confirmation').find(({ props }) => props.refreshControl);
  await act(async () => list?.props.refreshControl.props.onRefresh());
  // Now 58 minutes after opening, but 29 after the pull. The page is still there because the pull
  // restarted the timer, and 60 more seconds complete the half hour.
  await pass(29 * 60);
  screen.getByRole('heading', { name: /your order$/ });
  await pass(60);
  screen.getByText('The tabs');
});

test('a second order replaces the first, and going back leads to the tabs', async () => {
  const { order, getState } = await startCheckout();
  await open(await order(0, CHIPS));
  await screen.findByText('Larkfield Central');
  await open(await order(1, DIP));
  await screen.findByText('Larkfield North');
  screen.getByText('Red Pot Dip');
  // Nothing of the first order may remain, although the second opens in the same kind of screen.
  for (const text of ['Corn Chips', 'Larkfield Central']) expect(screen.queryByText(text)).toBeNull();
  expect(getState().orderReducer.recentlyPlacedOrder).toMatchObject({ locationName: 'Larkfield North' });

  await fireEvent.press(screen.getByRole('button', { name: 'close' }));
  screen.getByText('The tabs');
  // A single route is left, so neither the checkout nor the first confirmation waits underneath.
  expect(rootNavigation.getRootState()?.routes).toHaveLength(1);
});

test('an order in another time zone stays the current one when the guest selects another restaurant', async () => {
  const { order, getState, dispatch } = await startCheckout();
  const placed = await order(7, CHIPS);
  await open(placed);
  await screen.findByText('Port Amsel');
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // Selecting another restaurant must not change which order counts as the current one.
  await act(async () => dispatch(setConfirmedSetup({ store: central })));
  expect(currentOrder(getState().orderReducer)).toMatchObject({ orderId: placed.orderId });
});

test('an order without details is shown as received, and completely once they load', async () => {
  const { order, control, getState } = await startCheckout();
  const placed = await order(0, CHIPS);
  holdClock();
  // The submission is kept until the order's details have loaded or the guest leaves.
  const isRemembered = () => getState().orderReducer.submission !== null;
  // Drops what was recorded while the order was placed, so the purchase counted below comes from
  // the confirmation.
  clearRecordedEntries();
  // The first request for details fails, so the screen can confirm just the receipt and its
  // number. The next one, within 30 seconds, succeeds and fills the page.
  control.answer({ method: 'GET', path: '/order/', status: 500 });
  await open(placed);
  await screen.findByText('Your order has been received.');
  screen.getByText(`ORDER #${placed.orderReceiptId}`);
  expect(isRemembered()).toBe(true);
  await pass(30);
  await screen.findByText('Corn Chips');
  expect(isRemembered()).toBe(false);
  // Exactly one purchase, despite the failed request and the repeated one.
  expect(recordedEntries('analytics').filter(({ name }) => name === 'purchase')).toHaveLength(1);

  // the answer was lost, so its number is unknown
  control.answer({ method: 'POST', path: '/submit', drop: true });
  // The order still counts as placed although the answer was lost, but the result has no number to
  // show.
  const found = await order(0, DIP);
  await act(async () => replaceOpenScreens({ route: 'QELConfirmation', params: found }));
  screen.getByText('Your order has been received.');
  expect(screen.queryByText(/^ORDER #/)).toBeNull();
  expect(isRemembered()).toBe(true);
  await fireEvent.press(screen.getByRole('button', { name: /return to home/i }));
  // Leaving also forgets the submission, even though no details were ever loaded.
  expect(isRemembered()).toBe(false);
  expect(rootNavigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['QELMenu']);
});

test('a member sees the earned points, how many are missing for the next reward, and the delivery fee', async () => {
  const { dispatch, signIn, order } = await startCheckout();
  // Signing in comes before ordering, because the points card treats guests and members
  // differently.
  await signIn();
  await open(await order(0, CHIPS));
  await screen.findByText('20 pts');
  await screen.findByText(/^You’re only 230 pts away from/);

  await act(() => dispatch(addDishToCart({ productId: CHIPS })));
  // The second order uses a reward and is set up with an address. The expected distance to the
  // next reward changes from 230 to 410 points, so the card has to use the balance of the new
  // order.
  await act(() => dispatch(applyLoyaltyThunk(7)));
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  await act(() => dispatch(setUpOrder({ handoff: 2, store, address })));
  await open(await order(0, CHIPS));
  await screen.findByText(/^You’re only 410 pts away from/);
  screen.getByText('Delivery Fee');
  screen.getByText('$3.99');
});
