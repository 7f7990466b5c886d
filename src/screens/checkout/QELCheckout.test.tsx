import { NavigationContainer, type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { OrderChangeNotice } from '@/components/order/OrderChangeNotice';
import { featuresConstants } from '@/config/featuresConstants';
import { guardAgainstSecondTap, isSecondTap } from '@/hooks/secondTap';
import { withBotProof } from '@/services/botCheck';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { walletAPI } from '@/services/payment';
import { addDishToCart, getCartData } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { ontipAdd, updateGuestContact } from '@/store/cart/slice';
import { giftCardPayment, paymentForChoice } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setGuestCardsList } from '@/store/guest/slice';
import { applyLoyaltyThunk, setPromoCodeThunk } from '@/store/loyalty/offer';
import { placeOrder, recoverLostOrder } from '@/store/placeOrder';
import { getCardsThunk } from '@/store/user/cards';
import { setGiftCardsList } from '@/store/user/slice';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import type { RouteParams } from '@/types/routes';
import { getPercentage } from '@/utils/money';
import { createTestClient } from '../../../gateway/testClient';
import { QELCheckout } from './QELCheckout';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Prints the route params, so that a test can read why the checkout closed. isCartChanged wins
 * over the message, and without either param the text ends in "undefined".
 */
const Cart = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELCart'>>();
  return <Text>{`Cart: ${params?.isCartChanged ? 'updated' : params?.validateCartFailedInCheckoutMessage}`}</Text>;
};
const Placed = () => <Text>Placed</Text>;

/** A guest at the checkout with chips in the cart. */
const start = async () => {
  // Nobody is signed in yet; tests about members call signIn themselves.
  const app = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // The store has to be set before the dish is added, as the cart belongs to a restaurant.
  app.store.dispatch(setConfirmedSetup({ store: central }));
  await app.store.dispatch(addDishToCart({ productId: 'pro-221' }));
  // Rendering is a step of its own, so that a test can set the tip, contact, payment or failing
  // answers before the checkout first looks at them.
  const open = () =>
    app.show(
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="QELCheckout" component={QELCheckout} />
          <Stack.Screen name="QELCart" component={Cart} />
          <Stack.Screen name="QELConfirmation" component={Placed} />
        </Stack.Navigator>
        <OrderChangeNotice />
      </NavigationContainer>,
    );
  /** Fills in contact and card. */
  const fillIn = () => {
    app.store.dispatch(updateGuestContact(ada));
    app.store.dispatch(setGuestCardsList({ ...card, cardNumber: '4111 1111 1111 1111' }));
    // Reads the cards back from the store, so the card has to be dispatched first. If the choice
    // gives no payment, the selection becomes an empty list.
    const payment = paymentForChoice('1', [], app.store.getState().guestReducer.cardsList);
    app.store.dispatch(setSelectedPaymentMethod(payment ? [payment] : []));
  };
  return { ...app, open, fillIn };
};
/**
 * The query form returns null instead of throwing, which lets a test check that the button is
 * gone. The pattern leaves out the total, which follows the title in the label.
 */
const orderButton = () => screen.queryByRole('button', { name: /^place order/i });

