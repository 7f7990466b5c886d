/*
 * Renders the order bar in a small navigator, drives it by presses, and checks what the guest
 * reads and what the cart state holds. Guest tests begin with a prepared cart, while member tests
 * start the app, sign in and render the same screens themselves. `control` changes restaurants or
 * scripts single answers, which has to happen before the press that sends the request. Promises
 * that a test resolves itself hold an answer back, so that the guest can close the sheet or leave
 * the page in between. The navigation and search sheet refs are shared by the tests and point to
 * the tree that is mounted.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo, AppState, Text } from 'react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { addDishToCart, getCartData } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { applyLoyaltyThunk, setPromoCodeThunk } from '@/store/loyalty/offer';
import { setRecentlyPlacedOrder } from '@/store/order/slice';
import { startMemberApp } from '@/testing/startMember';
import { settled, startTestApp } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import { createTestClient } from '../../../gateway/testClient.ts';
import { OrderChangeNotice } from '../order/OrderChangeNotice';
import { QELToastMessage } from '../QELToastMessage';
import { QELLastPickup } from './QELLastPickup';
import { type OrderSetupHandle, QELOverlayTab } from './QELOverlayTab';

/**
 * Larkfield Mill sells this one, so after a move there it is the dish that stays in the cart while
 * the dip is dropped.
 */
const CHIPS = 'pro-221';
/** The mill does not sell it. */
const DIP = 'pro-222';

/**
 * A pushed screen leaves the bar mounted beneath it, so its sheet can wait for the guest to come
 * back. A replaced screen is unmounted, which one of the tests needs.
 */
const Stack = createNativeStackNavigator();
const Bar = () => (
  <>
    <QELLastPickup />
    <QELToastMessage ref={createRef()} />
  </>
);
/**
 * It has its own toast because results that arrive while the bar's screen is not focused are shown
 * as a toast on the current screen, not in a sheet.
 */
const Confirmation = () => (
  <>
    <Text>The confirmation</Text>
    <QELToastMessage ref={createRef()} />
  </>
);
/** The search confirms its result through this. */
const searchSheet = createRef<OrderSetupHandle>();
/**
 * This sheet is a second instance that shares no refs with the one in the bar. The bar's sheet
 * learns of a confirmation made here by comparing `confirmationCount` before and after the search.
 */
const Search = () => (
  <>
    <Text>All restaurants</Text>
    <QELOverlayTab ref={searchSheet} />
  </>
);
/**
 * The bar comes first and is therefore the initial route, to which `goBack` returns. The notice
 * sits outside the navigator, so it stays mounted whichever screen is on top.
 */
const Menu = () => (
  <NavigationContainer ref={rootNavigation}>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="menu" component={Bar} />
      <Stack.Screen name="QELConfirmation" component={Confirmation} />
      <Stack.Screen name="QELStoreSearch" component={Search} />
    </Stack.Navigator>
    <OrderChangeNotice />
  </NavigationContainer>
);

/** A guest with chips and a dip from Larkfield Central. */
const startOrder = async (options?: Parameters<typeof startTestApp>[0]) => {
  const { store, control, show, setClock } = startTestApp(options);
  const [central, north, mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north || !mill) throw new Error('Three restaurants are needed');
  // The restaurant is set before the bar renders. With a place chosen, a press on the bar opens
  // the order sheet; without one it would open the search.
  store.dispatch(setConfirmedSetup({ store: central }));
  for (const productId of [CHIPS, DIP]) await store.dispatch(addDishToCart({ productId }));
  await show(<Menu />);
  // A function, because the state object is replaced on a change: each call reads the cart as it
  // is at that moment.
  const cart = () => store.getState().cartReducer;
  return { control, dispatch: store.dispatch, setClock, central, north, mill, cart };
};

/**
 * Waits for the element, so a press may directly follow a step that still loads. It fails if two
 * elements match, so names have to be specific.
 */
const press = async (role: 'button' | 'radio', name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role, { name }));
/**
 * The bar's accessible name begins with the place and time and ends with the button's label, hence
 * the anchor at the end here and at the start in `barSays`.
 */
