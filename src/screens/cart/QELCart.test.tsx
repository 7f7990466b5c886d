/*
 * Runs the whole cart page against the simulated backend and checks what a guest sees when things
 * go wrong: refused checkouts, changes made during a check, failed reads and requests carried out
 * late. Each test builds its cart through the store, shows the page with stub checkout screens and
 * presses real buttons. Planned answers, held promises and overdue requests fix the order of
 * events, and settled() lets pending work end before the next step.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { useCartContents } from '@/hooks/useCartContents';
import { locationAllAPI } from '@/services/location';
import { joinGroupOrderThunk, leaveGroupOrder } from '@/store/cart/groupOperations';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { moveCartToRestaurant, setUpOrder } from '@/store/cart/setUpOrder';
import { setIncludeStraws } from '@/store/cart/slice';
import { ensureMenu } from '@/store/menu/operations';
import { startMemberApp } from '@/testing/startMember';
import { settled, startTestApp } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import type { RouteParams } from '@/types/routes';
import { createTestClient } from '../../../gateway/testClient';
import { QELCart } from './QELCart';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Keeps the count from its first render, because useState ignores later values. The text therefore
 * proves what was in the cart when the checkout opened, not what arrived afterwards.
 */
const Checkout = () => {
  const [count] = useState(useCartContents().count);
  return <Text>{`${count} at the checkout`}</Text>;
};
/**
 * Both onward routes use the same stub, so a test can look for one text whichever route the page
 * takes.
 */
const page = (
  <NavigationContainer ref={rootNavigation}>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="QELCart" component={QELCart} />
      <Stack.Screen name="QELCheckout" component={Checkout} />
      <Stack.Screen name="QELGroupOrderConfirmation" component={Checkout} />
    </Stack.Navigator>
  </NavigationContainer>
);

/**
 * Refusals with these codes are sent with a product and a quantity, so they concern a dish; the
 * others are sent with a message alone.
 */
const dishCodes = ['999', '211', '224', '252', '1001', '400.12', '251'];
/** A sheet or a disabled button ends a visit to the cart. */
const codesByVisit = [dishCodes, ['400.13', '400.19', '400.25', '400.26', '400.45', '218'], ['400.28'], ['400.27']];

test.each(['pomelin', 'doviks'] as const)('%s: the cart explains every refusal', async (brand) => {
  const { store, control, show } = startTestApp({ brand });
  const productId = brand === 'pomelin' ? 'pro-121' : 'pro-221';
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId }));
  // Collects every text on the screen, so the test can notice any new explanation without knowing
  // its wording.
  const texts = () => screen.queryAllByText(/./).map(({ children }) => children.join(''));

  // Failures are gathered in lists instead of stopping at the first, so a failed run names all the
  // codes concerned.
  const silentCodes: string[] = [];
  const repeatedCodes: string[] = [];
  // Each visit mounts the page anew, since what the last code leaves open would block the next
  // press. The store is kept between visits.
  for (const codes of codesByVisit) {
    const { unmount } = await show(page);
    await act(settled);
    for (const code of codes) {
      // Must be read before the press. A code counts as silent if every text afterwards was
      // already there.
      const before = texts();
      const about = dishCodes.includes(code) ? { productId, quantity: 5 } : {};
      // The code is part of the message, so the count below cannot pick up a text left by an
      // earlier code.
      const body = { code, errors: [{ message: `Refused with ${code}.`, ...about }] };
      // The refusal comes with status 200, so the page has to recognize it from the code in the
      // body.
      control.answer({ method: 'POST', path: '/validate', status: 200, body });
      await fireEvent.press(screen.getByRole('button', { name: /^checkout/i }));
      await act(settled);
      if (texts().every((text) => before.includes(text))) silentCodes.push(code);
      // Catches an explanation that appears in more than one place at once.
      if (screen.queryAllByText(`Refused with ${code}.`).length > 1) repeatedCodes.push(code);
    }
    await unmount();
  }
  expect(silentCodes).toEqual([]);
  // the notice at the disabled button leads to the line
  expect(repeatedCodes).toEqual(['251']);
});