test('a press is marked at once and undone after a refusal; the keyboard hides the button; an expired cart is explained on the cart screen', async () => {
  const { store, control, open } = await start();
  const refusal = { code: '400', message: 'No tips today.' };
  // Two refusals: one for the tip that the checkout sends by itself on opening, one for the
  // pressed 20%. The later 10% gets through.
  control.answer({ method: 'PUT', path: '/tip', status: 400, body: refusal, times: 2 });
  await open();
  // Looks for the checked state together with the name, so awaiting radio('10%', true) waits until
  // that choice is marked.
  const radio = (name: string, checked = false) => screen.findByRole('radio', { name, checked });

  // the first tip was not chosen by the guest, so its refusal is not shown
  await radio('No Tip', true);
  expect(screen.queryByText(refusal.message)).toBeNull();
  await fireEvent.press(await radio('20%'));
  await screen.findByText(refusal.message);
  await radio('No Tip', true);
  await fireEvent.press(await radio('10%'));
  await screen.findByText('$0.25');
  await radio('10%', true);

  // the contact form needs the space
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', {}));
  expect(orderButton()).toBeNull();
  await act(async () => DeviceEventEmitter.emit('keyboardWillHide', {}));
  expect(orderButton()).not.toBeNull();

  // The delay leaves time to see curbside marked before the refusal arrives and the mark returns
  // to inside.
  control.answer({ method: 'PUT', path: '/handoffmode', delayMs: 200, body: { code: '400', message: 'Not today.' } });
  await fireEvent.press(await radio('curbside'));
  await radio('curbside', true);
  await screen.findByText('Not today.');
  await radio('inside', true);

  // The cart expires behind the app's back. The next change, here a tip, is what finds out and
  // leads to the cart screen.
  control.cart({ cartId: store.getState().cartReducer.cartId, expire: true });
  await fireEvent.press(await radio('20%'));
  await screen.findByText(/^Cart: Your cart has expired/);
});

// Three different tips tell the outcomes apart: this phone has set 10%, the other phone sets 20%,
// and the press on 15% fails. In both cases 20% must remain, on the screen as well as on the
// service.
test.each([false, true])(
  'a tip set on another phone stays if this phone fails to change it (cart unread: %s)',
  async (isUnread) => {
    const { store, control, open } = await start();
    const { cartId, locationId, subTotal } = store.getState().cartReducer.Cart;
    // Asks the service directly, so the result does not depend on what this app's store believes.
    const fetchTip = async () => (await cartAPI.getOrCreateCart({}))?.data?.tip;
    const radio = (name: string) => screen.findByRole('radio', { name, checked: true });
    store.dispatch(ontipAdd({ tipPercentage: 10 }));
    await open();
    // The 10% must have reached the service first. Otherwise it could arrive after the other
    // phone's 20% and overwrite it.
    await waitFor(async () => expect(await fetchTip()).toBe(getPercentage(subTotal, 10)));
    await orderInfoAPI.updateTipsAmount(cartId, { tipsAmount: getPercentage(subTotal, 20), locationId });

    control.answer({ method: 'PUT', path: '/tip', status: 500, times: 2 });
    // Now the cart cannot be read after the failed tip either, so the app does not learn of the
    // 20% at that moment.
    if (isUnread) control.answer({ method: 'POST', path: '/getorcreate', status: 500 });
    await fireEvent.press(screen.getByRole('radio', { name: '15%' }));
    await screen.findByText(/^something went wrong/i);
    // A later change of another kind brings the cart up to date, and with it the other phone's
    // tip.
    if (isUnread) await fireEvent.press(screen.getByRole('radio', { name: 'curbside' }));
    await radio('20%');
    await waitFor(() => expect(store.getState().cartReducer.isLoading).toBe(false));
    expect(await fetchTip()).toBe(getPercentage(subTotal, 20));
  },
);

test('a tip that fails to follow the subtotal is shown and paid as it is, and follows the next change', async () => {
  const { store, control, open, fillIn } = await start();
  // The braces and void make the callback resolve to nothing, so act does not receive the result
  // of the dispatch.
  const addChips = () => act(async () => void (await store.dispatch(addDishToCart({ productId: 'pro-221' }))));
  const waitForTip = (tip: number) => waitFor(() => expect(store.getState().cartReducer.Cart.tip).toBe(tip));
  store.dispatch(ontipAdd({ tipPercentage: 10 }));
  fillIn();
  await open();
  // One portion of chips gives a tip of 0.25 at 10%.
  await waitForTip(0.25);
  // Both failures have to be used up by the first addition, because the tip of the second one is
  // expected to get through.
  control.answer({ method: 'PUT', path: '/tip', status: 500, times: 2 });
  await addChips();
  // The subtotal has doubled but the tip is still 0.25, which is no longer 10%, so it is shown as
  // another amount.
  await screen.findByText(/^other amount: \$0.25/i);
  // the guest has not pressed anything that they could try again
  expect(screen.queryByText(/^something went wrong/i)).toBeNull();
  await addChips();
  await screen.findByRole('radio', { name: '10%', checked: true });
  // Three portions are in the cart now, so 10% is 0.75. The percentage was kept although one
  // update had failed.
  await waitForTip(0.75);

  control.answer({ method: 'PUT', path: '/tip', status: 500, times: 2 });
  await addChips();
  await screen.findByText(/^other amount: \$0.75/i);
  // With a fourth portion the tip stays at 0.75, and the order goes through with that amount
  // instead of waiting for 10%.
  await fireEvent.press(screen.getByRole('button', { name: /^place order/i }));
  await screen.findByText('Placed');
});