const CHANGE = /Change$/;
const sheetIsGone = () => waitFor(() => expect(screen.queryByText('ORDER INFO')).toBeNull());
const barSays = (text: RegExp) => screen.findByRole('button', { name: text });

// The three presses are Change, the restaurant and CONFIRM; the Ok under the list of losses is
// extra. The move to the Mill costs the dip and the promo code, and moving back does not restore
// the dip.
test('three presses move the order to another restaurant, three move it back, and the guest reads what was lost', async () => {
  const { dispatch, cart, mill, central } = await startOrder();
  await act(() => dispatch(setPromoCodeThunk('SAVE2')));
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  await press('button', 'CONFIRM');
  expect(await screen.findByText('Red Pot Dip')).toBeTruthy();
  screen.getByText('SAVE2: $2 off');
  screen.getByText(/may vary between\s+locations/);
  // The list of losses opens only after the order sheet has closed, so the two are not on screen
  // together.
  expect(screen.queryByText('ORDER INFO')).toBeNull();
  await press('button', 'Ok');
  await barSays(/^Pickup at Larkfield Mill, ASAP/);
  expect(cart().Cart.locationId).toBe(mill.vxltId);

  await press('button', CHANGE);
  await press('radio', /^Larkfield Central/);
  await press('button', 'CONFIRM');
  await sheetIsGone();
  await barSays(/^Pickup at Larkfield Central, ASAP/);
  // `toMatchObject` compares the length of arrays too, so this also proves that the dip has not
  // come back.
  expect(cart()).toMatchObject({ Cart: { locationId: central.vxltId }, products: [{ name: 'Corn Chips' }] });
  // `showLosses` empties the list it shows, so the dip named after the first move is not named
  // again after the second.
  expect(screen.queryByText('Removed')).toBeNull();
});

test('a closed restaurant says so, the others can be loaded again, and a new handoff shows what it has cost', async () => {
  const { control, dispatch, central } = await startOrder();
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  // The order starts as a delivery, so choosing PICKUP below is a real change of handoff.
  await act(() => dispatch(setUpOrder({ handoff: 2, store: central, address })));
  control.store({ locationId: central.locationId, set: { temporarilyClosed: true } });
  // Makes the first load of the nearby restaurants fail, which brings up the Try Again button. The
  // load after that press succeeds and includes the closed restaurant.
  control.answer({ method: 'GET', path: 'location/nearby', status: 500 });
  await press('button', CHANGE);
  await press('radio', /^PICKUP/);
  await press('button', 'Try Again');
  expect(await screen.findByRole('radio', { name: /^Larkfield Central, .*, TEMPORARILY CLOSED/ })).toBeTruthy();
  await press('radio', /^Larkfield Mill/);
  await press('button', 'CONFIRM');
  expect(await screen.findByText('Red Pot Dip')).toBeTruthy();
  // `showLosses` passes on the handoff from before the change, so the list can say that the switch
  // to pickup was the cause.
  screen.getByText(/^Switching to pick up/);
});