test('if a delivery cannot be checked out, the order sheet opens with the alternative that the guest presses', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  // Changes the existing order to a delivery after the dish has been added, so the first checkout
  // below is refused without a planned answer.
  await store.dispatch(setUpOrder({ handoff: 2, store: central, address }));
  await show(page);
  await act(settled);
  // Goes from the checkout button through the alternative to the order sheet, and checks that the
  // matching radio button is already selected. It then closes the sheet without confirming, so the
  // next call starts from the cart with the order unchanged.
  const pressAlternative = async (alternative: string, choice: string | RegExp) => {
    await fireEvent.press(screen.getByRole('button', { name: /^checkout/i }));
    await fireEvent.press(await screen.findByRole('button', { name: alternative }));
    expect(await screen.findByRole('radio', { name: choice, checked: true })).toBeTruthy();
    // Sends the modal's close request, the event that the back button triggers on Android.
    await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
    await act(settled);
  };
  // the order is too small
  await pressAlternative('CHANGE TO PICKUP', /^PICKUP/);
  const body = { code: '218', errors: [{ message: 'Closed' }] };
  // Replaces the answer of the next check, so the second round meets a different problem from the
  // first.
  control.answer({ method: 'POST', path: '/validate', status: 200, body });
  await pressAlternative('ORDER AHEAD', 'Later');
});

test('dishes that the guest adds while the cart is checked are there when the checkout opens', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  await show(page);
  await act(settled);
  const { promise: isChecked, resolve: check } = Promise.withResolvers<void>();
  // The check stays unanswered until check() is called, which leaves room for a press in between.
  control.answer({ method: 'POST', path: '/validate', until: isChecked });
  // The delay keeps the change of quantity under way when the check is answered. A checkout that
  // did not wait for it would open too early.
  control.answer({ method: 'PUT', path: '/product/', delayMs: 100 });
  await fireEvent.press(screen.getByRole('button', { name: /^checkout/i }));
  await fireEvent.press(screen.getByRole('button', { name: /^plus/i }));
  check();
  // One dish plus one press makes 2. As the stub keeps its first count, opening too early would
  // leave a 1 here for good.
  expect(await screen.findByText('2 at the checkout')).toBeTruthy();
});

test('the checkout does not open if the guest removes the dish while the cart is checked', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  await show(page);
  await act(settled);
  const { promise: isChecked, resolve: check } = Promise.withResolvers<void>();
  // Holds the check open while the guest starts to remove the dish.
  control.answer({ method: 'POST', path: '/validate', until: isChecked });
  await fireEvent.press(screen.getByRole('button', { name: /^checkout/i }));
  await fireEvent.press(screen.getByRole('button', { name: /^remove this item/i }));
  // The check ends while the question about removal is still open and the dish is still in the
  // cart. The checkout must not open at this point either.
  check();
  await act(settled);
  await fireEvent.press(screen.getByRole('button', { name: /^yes, remove/i }));
  await act(settled);
  // Looked for only after the removal has settled, so a checkout that opened late would be found
  // too.
  expect(screen.queryByText(/at the checkout/)).toBeNull();
  expect(screen.getByText('Your cart is empty.')).toBeTruthy();
});

test('a guest who empties the cart after a failed read sees the empty cart', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  // Drops the request that reads the cart when the page opens. The page then works with the dish
  // that the store already holds.
  control.answer({ method: 'POST', path: '/getorcreate', drop: true });
  await show(page);
  await act(settled);
  await fireEvent.press(screen.getByRole('button', { name: /^remove this item/i }));
  await fireEvent.press(screen.getByRole('button', { name: /^yes, remove/i }));
  await act(settled);
  // After the removal the page must show the empty cart and not stay with the failed read.
  expect(screen.getByText('Your cart is empty.')).toBeTruthy();
});