test('a gift card that covers the displayed total pays it, even if the cart still has a larger tip', async () => {
  const { store, control, open } = await start();
  // The balance of 3 lies between the two totals of this test: it covers 2.79 without a tip, but
  // not 3.17 with one.
  const gift = { number: '6000100010001002', extra: { metadata: { lastfour: '1002', balance: 3 } } };
  store.dispatch(setGiftCardsList(gift));
  store.dispatch(setSelectedPaymentMethod([giftCardPayment(gift)]));
  store.dispatch(updateGuestContact(ada));
  await open();
  await waitFor(() => expect(store.getState().cartReducer.Cart.total).toBe(3.17));
  // The removal of the tip is still on its way when the order button is pressed, so the cart holds
  // 3.17 while the button already shows 2.79.
  control.answer({ method: 'PUT', path: '/tip', delayMs: 300 });
  await fireEvent.press(screen.getByRole('radio', { name: 'No Tip' }));
  await fireEvent.press(screen.getByRole('button', { name: /^place order \$2.79/i }));
  await screen.findByText('Placed');
});

// While the offer is leaving, the button shows "…" and no amount, so a press then agrees to no
// price. The total rises from 0.62 to 2.79, and the guest has to press again after reading it.
test('nobody pays more than the button showed', async () => {
  const { store, control, open, fillIn } = await start();
  store.dispatch(ontipAdd({ tipPercentage: 0 }));
  await store.dispatch(setPromoCodeThunk('SAVE2'));
  fillIn();
  await open();
  // Keeps the removal open long enough for the press on "PLACE ORDER …" to fall into it.
  control.answer({ method: 'DELETE', path: '/redeemable', delayMs: 300 });
  await screen.findByRole('button', { name: 'PLACE ORDER $0.62' });
  await fireEvent.press(screen.getByRole('button', { name: /^remove/i }));
  await fireEvent.press(screen.getByRole('button', { name: 'PLACE ORDER …' }));
  await screen.findByText('Your cart has been updated. Total Due: $2.79');
  // The notice alone would not prove that nothing was ordered, so the requests are searched for a
  // submit.
  expect(control.requests().some(({ path }) => path.endsWith('/submit'))).toBe(false);
  await fireEvent.press(await screen.findByRole('button', { name: 'PLACE ORDER $2.79' }));
  await screen.findByText('Placed');
});

test.each(['place order', 'sign in'])(
  'who presses "%s" reads which dish got into the cart without an answer, and no general notice hides it',
  async (press) => {
    const { dispatch, signIn, open, fillIn } = await start();
    dispatch(ontipAdd({ tipPercentage: 0 }));
    fillIn();
    // Earlier requests must be finished, so that request 0 below belongs to the added dish.
    await settled();
    // The dish request gets no answer in time and is held back until deliverOverdue. The app
    // therefore opens the checkout without knowing whether the Lime Water is in the cart.
    await runWith({ request: 0, is: 'overdue', overdue: { isOffline: true } }, () =>
      dispatch(addDishToCart({ productId: 'pro-231' })),
    );
    await open();
    await deliverOverdue();
    // Two ways in which the app finds the late dish: reading the cart after a sign-in, or pressing
    // the order button.
    if (press === 'sign in') await act(() => signIn().then(() => dispatch(getCartData())));
    else await fireEvent.press(await screen.findByRole('button', { name: /^place order/i }));
    const message = /^Your cart has been updated. 1 Lime Water/;
    await screen.findByText(message);
    // Looks again once everything has come to rest, because a later general notice could have
    // replaced the message.
    await act(settled);
    screen.getByText(message);
  },
);