test('a guest who returns from the search without a restaurant finds the order sheet as it was', async () => {
  const { control, central, north } = await startOrder();
  const openSearch = async () => {
    await press('button', /^SEE MORE RESTAURANTS/i);
    await screen.findByText('All restaurants');
  };
  await press('button', CHANGE);
  await press('radio', 'Later');
  await press('radio', '06:00 PM');
  await openSearch();
  // Going back focuses the bar's screen, which ends the wait in `search`. No confirmation was
  // counted, so the sheet opens again with the draft that held 06:00 PM.
  await act(async () => rootNavigation.goBack());
  expect(await screen.findByRole('radio', { name: '06:00 PM', checked: true })).toBeTruthy();

  await openSearch();
  // A refused confirmation is not a result either: after it the sheet must open again with the
  // same draft.
  control.answer({ method: 'PUT', path: '/deliveryaddress', body: { code: '400', message: 'Too far' } });
  const address = { line: '7 Quarry Road, Stonebrook, NE 68020', building: '', saved: null };
  await act(async () => {
    expect(await searchSheet.current?.confirmChange({ handoff: 2, store: central, address })).toMatchObject({
      refusal: 'Too far',
    });
  });
  await act(async () => rootNavigation.goBack());
  expect(await screen.findByRole('radio', { name: '06:00 PM', checked: true })).toBeTruthy();

  await openSearch();
  // they confirm the restaurant that was selected before
  await act(async () => void (await searchSheet.current?.confirmChange({ store: central })));
  await act(async () => rootNavigation.goBack());
  // Confirming the same restaurant changes nothing in the order, yet it counts as an answer, so
  // the sheet stays closed this time.
  await barSays(/^Pickup at Larkfield Central/);
  expect(screen.queryByText('ORDER INFO')).toBeNull();

  // they go back before the answer
  await press('button', CHANGE);
  await openSearch();
  // The guest is back on the bar's screen long before these 500 ms are over. For the sheet to stay
  // closed, the confirmation has to count as soon as it is sent, not when it is answered.
  control.answer({ method: 'PUT', path: '/transfer', delayMs: 500 });
  // The promise is deliberately not awaited, otherwise `act` would wait for the delayed answer and
  // the guest could not go back first.
  await act(async () => void searchSheet.current?.confirmChange({ store: north }));
  await act(async () => rootNavigation.goBack());
  await barSays(/^Pickup at Larkfield North/);
  expect(screen.queryByText('ORDER INFO')).toBeNull();
});

test('a refused time leaves the sheet open, and the guest reads every change', async () => {
  const { control, cart, mill } = await startOrder();
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  await press('radio', 'Later');
  await press('radio', '06:00 PM');
  // the restaurant closes earlier from now on
  const short = { openIntervals: [{ start: '06:00', end: '17:00' }], isClosed: false };
  // Set after 06:00 PM was chosen, so the sheet holds a time that the server now refuses. The test
  // day, 8 January 2025, is a Wednesday: 18:00 is after the new closing time of 17:00, and 16:30,
  // chosen below, is before it.
  control.store({ locationId: mill.vxltId, set: { workingHours: { ...mill.workingHours, wednesday: short } } });
  await press('button', 'CONFIRM');
  expect(
    await screen.findByText(
      'The store is closed at that time. Your cart has been updated. Pickup at Larkfield Mill · ASAP',
    ),
  ).toBeTruthy();
  // Only the time was refused; the move to the Mill went through. The draft keeps the refused time
  // so that the guest can correct it.
  expect(screen.getByRole('radio', { name: '06:00 PM', checked: true })).toBeTruthy();

  await press('radio', '04:30 PM');
  // Any change in the form clears the refusal, because it was about the earlier choice.
  expect(screen.queryByText(/^The store is closed/)).toBeNull();
  // the lost dish is named once, when the sheet has closed
  expect(screen.queryByText('Red Pot Dip')).toBeNull();
  await press('button', 'CONFIRM');
  // The dip was lost in the first confirmation. `keepLosses` stores losses of a refused attempt as
  // well, and they are shown once a later attempt closes the sheet.
  expect(await screen.findByText('Red Pot Dip')).toBeTruthy();
  // The time is held in the cart and in the selection, in two formats. Both have to show 04:30 PM
  // and not the refused 06:00 PM.
  expect(cart()).toMatchObject({
    Cart: { locationId: mill.vxltId, desiredTime: '20250108 16:30' },
    store: { schedule: { date: '2025-01-08T16:30' } },
  });
  await press('button', 'Ok');
  // Lets pending work finish first, so that a second, late message about the dip would be found by
  // the next check.
  await act(settled);
  expect(screen.queryByText('Red Pot Dip')).toBeNull();
});