test('the name that a member types for a dish stays if the cart moves to another restaurant meanwhile', async () => {
  const { dispatch, signIn, show } = await startMemberApp();
  await signIn();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // Stops with a clear message if the test data lacks a restaurant, and also narrows both types
  // for the calls below.
  if (!central || !north) throw new Error('Two restaurants are needed');
  dispatch(setConfirmedSetup({ store: central }));
  for (const productId of ['pro-221', 'pro-222']) await dispatch(addDishToCart({ productId }));
  await show(page);
  await act(settled);
  // Accepts the dish name before or after the word "favorite", so the order of words in the label
  // does not matter.
  await fireEvent.press(screen.getByRole('button', { name: /favorite.*red pot dip|red pot dip.*favorite/i }));
  await fireEvent.changeText(await screen.findByLabelText(/favorite item name/i), 'Movie night');
  // The move happens while the name field is open and holds text that has not been saved.
  await act(() => dispatch(moveCartToRestaurant(north)));
  await act(settled);
  // Searches by the field's current value, so it fails if the move closed the field or reset what
  // was typed.
  expect(screen.getByDisplayValue('Movie night')).toBeTruthy();
});

test('a guest who sees the dish that came late in their cart can add more of it', async () => {
  const { dispatch, cart, show } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // Lets the work of the first addition end, so that the overdue request below belongs to the
  // second.
  await settled();
  // The second addition gets no timely answer; deliverOverdue then has it carried out, before the
  // page is shown.
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(addDishToCart({ productId: 'pro-221' })));
  await deliverOverdue();
  await show(page);
  await act(settled);
  // One dish plus the late one gives 2, and unreadChange is already empty because the page shows
  // the current cart. The press on plus must therefore go through and give 3.
  expect(cart()).toMatchObject({ products: [{ quantity: 2 }], unreadChange: [] });
  await fireEvent.press(screen.getByRole('button', { name: /^plus/i }));
  await act(settled);
  expect(cart().products).toMatchObject([{ quantity: 3 }]);
});

test('a member of a group order who is done reads that a dish has come late, also if they want a straw', async () => {
  const { store, gateway, show } = await startMemberApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(ensureMenu());
  // A second client on the same gateway plays the host, so the group order exists outside the
  // app's own store before the member joins it.
  const host = createTestClient(gateway, 'host', 'doviks');
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: central?.vxltId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // The second dish is left overdue and is delivered only once the page is open, so the cart
  // changes behind what the member sees.
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(addDishToCart({ productId: 'pro-231' })));
  await show(page);
  await act(settled);
  await deliverOverdue();
  // void keeps act from waiting for the dispatch, so the straw may still be on its way when the
  // button is pressed.
  await act(() => void dispatch(setIncludeStraws(true)));
  await fireEvent.press(screen.getByRole('button', { name: 'Done Adding Items' }));
  await act(settled);
  const { products, unreadChange } = getState().cartReducer;
  // All three items must be in the cart, and no change may remain unread, although the late dish
  // and the straw came close together.
  expect([products.map(({ name }) => name), unreadChange]).toEqual([['Corn Chips', 'Lime Water', 'Straw'], []]);
});

test('if a request to leave a group order is carried out late, the member reads that their cart has changed', async () => {
  const { store, gateway, show } = await startMemberApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const host = createTestClient(gateway, 'host', 'doviks');
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: central?.vxltId };
  const { groupOrderId } = (await host.call('POST', 'cart/group', order)).data;
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  // The request to leave is overdue, so the member still belongs to the group order when the next
  // dish is added.
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(leaveGroupOrder({ moveItems: false })));
  await dispatch(addDishToCart({ productId: 'pro-231' }));
  await show(page);
  await act(settled);
  // Only now is the leaving carried out, after the dish was added and the page was shown.
  await deliverOverdue();
  await fireEvent.press(screen.getByRole('button', { name: 'Done Adding Items' }));
  await act(settled);
  // getByText throws if the text is missing, so this line is a check in itself.
  screen.getByText('Your cart has been updated.');
  // The cart from before the group order is back. toMatchObject also compares the length of
  // arrays, so a dish left over from the group order would fail the test.
  expect(getState().cartReducer).toMatchObject({ products: [{ name: 'Corn Chips' }], unreadChange: [] });
});