test('after signing in at the checkout the contact is filled in, and a reward goes at the press, unless the service refuses', async () => {
  const { dispatch, control, open, signIn } = await start();
  await open();
  // Typed before signing in. It must survive, while the empty email field is filled in from the
  // account.
  await fireEvent.changeText(screen.getByLabelText('First Name'), 'Ada');
  await act(signIn);
  await screen.findByDisplayValue('member@example.com');
  screen.getByDisplayValue('Ada');
  await act(() => dispatch(applyLoyaltyThunk(SIDE)));
  await screen.findByText(/200 p/i);
  const refusal = { code: '400', message: 'Not now.' };
  // The 300 ms delay separates the two states: right after the press the reward is already hidden,
  // and when the refusal arrives it comes back.
  control.answer({ method: 'DELETE', path: '/reward', status: 400, body: refusal, delayMs: 300 });
  await fireEvent.press(screen.getByRole('button', { name: /^remove/i }));
  expect(screen.queryByText(/200 p/i)).toBeNull();
  await screen.findByText(refusal.message);
  await screen.findByText(/200 p/i);
});

// The store still lists the card when the button is pressed. The order must stop before the submit
// and ask for a payment.
test('a chosen card that was removed on another phone does not pay', async () => {
  const { dispatch, getState, control, setClock, open, signIn } = await start();
  await signIn();
  await dispatch(getCardsThunk());
  // Taken from the store before the removal, so the selected payment carries the token of a card
  // that really existed.
  const [visa] = getState().userReducer.cardsList;
  if (!visa) throw new Error('The member has saved cards');
  dispatch(setSelectedPaymentMethod([{ paymentType: 'creditcardtoken', amount: 0, cardTokenDetail: visa }]));
  await open();
  await screen.findByRole('button', { name: /^visa/i });
  // this call bypasses the store
  await withBotProof('delete_gift_card', (proof) => walletAPI.removeCard(visa.tokenId, proof));
  setClock('2025-01-08T18:01:00.000Z');
  await fireEvent.press(screen.getByRole('button', { name: /^place order/i }));
  await screen.findByText(/^please select a payment/i);
  expect(control.requests().some(({ path }) => path.endsWith('/submit'))).toBe(false);
});

test('a guest who has long been at the checkout is asked whether they are there, but not while the order is sent', async () => {
  // Has to be replaced before the screen opens. The cast gets the shorter interval past the
  // property's type.
  jest.replaceProperty(featuresConstants, 'checkOutTimeInterval', 300 as never);
  const { control, open, fillIn } = await start();
  fillIn();
  await open();
  // Answering the question keeps the guest at the checkout, and the waiting time starts again.
  await fireEvent.press(await screen.findByRole('button', { name: /^yes, continue/i }));
  let answer = () => {};
  // The executor runs at once, so answer is the promise's resolve before it is used. The submit
  // stays unanswered until the test calls it.
  const until = new Promise<void>((resolve) => {
    answer = resolve;
  });
  control.answer({ method: 'POST', path: '/submit', until });
  await fireEvent.press(screen.getByRole('button', { name: /^place order/i }));
  // 400 is longer than the interval of 300 set above, so the question would have appeared by now
  // if it were not held back during the order.
  await act(() => new Promise((done) => setTimeout(done, 400)));
  expect(screen.queryByText(/are you still there/i)).toBeNull();
  answer();
  await screen.findByText('Placed');
});