test('a guest who confirms a move again after a lost answer reads what it has cost only at the end', async () => {
  const { control, dispatch, mill } = await startOrder();
  await act(settled);
  await act(() => runWith({ request: 0, is: 'offline' }, () => dispatch(setUpOrder({ store: mill }))));
  // The test resolves this promise itself. It holds back the answer about the time, so the moment
  // when the move is done but the confirmation still runs can be checked.
  const { promise: isRead, resolve: answer } = Promise.withResolvers<void>();
  control.answer({ method: 'PUT', path: 'timewanted', until: isRead });
  await press('button', CHANGE);
  await press('radio', 'Later');
  await press('radio', '06:00 PM');
  await press('button', 'CONFIRM');
  await barSays(/^Pickup at Larkfield Mill/);
  // the notice has its own timer
  await act(() => new Promise((done) => setTimeout(done, 50)));
  // The bar already names the Mill, but `showLosses` waits for the result of the whole
  // confirmation, including the time.
  expect(screen.queryByText('Red Pot Dip')).toBeNull();
  answer();
  expect(await screen.findByText('Red Pot Dip')).toBeTruthy();
});

// Both ways out of the sheet must lead to the message: closing it without an answer, and
// confirming a change that has nothing to do with the dish.
test.each(['closes the sheet', 'confirms another time'])(
  'if a dish turns up while the order sheet is open and the guest %s, they read it afterwards',
  async (next) => {
    const { dispatch } = await startOrder();
    await act(settled);
    // The request is held back until `deliverOverdue`, so the dish reaches the cart later, while
    // the sheet is open.
    await act(() => runWith({ request: 0, is: 'overdue' }, () => dispatch(addDishToCart({ productId: CHIPS }))));
    await press('button', CHANGE);
    await act(async () => {
      await deliverOverdue();
      // Only this reload tells the app about the late dish. The pause after it gives the notice
      // time to appear, so its absence below means that it waits for the sheet.
      await dispatch(getCartData());
      await new Promise((done) => setTimeout(done, 50));
    });
    expect(screen.queryByText(/cart has been updated/)).toBeNull();
    // `requestClose` is the event that React Native's modal raises for the Android back button, so
    // this closes the sheet without confirming.
    if (next === 'closes the sheet') await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
    else {
      await press('radio', 'Later');
      await press('radio', '06:00 PM');
      await press('button', 'CONFIRM');
    }
    await screen.findByText(/^Your cart has been updated\. Pickup at Larkfield Central/);
  },
);

test('a restaurant that is about to close takes no order for now', async () => {
  const { control, cart, setClock, north } = await startOrder({ now: '2025-01-09T02:29:00.000Z' });
  await press('button', CHANGE);
  await press('radio', /^Larkfield North/);
  // The clock moves on by two minutes, from 02:29 to 02:31 UTC, between the choice and the press.
  // The restaurant stops taking orders for now in between, so the check has to use the time of the
  // press.
  setClock('2025-01-09T02:31:00.000Z');
  const sent = control.requests().length;
  await press('button', 'CONFIRM');
  expect(screen.getByText('This location isn’t accepting online orders at this time.')).toBeTruthy();
  // The count was taken just before the press, so an equal length proves that the refusal came
  // from the app without asking the server.
  expect(control.requests()).toHaveLength(sent);

  // No time is picked after this press, so the sheet's own choice is confirmed. In Larkfield it is
  // still the evening of 8 January, and the order lands on 11:45 AM the next day.
  await press('radio', 'Later');
  await press('button', 'CONFIRM');
  await barSays(/^Pickup at Larkfield North, Scheduled for Jan 09 at 11:45 AM/);
  expect(cart().Cart).toMatchObject({ locationId: north.vxltId, timemode: 'schedule' });
});

