/*
 * Plays through what happens to a person's own order when the group order they host or joined ends
 * while they are still using it. `start` puts the app into the group order, with the own order
 * kept in `ownOrder`. An entry of `presses` then opens a page and hands back its last press, one
 * of the `endings` closes the group order from outside, and only then is the press made. Further
 * tests cover a lost answer, the payment chosen for each order, an own cart that expired and a
 * cart replaced from another phone.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { QELOrderDetails } from '@/screens/addressBook/QELOrderDetails';
import { QELCart } from '@/screens/cart/QELCart';
import { QELCheckout } from '@/screens/checkout/QELCheckout';
import { QELGOModal } from '@/screens/group/QELGOModal';
import { QELPaymentInfo } from '@/screens/payment/QELPaymentInfo';
import { QELProductDetails } from '@/screens/product/QELProductDetails';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import {
  beginGroupSetup,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
  joinGroupOrderThunk,
} from '@/store/cart/groupOperations';
import { addDishToCart, addTip, onHandoffUpdate } from '@/store/cart/operations';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { ontipAdd, updateGuestContact } from '@/store/cart/slice';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { recoverLostOrder } from '@/store/placeOrder';
import { getCardsThunk } from '@/store/user/cards';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import type { RouteParams } from '@/types/routes';
import { createTestClient } from '../../gateway/testClient';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * In these tests the chips belong to the own order, the dip and tea to the group's, so the dishes
 * show which cart is current.
 */
const CHIPS = 'pro-221';
const DIP = 'pro-222';
const TEA = 'pro-232';
/**
 * The tea starts with this choice, so that picking a sweet one later is a real change.
 */
const unsweetened = [{ id: 'itf-2321', quantity: 1 }];
const plan = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };

/** Opens the cart, with the pages that lead on from there. */
const showCart = async ({ show }: Pick<Awaited<ReturnType<typeof startMemberApp>>, 'show'>) => {
  // The menu is the first screen and therefore the root of the stack, where leaving a group order
  // ends. It and the confirmation show just a text, enough to tell that they were reached.
  // `QELGOModal` sits beside the navigator, so it can appear over whichever page is open.
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELMenu">{() => <Text>Home</Text>}</Stack.Screen>
        <Stack.Screen name="QELCart" component={QELCart} />
        <Stack.Screen name="QELCheckout" component={QELCheckout} />
        <Stack.Screen name="QELPaymentInfo" component={QELPaymentInfo} />
        <Stack.Screen name="QELConfirmation">{() => <Text>Placed</Text>}</Stack.Screen>
        <Stack.Screen name="QELOrderDetails" component={QELOrderDetails} />
        <Stack.Screen name="QELProductDetails" component={QELProductDetails} />
      </Stack.Navigator>
      <QELGOModal />
    </NavigationContainer>,
  );
  // Navigation goes through `rootNavigation`, which works only once the container is mounted.
  await act(async () => navigate('QELCart'));
};