// The address used here has no saved note (saved is null), so the text about the key can only come
// from the account's addresses, whose answer is delayed until after the press.
test('a member who orders before their addresses have loaded keeps the saved note for the driver', async () => {
  const { dispatch, control, signIn, open, fillIn } = await start();
  await signIn('regular@example.com');
  await dispatch(addDishToCart({ productId: 'pro-221', quantity: 4 }));
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: 'Flat 1', saved: null };
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await dispatch(setUpOrder({ handoff: 2, store, address }));
  fillIn();
  control.answer({ method: 'GET', path: '/address', delayMs: 300 });
  await open();
  await fireEvent.press(screen.getByRole('radio', { name: /^hand it to me/i }));
  await fireEvent.press(screen.getByRole('button', { name: /^place order/i }));
  await screen.findByText('Placed');
  // Setting up the order may already have sent an address, so the last such request counts. Its
  // instructions join the pressed choice and the saved note.
  const sent = control.requests().findLast(({ path }) => path.includes('deliveryaddress'));
  expect(sent?.body).toMatchObject({ specialInstructions: 'Hand It to me. The key is under the mat' });
});

// The screen still shows the dish when the button is pressed. With nothing left to order, the
// guest lands on the cart screen with isCartChanged set.
test('if another phone has removed the only dish, the cart screen says that the cart was updated', async () => {
  const { store, open, fillIn } = await start();
  const { cartId, locationId, products } = store.getState().cartReducer.Cart;
  fillIn();
  await open();
  // this call bypasses the store
  await cartAPI.removeProduct(cartId, products[0]?.id ?? 0, locationId);
  await fireEvent.press(await screen.findByRole('button', { name: /^place order/i }));
  await screen.findByText('Cart: updated');
});

test.each([
  ['was paid on another phone', /^Cart: This cart has already been ordered/],
  ['has expired', /^Cart: Your cart has expired/],
])('a member who waits at the checkout reads that the cart %s', async (end, message) => {
  const { dispatch, getState, control, gateway, signIn, open } = await start();
  await signIn();
  await open();
  // Read before the cart ends, because the store may hold another cart afterwards.
  const { cartId } = getState().cartReducer;
  // A second device of the same member, on the same gateway, so it can pay the very cart that is
  // open here.
  const other = createTestClient(gateway, 'device-2', 'doviks');
  await other.signIn();
  if (end === 'has expired') control.cart({ cartId, expire: true });
  else await other.pay(cartId);
  // as when the app is opened again
  await act(async () => void (await dispatch(getCartData())));
  await screen.findByText(message);
});

// The two looks are two seconds apart, on either side of 18:02:00. At 18:01:59 the order may still
// be accepted, so the app keeps saying that it does not know; at 18:02:01 it may say that nothing
// was placed.
test('an order without an answer counts as not placed only when the platform can no longer accept it', async () => {
  const { dispatch, control, setClock, open, fillIn } = await start();
  fillIn();
  await open();
  // The submit fails without telling whether the order was accepted.
  control.answer({ method: 'POST', path: '/submit', status: 500 });
  await fireEvent.press(await screen.findByRole('button', { name: /^place order/i }));
  await screen.findByText(/^We do not know yet/);
  // as the app does every few seconds
  const lookAt = async (time: string) => {
    setClock(`2025-01-08T${time}.000Z`);
    await act(async () => void (await dispatch(recoverLostOrder())));
  };
  await lookAt('18:01:59');
  screen.getByText(/^We do not know yet/);
  await lookAt('18:02:01');
  await screen.findByText(/^Your order has not been placed/);
});

// The taps get explicit times, so the test does not depend on how fast it runs.
test('a slow double tap on what was there before the checkout does not place the order', async () => {
  const { open, fillIn } = await start();
  fillIn();
  const tap = (time: number) => isSecondTap({ x: 180, y: 800, time });
  tap(0);
  await open();
  guardAgainstSecondTap();
  const order = () => fireEvent.press(screen.getByRole('button', { name: /^place order/i }));
  // 450 after the first tap is too late to count as its second one. The press that follows must
  // still do nothing, which is the work of guardAgainstSecondTap.
  expect(tap(450)).toBe(false);
  await order();
  // An enabled button shows that no order is being placed.
  expect(screen.getByRole('button', { name: /^place order/i })).toBeEnabled();
  // By now the guard has ended, so the same press places the order.
  tap(2000);
  await order();
  await screen.findByText('Placed');
});