test('without a connection nothing changes, a second press is ignored, and a closed sheet opens again for the message', async () => {
  const { control, cart, central } = await startOrder();
  const failed = 'Something went wrong. Please try again later.';
  // One confirmation uses up both failures. The delay leaves room to press twice and close the
  // sheet before the answer arrives.
  control.answer({ method: 'PUT', path: '/transfer', times: 2, status: 500, body: {}, delayMs: 30 });
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  const confirm = screen.getByRole('button', { name: 'CONFIRM' });
  // a second attempt would succeed
  for (const _ of [1, 2]) await fireEvent.press(confirm);
  // Closed while the answer is pending. `showSetup` then waits for the result, finds a refusal and
  // opens the sheet again, because nothing else is open and the screen is focused.
  await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  expect(screen.queryByText('ORDER INFO')).toBeNull();
  expect(await screen.findByText(failed)).toBeTruthy();
  screen.getByRole('radio', { name: /^Larkfield Mill/, checked: true });

  await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  // An empty `act` lets React apply the updates that closing the sheet has queued.
  await act(async () => {});
  await barSays(/^Pickup at Larkfield Central/);
  // The cart and the selection must both still name the old restaurant; a selection changed too
  // early would differ from the cart.
  expect(cart()).toMatchObject({
    Cart: { locationId: central.vxltId },
    store: { pickup: { newlySelectedStore: central } },
  });
});

test('a guest who opens the sheet again while the restaurant changes can choose another one', async () => {
  const { control, cart, north } = await startOrder();
  const { promise: isOpenAgain, resolve: answer } = Promise.withResolvers<void>();
  // Holds the first change open until the guest has opened the sheet a second time and chosen
  // there.
  control.answer({ method: 'PUT', path: '/transfer', until: isOpenAgain });
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  await press('radio', 'Later');
  await press('radio', '06:00 PM');
  await press('button', 'CONFIRM');
  await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  await sheetIsGone();
  await press('button', CHANGE);
  await press('radio', /^Larkfield North/);
  // they would confirm what the sheet shows: the order before the first change
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  answer();
  await barSays(/^Pickup at Larkfield Mill/);
  // Two visits overlapped, so the first one showed no losses when it ended. They were kept for
  // this confirmation, the last visit still running.
  await press('button', 'CONFIRM');
  // the first change has cost it
  expect(await screen.findByText('Red Pot Dip')).toBeTruthy();
  await press('button', 'Ok');
  await barSays(/^Pickup at Larkfield North/);
  // 06:00 PM was chosen only in the first visit, and the second confirmation has to keep it while
  // it changes the restaurant.
  expect(cart().Cart).toMatchObject({ locationId: north.vxltId, desiredTime: '20250108 18:00' });
});

test('a guest who opens another page while the restaurant changes reads there what is lost, or why nothing has changed', async () => {
  const { control } = await startOrder();
  // Confirms, closes the sheet, opens another page and only then lets the answer through. Without
  // an argument the change succeeds.
  const goOnDuringChange = async (failure = {}) => {
    const { promise: isElsewhere, resolve: answer } = Promise.withResolvers<void>();
    control.answer({ method: 'PUT', path: '/transfer', until: isElsewhere, ...failure });
    await press('button', CHANGE);
    await press('radio', /^Larkfield Mill/);
    await press('button', 'CONFIRM');
    await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
    await sheetIsGone();
    await act(async () => rootNavigation.navigate('QELConfirmation', { orderId: '', locationId: '' }));
    answer();
  };
  await goOnDuringChange({ times: 2, status: 500, body: {} });
  await screen.findByText('Something went wrong. Please try again later.');
  await act(async () => rootNavigation.goBack());
  // The refusal was read on the other page. The sheet opens again for a refusal only if the bar's
  // screen is focused at that moment, so it stays closed now.
  expect(screen.queryByText('ORDER INFO')).toBeNull();

  await goOnDuringChange();
  // The colon after the name tells the toast's sentence from the list in the sheet, where the name
  // stands alone.
  await screen.findByText(/^Red Pot Dip: /);
  await act(async () => rootNavigation.goBack());
  await barSays(/^Pickup at Larkfield Mill/);
  expect(screen.queryByText('Removed')).toBeNull();
});