/** A member whose own order waits, with chips, a tip and a time, while they host a group order or take part in one. */
const start = async (who: 'host' | 'member') => {
  const app = await startMemberApp();
  const { dispatch, cart, user, signIn, gateway, control } = app;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  // The time, the chips and the tip make the own order differ from the group's, so a value carried
  // over from one to the other shows up in the comparison.
  await dispatch(setUpOrder({ store: central, time: '2025-01-08T19:00' }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  dispatch(ontipAdd({ tip: '1', isOtherTipSelected: true }));
  await dispatch(addTip(1));

  const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
  // For a member who takes part, the other phone is the host and needs an account of its own. For
  // a host it is their second device.
  await otherPhone.signIn(who === 'host' ? 'member@example.com' : 'gold@example.com');
  if (who === 'host') {
    // Must come before the next `setUpOrder`: from here on, choices are for the group order.
    // Otherwise the empty time would replace the 7 pm of the own order.
    await dispatch(beginGroupSetup());
    await dispatch(setUpOrder({ time: '' }));
    await dispatch(createGroupOrderCartThunk(plan));
    // With curbside set, choosing 'inside' later is a real change.
    await dispatch(onHandoffUpdate('curbside'));
  } else {
    const { data } = await otherPhone.call('POST', 'cart/group', { ...plan, locationId: central?.vxltId });
    await dispatch(joinGroupOrderThunk({ groupOrderId: data.groupOrderId, name: 'Ben' }));
  }
  await dispatch(addDishToCart({ productId: TEA, itemModifiers: unsweetened }));
  await dispatch(addDishToCart({ productId: DIP, quantity: 8 }));
  await dispatch(getCardsThunk());
  const [visa] = user().cardsList;
  if (visa) dispatch(setSelectedPaymentMethod([{ paymentType: 'creditcardtoken', amount: 0, cardTokenDetail: visa }]));
  dispatch(updateGuestContact({ firstName: 'Ada', lastName: 'Guest', email: 'a@example.com', phone: '5550100009' }));

  await showCart(app);
  // Read while the group order is current, so that the endings act on the group's cart even after
  // the state has moved on to the own one.
  const { cartId, groupOrder } = cart();
  return {
    ...app,
    endings: {
      'has expired': async () => control.cart({ cartId, expire: true }),
      'was paid on another phone': () => otherPhone.pay(cartId),
      'was cancelled': () => otherPhone.call('DELETE', `cart/group/${groupOrder.groupOrderId}`),
    },
  };
};

/**
 * Waits for the element to appear, so a press can directly follow a navigation or another press.
 */
const press = async (role: 'button' | 'radio' | 'checkbox', name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role, { name }));
/**
 * Pages are opened on top of one another: with both names, the order details lie above the
 * checkout, as if reached from there.
 */
const open = (...pages: ('QELCheckout' | 'QELOrderDetails')[]) =>
  act(async () => {
    for (const page of pages) navigate(page);
  });

/** Each opens a page and returns the last press there. */
const presses = {
  'a tip': async () => {
    await open('QELCheckout');
    // Makes sure the page has its options while the group order is still open, so that the press
    // is what discovers the end.
    await screen.findByRole('radio', { name: '20%' });
    // Returned instead of pressed, because the caller ends the group order in between.
    return () => press('radio', '20%');
  },
  'a pickup method': async () => {
    await open('QELCheckout');
    await screen.findByRole('radio', { name: 'inside' });
    return () => press('radio', 'inside');
  },
  'a time': async () => {
    // The choices in the sheet are made while the group order is open; only the confirmation comes
    // after its end.
    await open('QELCheckout');
    await press('button', /Change$/);
    await press('radio', 'Later');
    await press('radio', '06:00 PM');
    return () => press('button', 'CONFIRM');
  },
  'a car': async () => {
    await open('QELCheckout', 'QELOrderDetails');
    await screen.findByText(/Hollis/);
    return () => press('button', /^submit/i);
  },
  '"place order"': async () => {
    await open('QELCheckout');
    return () => press('button', /^place order/i);
  },
  'another sweetness': async () => {
    await press('button', /^edit.*tea/i);
    // The pattern is anchored and case-sensitive, so it does not match a label like 'Unsweetened'.
    await press('radio', /^Sweet/);
    return () => press('button', /^update/i);
  },
  'a new dish': async () => {
    await act(async () => navigate('QELProductDetails', { productId: CHIPS }));
    await screen.findByRole('button', { name: /^add to/i });
    return () => press('button', /^add to/i);
  },
  'one more': async () => {
    // Needs no navigation: `start` already leaves the cart page open. 'red' stands for the Red Pot
    // Dip.
    await screen.findByRole('button', { name: /^plus red/i });
    return () => press('button', /^plus red/i);
  },
};

const CLOSED = 'The Group Order is Closed';
const GONE = 'This Group Order does not exist';

// The text depends on the role and the press as well as on the ending. After a payment on another
// phone, a host reads that the order is closed, while a member who adds one more reads that the
// host has placed it.
test.each([
  ['host', 'a tip', 'has expired', GONE],
  ['host', 'a pickup method', 'was paid on another phone', CLOSED],
  ['host', 'a time', 'has expired', GONE],
  ['host', 'a car', 'was paid on another phone', CLOSED],
  ['host', '"place order"', 'has expired', GONE],
  ['host', 'another sweetness', 'has expired', GONE],
  ['host', 'a new dish', 'was paid on another phone', CLOSED],
  ['host', 'one more', 'was cancelled', 'Your group order has been cancelled.'],
  ['member', 'a new dish', 'has expired', GONE],
  ['member', 'another sweetness', 'was cancelled', 'Lunch’s Group Order has been cancelled by the host.'],
  ['member', 'one more', 'was paid on another phone', 'The host has placed the order, with your items.'],
] as const)(
  'a %s chooses %s after the group order %s: they read how it ended, and get their own order back',
  async (who, what, ending, text) => {
    const { cart, endings } = await start(who);
    // Taken before the ending, as the measure for what must come back.
    const { ownOrder } = cart();
    const choose = await presses[what]();
    // Lets the requests of the opened page finish. One still under way could notice the end before
    // the press does.
    await act(settled);
    await endings[ending]();
    await choose();
    const sheet = within(await screen.findByTestId(/qelcancelordermodal/i));
    sheet.getByText(text);
    await act(settled);
    // While the sheet is open, the group order stays in the state and the own one stays set aside.
    // The exchange happens only with the button below, after the person has read the text.
    expect(cart()).toMatchObject({ ownOrder, groupOrder: { groupName: 'Lunch' } });

    await fireEvent.press(sheet.getByRole('button', { name: /^(leave group order|return to home)$/i }));
    await screen.findByText('Home');
    await act(settled);
    // Only the menu is left, so going back cannot lead to a page of the group order.
    expect(rootNavigation.getRootState()?.routes).toHaveLength(1);
    // The fallback satisfies the types. If there were no own order, the values would be undefined
    // and the comparison below would fail.
    const { Cart: own, tipAmountReducer, store } = ownOrder ?? {};
    expect(cart()).toMatchObject({ Cart: own, tipAmountReducer, store, groupOrder: {} });
    // The service must agree with the state: asked without a cart id, it has to return the own
    // cart too.
    expect((await cartAPI.getOrCreateCart({}))?.data).toEqual(own);
  },
);

test('the checkout of a group order that was placed without an answer never becomes that of the host’s own order', async () => {
  const { dispatch, cart, control } = await start('host');
  const order = await presses['"place order"']();
  // The request reaches the service but its answer is lost, so the app cannot tell whether the
  // order was placed.
  control.answer({ method: 'POST', path: '/submit', drop: true });
  control.answer({ method: 'GET', path: '/paymentmethods', drop: true });
  await order();
  await screen.findByText(/^We do not know yet/);
  // as the app does every few seconds
  await act(async () => void (await dispatch(recoverLostOrder())));
  // The chips show that the recovery has found the placed order and brought the own one back, with
  // the checkout possibly still in front.
  await waitFor(() => expect(cart().products).toMatchObject([{ name: 'Corn Chips' }]));
  // With such a button, a person who tries again would pay for their own order instead.
  // `queryByRole` returns null for a missing element, where `getByRole` would throw.
  expect(screen.queryByRole('button', { name: /^place order/i })).toBeNull();
});

test.each(['placed', 'cancelled'])(
  'when a group order is %s, the host’s own order is paid with the card chosen for it, not with the group’s gift card',
  async (end) => {
    const app = await startMemberApp();
    const { dispatch, cart, signIn } = app;
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    // Chooses a payment for whichever cart is current. The role differs because cards are radio
    // buttons and the gift card is a checkbox.
    const pay = async (role: 'radio' | 'checkbox', name: RegExp) => {
      await open('QELCheckout');
      await press('button', /^select payment/i);
      await press(role, name);
      await press('button', /^use this payment/i);
    };
    await signIn();
    await dispatch(setUpOrder({ store: central }));
    await dispatch(addDishToCart({ productId: CHIPS }));
    await showCart(app);
    // Chosen before the group order exists, so the Visa belongs to the own order.
    await pay('radio', /^visa/i);
    await act(async () => {
      // Leaves the checkout first, so that it is opened anew for the group order.
      navigate('QELMenu');
      await dispatch(beginGroupSetup());
      await dispatch(createGroupOrderCartThunk(plan));
      await dispatch(addDishToCart({ productId: DIP, quantity: 4 }));
    });
    await pay('checkbox', /^gift card/i);
    // Both ways out bring the own order back, one through the checkout and the other through the
    // deletion.
    if (end === 'placed') await press('button', /^place order/i);
    else await act(async () => void (await dispatch(deleteGroupOrderById())));
    await waitFor(() => expect(cart().products).toMatchObject([{ name: 'Corn Chips' }]));

    // Goes back to the menu, so that the checkout opened next is built from the own order.
    await act(async () => navigate('QELMenu'));
    await open('QELCheckout');
    // The name holds both the card and the total of the chips. A gift card carried over from the
    // group order would change it.
    await screen.findByRole('button', { name: 'Visa, Ending in 1111, $3.17' });
  },
);

test('after placing the group order, a host reads that their own order has expired', async () => {
  const { cart, control } = await start('host');
  // Expires the own cart that is set aside, not the group's, so the group order can still be
  // placed.
  control.cart({ cartId: cart().ownOrder?.cartId ?? '', expire: true });
  const order = await presses['"place order"']();
  await order();
  await screen.findByText('Placed');
  await act(settled);
  // The confirmation does not mention the expired cart; the person reads about it on opening the
  // cart page.
  await act(async () => navigate('QELMenu'));
  await act(async () => navigate('QELCart'));
  await screen.findByText(/^your cart has expired/i);
});

test('a member who places their order reads that a group order from another phone has replaced it', async () => {
  const app = await startMemberApp();
  const { dispatch, cart, user, signIn, gateway, control } = app;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  await dispatch(setUpOrder({ store: central }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(getCardsThunk());
  const [visa] = user().cardsList;
  if (visa) dispatch(setSelectedPaymentMethod([{ paymentType: 'creditcardtoken', amount: 0, cardTokenDetail: visa }]));
  await showCart(app);
  const order = await presses['"place order"']();
  // The checkout must have finished loading the own order before the other phone acts, so that it
  // still shows the old cart when the button is pressed.
  await act(settled);

  const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
  await otherPhone.signIn();
  // Creating the group order on the other phone changes the member's current cart at the service,
  // while this app still holds the own order.
  await otherPhone.call('POST', 'cart/group', { ...plan, locationId: central?.vxltId });
  await order();
  await screen.findByText('Your cart has been updated.');
  // The press leads back to the cart, where the replaced contents can be seen, and not to a
  // confirmation.
  expect(rootNavigation.getCurrentRoute()?.name).toBe('QELCart');
  expect(cart().groupOrder.groupName).toBe('Lunch');
  // The screen alone would not prove that nothing was bought, so the requests are searched for a
  // submission as well.
  expect(control.requests().some(({ path }) => path.endsWith('/submit'))).toBe(false);
});