test('a dish that comes from another phone is announced', async () => {
  const { store, gateway, signIn, open } = await start();
  await signIn();
  await open();
  const other = createTestClient(gateway, 'device-2', 'doviks');
  await other.signIn();
  // Goes into the member's shared cart, and this phone learns of it with the next getCartData.
  await other.fill('pro-222');
  await act(async () => void (await store.dispatch(getCartData())));
  expect(await screen.findByText(/^Your cart has been updated\. 1 /)).toBeTruthy();
});

test('a double tap does not accept an order that has changed', async () => {
  const { store, open, fillIn } = await start();
  const { cartId, locationId, products } = store.getState().cartReducer.Cart;
  fillIn();
  await open();
  // a change whose answer was lost
  await cartAPI.modifyProduct(cartId, products[0]?.id ?? 0, { ...chips, locationId, quantity: 3 });
  const tap = (time: number) => isSecondTap({ x: 180, y: 800, time });
  expect(tap(0)).toBe(false);
  await fireEvent.press(await screen.findByRole('button', { name: /^place order/i }));
  await screen.findByText(/^Your cart has been updated/);
  // The second half of a double tap arrives 200 later, when the button already stands for the
  // changed order. It has to be recognised, or it would accept what nobody has read.
  expect(tap(200)).toBe(true);
});

/** At the checkout with another cart: the first order never arrived, and the member has paid it on another phone. */
const startAfterEarlierOrder = async () => {
  const app = await start();
  const { dispatch, getState, control, gateway, signIn, fillIn, open } = app;
  await signIn();
  fillIn();
  // Leaves this phone in doubt about its first order, which the other phone then pays.
  control.answer({ method: 'POST', path: '/submit', status: 500 });
  await dispatch(
    placeOrder({ firstname: 'Ada', lastname: 'Guest', emailaddress: ada.email, contactnumber: ada.phone }),
  );
  const other = createTestClient(gateway, 'device-2', 'doviks');
  await other.signIn();
  await other.pay(getState().cartReducer.cartId);
  // the first attempt is refused, because the cart was ordered
  for (let attempt = 0; attempt < 2; attempt++) await dispatch(addDishToCart({ productId: 'pro-221' }));
  fillIn();
  await open();
  return app;
};

test('an earlier order that was placed is no answer for another cart, which the next press orders', async () => {
  // The first press settles the doubt about the earlier order and says that this one has not been
  // placed. The tap at 5200 belongs to the one at 5000 and must not order; 7000 starts a new
  // press.
  const { control } = await startAfterEarlierOrder();
  const tap = (time: number) => isSecondTap({ x: 180, y: 800, time });
  tap(5000);
  await fireEvent.press(await screen.findByRole('button', { name: /^place order/i }));
  await screen.findByText(/^Your earlier order has been placed. This one has not/);
  expect(tap(5200)).toBe(true);
  tap(7000);
  await fireEvent.press(await screen.findByRole('button', { name: /^place order/i }));
  await screen.findByText('Placed');
  // The status filter drops the submit that was answered with 500. What remains is the payment on
  // the other phone and the last press here.
  const accepted = control.requests().filter(({ path, status }) => /baskets.*submit/.test(path) && status === 200);
  expect(accepted).toHaveLength(2);
});

// Two things have happened, and the single message on the cart screen has to tell both, the
// earlier order first.
test('an earlier order does not hide that the next cart has expired', async () => {
  const { getState, control } = await startAfterEarlierOrder();
  control.cart({ cartId: getState().cartReducer.cartId, expire: true });
  await fireEvent.press(await screen.findByRole('radio', { name: '20%' }));
  await screen.findByText(/^Cart: Your earlier order has been placed.* Your cart has expired/);
});

/**
 * These constants may stand below the tests that use them, because the test bodies run after the
 * whole module has been evaluated.
 */
const ada = { firstName: 'Ada', lastName: 'Guest', email: 'a@example.com', phone: '5550100009' };
const card = { expiryDate: '12 / 30', cardName: 'Ada', cvv: '123', zipCode: '68001', isDefault: false };
/** A free side for 200 points. */
const SIDE = 7;
const chips = { productId: 'pro-221', itemModifiers: [] };