test('a guest whose page is closed by a pressed message while the restaurant changes reads on the next one what is lost', async () => {
  const { control } = await startOrder();
  const { promise: isElsewhere, resolve: answer } = Promise.withResolvers<void>();
  control.answer({ method: 'PUT', path: '/transfer', until: isElsewhere });
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  await press('button', 'CONFIRM');
  // The sheet is still open here, and replacing the route unmounts the bar with it. The running
  // confirmation has to outlive the component and report on the page that took its place.
  await act(async () => rootNavigation.dispatch(StackActions.replace('QELConfirmation')));
  answer();
  await screen.findByText(/^Red Pot Dip: /);
});

test('the bar shows the current order, and its cancellation when the guest returns', async () => {
  const { control, dispatch, signIn, show, getState } = await startMemberApp();
  await signIn();
  const [last] = (await orderInfoAPI.getOrderHistory(1, 0))?.data ?? [];
  const detail = (await orderInfoAPI.getOrderHistoryById(last?.orderId ?? ''))?.data;
  const [store] = (await locationAllAPI.getLocationbyID([detail?.locationId ?? '']))?.data ?? [];
  if (!detail || !store) throw new Error('An order is needed');
  dispatch(setConfirmedSetup({ store }));
  const { timeZone } = store;
  // Gives a past order the look of a current one, ready at 12:15, whatever its stored state is.
  const order = { ...detail, timeZone, status: 'In Progress', ready: '20250108 12:15', timeMode: 'asap' } as const;
  dispatch(setRecentlyPlacedOrder({ ...order, confirmationOrderId: '1', confirmationLocationId: '1' }));
  control.order({ orderId: detail.orderId, status: 'Canceled' });
  // The order is already canceled on the server, but this first request for it fails, so the bar
  // starts with what the app stored when the order was placed.
  control.answer({ method: 'GET', path: `order/${detail.orderId}`, status: 500, body: {} });

  // The spy has to be in place before rendering, because it collects the listeners that the
  // screens register.
  const listen = jest.spyOn(AppState, 'addEventListener');
  await show(<Menu />);
  await barSays(/^Current Order, Estimated Pickup Time: 12:15 pm, View/);
  expect(getState()).toMatchObject({ orderReducer: { isCurrentOrderView: true }, cartReducer: { isStartOrder: true } });
  const comeBack = () =>
    act(async () => {
      // Calls the collected listeners by hand, first with `background` and then with `active`, as
      // when a guest leaves the app and returns.
      for (const state of ['background', 'active'] as const) for (const [, hear] of listen.mock.calls) hear(state);
    });
  // the order will be ready later
  const late = { code: '200', message: 'OK', data: { ...detail, status: order.status, ready: '20250108 12:40' } };
  control.answer({ method: 'GET', path: `order/${detail.orderId}`, body: late });
  await comeBack();
  await barSays(/^Current Order, Estimated Pickup Time: 12:40 pm, View/);
  // The scripted answer is used up, so this return reads the real status, Canceled, and the app
  // opens the confirmation.
  await comeBack();
  await screen.findByText('The confirmation');
  // The ids are those stored with the placed order, `1` and `1`, not the ones from the order
  // history.
  expect(rootNavigation.getCurrentRoute()?.params).toMatchObject({ orderId: '1', locationId: '1' });
  await act(async () => rootNavigation.goBack());
  await barSays(/^Pickup at Larkfield/);
});

test('a Monday deal goes after a warning, and an invalid deal after a question', async () => {
  // 13 January 2025 is a Monday, so the Monday deal can be applied and moving the order to Tuesday
  // makes it invalid.
  const { control, dispatch, signIn, show, getState } = await startMemberApp({ now: '2025-01-13T18:00:00.000Z' });
  await signIn();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  const deals = () => getState().cartReducer.Cart.appliedrewards.map(({ reference }) => reference);

  await dispatch(applyLoyaltyThunk('5104'));
  expect(deals()).toEqual(['5104']);
  await show(<Menu />);
  await press('button', CHANGE);
  await press('radio', 'Later');
  // Later alone still means the same Monday, so there is no warning until another day is chosen.
  expect(screen.queryByText(/remove the Dovik Monday deal/)).toBeNull();
  await press('radio', 'Tuesday, January 14');
  expect(screen.getByText(/remove the Dovik Monday deal/)).toBeTruthy();
  await press('button', 'CONFIRM');
  await sheetIsGone();
  expect(deals()).toEqual([]);

  // this deal needs a larger order
  await dispatch(applyLoyaltyThunk('5101'));
  await press('button', CHANGE);
  await press('button', 'CONFIRM');
  // Scripted only now, so that it meets the removal. The failure must leave the question open with
  // the deal in place, and the second press then succeeds.
  control.answer({ method: 'DELETE', path: '/reward/', status: 500, body: {} });
  await press('button', 'Remove deal');
  expect(await screen.findByText('Something went wrong. Please try again later.')).toBeTruthy();
  await press('button', 'Remove deal');
  await waitFor(() => expect(deals()).toEqual([]));
  await waitFor(() => expect(screen.queryByText(/No Longer Applicable/)).toBeNull());
});

test('a member reads why their saved address cannot be used: it did not load, or it is out of range', async () => {
  const { control, dispatch, signIn, show } = await startMemberApp();
  await signIn();
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: stores[0] }));
  await show(<Menu />);
  await press('button', CHANGE);
  control.answer({ method: 'GET', path: 'user/address', status: 500 });
  // Cleared after the sheet has opened, so only announcements caused by the press on DELIVERY are
  // compared.
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear();
  await press('radio', /^DELIVERY/);
  await screen.findByText('Something went wrong. Please try again later.');
  // the page does not ask for an address while the saved ones load
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Something went wrong. Please try again later.']);
  // Without delivery options no restaurant can serve the address. Set before Try Again, so the
  // address loads this time but is refused for its range.
  for (const { locationId } of stores) control.store({ locationId, set: { deliveryOptions: [] } });
  await press('button', 'Try Again');
  await screen.findByText('12 Alder Street, Larkfield, NE 68001');
  screen.getByText('No stores available for the selected address');
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
});

test('when a group order begins on another phone, the order sheet drops what was chosen for the member’s own order', async () => {
  const { dispatch, signIn, show, gateway } = await startMemberApp();
  // A second client on the same gateway changes the member's cart without the app being told.
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  await Promise.all([signIn(), otherPhone.signIn()]);
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(setUpOrder({ time: '2025-01-08T18:00' }));
  await show(<Menu />);
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  const plan = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId: store?.vxltId };
  await otherPhone.call('POST', 'cart/group', plan);
  await act(async () => void (await dispatch(getCartData())));
  // The form's key is the id of the group order, so a new id makes React mount a new form and drop
  // the choice of the Mill.
  expect(await screen.findByRole('radio', { name: /^Larkfield Central/, checked: true })).toBeTruthy();
  screen.getByRole('radio', { name: 'ASAP', checked: true });
});

test('if another phone makes the order a delivery while a member chooses a restaurant for pickup, they read it and can still confirm the pickup', async () => {
  const { dispatch, signIn, show, gateway, cart } = await startMemberApp();
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  await Promise.all([signIn(), otherPhone.signIn()]);
  const [store, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  await show(<Menu />);
  await press('button', CHANGE);
  await press('radio', /^Larkfield Mill/);
  const address = { address1: '9 Elm Road', city: 'Larkfield', postalCode: '68001', building: '' };
  // The app still believes that the order is a pickup and finds out only from the answer to the
  // next CONFIRM.
  await otherPhone.call('PUT', `cart/${cart().cartId}/deliveryaddress`, address);
  await press('button', 'CONFIRM');
  await screen.findByText(/^Your cart has been updated. Deliver to 9 Elm Road, .* ASAP$/);
  // The refusal left the sheet open with its draft, so a second press is enough to confirm the
  // same restaurant.
  await press('button', 'CONFIRM');
  await barSays(/^Pickup at Larkfield Mill/);
  expect(cart().Cart).toMatchObject({ locationId: mill?.vxltId, deliverymode: 'pickup' });
});
