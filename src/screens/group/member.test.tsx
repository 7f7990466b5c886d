/*
 * Plays through invitations from the side of a member, with the other people simulated by separate
 * clients on the same gateway. What they do reaches the app only when it next reads from the
 * service, so the tests decide when it learns that a group order was locked, moved, placed or
 * cancelled. Helpers create such a group order and show the pages around it; the tests then check
 * the text on screen, the open routes and the group order in the store.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OrderChangeNotice } from '@/components/order/OrderChangeNotice';
import { coverWith, navigate, navigateToTab, replaceOpenScreens, rootNavigation } from '@/hooks/rootNavigation';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import {
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  joinGroupOrderThunk,
  leaveGroupIfMemberFinished,
  leaveGroupOrder,
} from '@/store/cart/groupOperations';
import { addDishToCart, getCartData } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startMemberApp } from '@/testing/startMember';
import { settled, startTestApp } from '@/testing/testApp';
import { createTestClient } from '../../../gateway/testClient';
import { QELGOModal } from './QELGOModal';
import { QELGroupOrderConfirmation } from './QELGroupOrderConfirmation';
import { QELMember } from './QELMember';

const Stack = createNativeStackNavigator();

/** A group order of someone else, and a new app. */
const invite = async () => {
  // The group order is created by another client, so the store of this app knows nothing of it
  // until a test joins.
  const app = startTestApp();
  const startGroup = async (orderName: string) => {
    // The client's name contains the order name, which gives Lunch and Dinner different hosts.
    const host = createTestClient(app.gateway, `the phone for ${orderName}`, 'doviks');
    const plan = { locationId: '20001', suggestedTime: '', orderName, orderLimit: 0, hostName: 'Ada' };
    // There are two ids: the group order's own, used for locking, cancelling and joining, and that
    // of its basket, used for paying and moving.
    const { groupOrderId, groupBasketId, participants } = (await host.call('POST', 'cart/group', plan)).data;
    const dip = { locationId: '20001', productId: 'pro-222', quantity: 1, itemModifiers: [] };
    return {
      groupOrderId,
      // The host adds a dip of their own before paying, so the basket has a dish even if no member
      // chose one. The first participant is the host, as nobody else has joined when the list is
      // read.
      place: async () => {
        await host.call('POST', `cart/group/${groupOrderId}/product/${participants[0]?.id}`, dip);
        await host.pay(groupBasketId);
      },
      lock: () => host.call('PATCH', `cart/group/${groupOrderId}`, { isLocked: true }),
      cancel: () => host.call('DELETE', `cart/group/${groupOrderId}`),
      moveTo: (locationId: string) => host.call('PUT', `cart/${groupBasketId}/transfer`, { locationId }),
    };
  };
  // A function, because the store replaces its state on a change and a saved object would go on
  // showing the old one.
  const group = () => app.store.getState().cartReducer.groupOrder;
  return { ...app, ...(await startGroup('Lunch')), startGroup, group };
};

/** Shows the pages of a group order, with the tabs in front. */
const showPages = async ({ show }: Pick<Awaited<ReturnType<typeof invite>>, 'show'>) =>
  show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMenu">{() => <Text>The tabs</Text>}</Stack.Screen>
        <Stack.Screen name="QELGroupOrderConfirmation" component={QELGroupOrderConfirmation} />
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
        <Stack.Screen name="QELMember" component={QELMember} />
        <Stack.Screen name="QELNetworkOffline">{() => <Text>No network</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
/** A member has just said that they are done. */
const showMemberDone = async () => {
  // The member joins and finishes before any page is shown. The confirmation page is then opened
  // above the tabs, so closing it leads home.
  const app = await invite();
  const { dispatch } = app.store;
  await dispatch(joinGroupOrderThunk({ groupOrderId: app.groupOrderId, name: 'Ben' }));
  await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
  await showPages(app);
  await act(async () => navigate('QELGroupOrderConfirmation'));
  return app;
};

/**
 * From the bottom page to the one in front.
 */
const openPages = () => rootNavigation.getRootState()?.routes.map(({ name }) => name);

test('a guest who joins is not asked whether to leave that same group order', async () => {
  const { show, group, groupOrderId } = await invite();
  // without `rootNavigation` the page stays in front after joining
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELMember" component={QELMember} initialParams={{ groupOrderId }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.changeText(await screen.findByLabelText('Your Name'), 'Ben');
  await fireEvent.press(screen.getByRole('button', { name: 'Join Group Order' }));
  await waitFor(() => expect(group().userName).toBe('Ben'));
  // After joining, the store holds a group order, but with the id of the invitation. The prompt is
  // meant for a different id.
  expect(screen.queryByText(/will cancel your current order/)).toBeNull();
});

test('a member who opens the invitation again after the host has ordered reads that their dishes are ordered', async () => {
  const { show, store, place, groupOrderId } = await invite();
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  // Makes the difference for the text below: the cart still holds this dish when the page opens.
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  await place();
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMember" component={QELMember} initialParams={{ groupOrderId }} />
        <Stack.Screen name="QELMenu">{() => <Text>The tabs</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('The host has placed the order, with your items.');
  await fireEvent.press(screen.getByRole('button', { name: 'RETURN TO HOME' }));
  await screen.findByText('The tabs');
  // Returning home has taken the member out of the placed group order, back to an own cart.
  expect(store.getState().cartReducer.groupOrder).toEqual({});
  // without a tab's name, home is in front
  expect(rootNavigation.getCurrentRoute()?.params).toBeUndefined();
});

// Both members have left by the time the host pays. The one who was done keeps their dishes in the
// order; the one who chose again and then left has withdrawn them.
test.each([
  ['is done', false, 'The host has placed the order, with your items.'],
  ['has chosen again and left', true, /You can still make a personal order/],
])(
  'a member who %s opens the invitation after the host has ordered, and reads whether their dishes are ordered',
  async (_, hasLeft, text) => {
    const app = await invite();
    const { store, place, group, groupOrderId } = app;
    await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
    await store.dispatch(addDishToCart({ productId: 'pro-221' }));
    await store.dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
    await showPages(app);
    await act(async () => navigate('QELGroupOrderConfirmation'));
    // Updating makes the member active again, and leaving without moving the items drops the dish
    // from the group.
    if (hasLeft) {
      await fireEvent.press(screen.getByRole('button', { name: 'Update My Group Order' }));
      await screen.findByText('The cart');
      await act(async () => void (await store.dispatch(leaveGroupOrder({ moveItems: false }))));
    } else await fireEvent.press(screen.getByRole('button', { name: /close|back/i }));
    // The cart is empty of the group order in both cases, so the page has to rely on what the app
    // remembers about finished group orders.
    await waitFor(() => expect(group()).toEqual({}));
    // Placed only now, after the member has gone, so the app was not told of it in passing.
    await place();
    await act(async () => navigate('QELMember', { groupOrderId }));
    await screen.findByText(text);
  },
);

test('a member who is done can go home while the group order is slow to answer', async () => {
  const { control, group } = await showMemberDone();
  // A placeholder until the promise below is created. Its callback runs at once, so `answer` is
  // the real one before it is used.
  let answer = () => {};
  const until = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Holds back the answer to the update until the test calls `answer`, which keeps the request
  // open while the member goes home.
  control.answer({ method: 'PUT', path: '/member/', until });
  await fireEvent.press(screen.getByRole('button', { name: 'Update My Group Order' }));
  await fireEvent.press(screen.getByRole('button', { name: /close|back/i }));
  expect(rootNavigation.getCurrentRoute()?.name).toBe('QELMenu');
  answer();
  // the update was made: they choose again, and stay where they went
  await waitFor(() => expect(group().memberStatus).toBe('INPROGRESS'));
  // Lets pending updates finish. Without this, a late jump to the cart would come after the check
  // and go unnoticed.
  await act(async () => {});
  expect([rootNavigation.getCurrentRoute()?.name, group().groupName]).toEqual(['QELMenu', 'Lunch']);
});

test('a member who is done and goes home while the app finds the group order cancelled still reads so', async () => {
  const { store, cancel, group } = await showMemberDone();
  await cancel();
  // Deliberately not awaited here: the read has to be under way while the member presses the
  // button.
  const refreshed = store.dispatch(getCartData());
  await fireEvent.press(screen.getByRole('button', { name: /close|back/i }));
  await act(async () => void (await refreshed));
  await act(settled);
  // The group order must still be in the store together with its status. Had going home removed
  // it, there would be nothing left to tell the member that it was cancelled.
  expect([group().groupName, store.getState().cartReducer.groupOrderStatus]).toEqual(['Lunch', 'CANCELLED']);
});

test('an invitation returns a member to the open page of that group order', async () => {
  const app = await invite();
  const { store, group, groupOrderId } = app;
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await showPages(app);
  await act(async () => navigate('QELCart'));
  await act(async () => navigate('QELMember', { groupOrderId }));
  // The invitation was opened above the cart and has closed again. A second cart page on top would
  // show as a third entry.
  await waitFor(() => expect(openPages()).toEqual(['QELMenu', 'QELCart']));

  await act(async () => void (await store.dispatch(confirmMemberGroupOrderThunk('COMPLETED'))));
  // Puts the confirmation page in place of the cart, as for a member who is done.
  await act(async () => replaceOpenScreens({ route: 'QELMenu' }, { route: 'QELGroupOrderConfirmation' }));
  await act(async () => navigate('QELMember', { groupOrderId }));
  await waitFor(() => expect(openPages()).toEqual(['QELMenu', 'QELGroupOrderConfirmation']));
  await act(settled);
  // Opening the invitation must not have set the member back to choosing.
  expect(group()).toMatchObject({ groupName: 'Lunch', memberStatus: 'COMPLETED' });

  // This time the cart lies at the bottom, without the tabs. Updating must still end with one cart
  // page above the tabs.
  await act(async () => replaceOpenScreens({ route: 'QELCart' }, { route: 'QELGroupOrderConfirmation' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Update My Group Order' }));
  await waitFor(() => expect(openPages()).toEqual(['QELMenu', 'QELCart']));
});

test('a member who is done stays in the group order until they are on a page that has nothing to do with it', async () => {
  const { control, group, groupOrderId } = await showMemberDone();
  // The offline page covers the confirmation page for a moment. It does not count as leaving, so
  // the member is still in the group order after going back.
  await act(async () => coverWith('QELNetworkOffline'));
  await act(async () => rootNavigation.goBack());
  await act(settled);
  expect(group().groupName).toBe('Lunch');

  // The delay keeps the invitation loading while the member moves on to the home tab, so leaving
  // must work before the answer has come.
  control.answer({ method: 'GET', path: `/group/${groupOrderId}`, delayMs: 200 });
  await act(async () => navigate('QELMember', { groupOrderId }));
  await act(async () => navigateToTab('home'));
  await waitFor(() => expect(group()).toEqual({}));
});

// The second row is handed a function that leaves through the store, as some other page would. The
// first ignores it and presses the button of the prompt.
test.each([
  ['presses so', async () => fireEvent.press(screen.getByRole('button', { name: /^join new group/i }))],
  ['leaves it elsewhere', (leave: () => Promise<unknown>) => act(async () => void (await leave()))],
])(
  'a member who is done with one group order and takes part in another returns to the first one when they leave: %s',
  async (_, leave) => {
    const app = await invite();
    const { store, startGroup, group, groupOrderId } = app;
    await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
    await store.dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
    // Takes the finished member out of Lunch, which frees them to join Dinner.
    await store.dispatch(leaveGroupIfMemberFinished());
    const { groupOrderId: dinner } = await startGroup('Dinner');
    await store.dispatch(joinGroupOrderThunk({ groupOrderId: dinner, name: 'Ben' }));
    await showPages(app);
    // Opens Lunch while Dinner is in the store, so the ids differ and the prompt appears.
    await act(async () => navigate('QELMember', { groupOrderId }));
    await screen.findByText(/will cancel your current order/);
    await leave(() => store.dispatch(leaveGroupOrder({ moveItems: false })));
    // Leaving Dinner makes the page load Lunch again. The member is found there as finished, which
    // leads to the confirmation page without joining a second time.
    await screen.findByRole('button', { name: 'Update My Group Order' });
    expect(group().groupName).toBe('Lunch');
  },
);

test('an invitation that is opened while another group order ends waits until the member has taken their dishes along', async () => {
  const { show, store, cancel, startGroup, group, groupOrderId } = await invite();
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  // The modal stands beside the navigator, so its message can lie over whichever page is in front.
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
        <Stack.Screen name="QELMember" component={QELMember} />
      </Stack.Navigator>
      <QELGOModal />
    </NavigationContainer>,
  );
  await cancel();
  // The app now knows that Lunch was cancelled but keeps it until the member has answered the
  // message. During that time Dinner counts as another group order.
  await act(() => store.dispatch(getCartData()));
  const { groupOrderId: dinner } = await startGroup('Dinner');
  await act(async () => navigate('QELMember', { groupOrderId: dinner }));
  // The form has loaded but lies behind the message, so the search has to include hidden elements.
  await screen.findByLabelText('Your Name', { includeHiddenElements: true });
  // Two questions at once would compete, and leaving here would lose the dishes that the message
  // offers to take along.
  expect(screen.queryByText(/will cancel your current order/)).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: /^move items/i }));
  // Found without the option for hidden elements this time, which shows that nothing covers the
  // form any more.
  expect(await screen.findByLabelText('Your Name')).toBeTruthy();
  // The member is in no group order now, and the dish has moved to their own cart.
  expect([group(), store.getState().cartReducer.products]).toMatchObject([{}, [{ name: 'Corn Chips' }]]);
});

test('a member who reads that the group order is locked then reads that it was placed', async () => {
  const { show, store, lock, place, groupOrderId } = await invite();
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  await show(<QELGOModal />);
  await lock();
  // The refusal of this dish is how the app learns of the lock.
  await act(async () => void (await store.dispatch(addDishToCart({ productId: 'pro-222' }))));
  await screen.findByText(/locked by the host/);
  await place();
  // The second message has to replace the first, although the member has not closed that one.
  await act(() => store.dispatch(getCartData()));
  await screen.findByText('The host has placed the order, with your items.');
  await act(settled);
  // the message stays until the member closes it, and they are still in the group order
  expect(store.getState().cartReducer).toMatchObject({
    groupOrder: { groupName: 'Lunch' },
    groupOrderStatus: 'COMPLETED',
  });
});

test('a host who opens their own invitation on another phone can try again if the restaurant fails to load', async () => {
  const app = await startMemberApp();
  const { dispatch, signIn, gateway, control } = app;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  // The host's own setup is at a different restaurant than the group order, which is at 20003.
  // Opening the invitation therefore has to load a restaurant.
  dispatch(setConfirmedSetup({ store: central }));
  const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
  // Both phones use the same account, so the person who opens the invitation is its host.
  await otherPhone.signIn();
  const plan = { locationId: '20003', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const { groupOrderId } = (await otherPhone.call('POST', 'cart/group', plan)).data;
  await showPages(app);
  // Fails one request. Trying again gets the usual answer.
  control.answer({ method: 'POST', path: '/location', status: 500 });
  await act(async () => navigate('QELMember', { groupOrderId }));
  await fireEvent.press(await screen.findByRole('button', { name: /try again/i }));
  // The host is a participant already, so a successful load leads to the cart and not to the form.
  await screen.findByText('The cart');
});

test('a host who has cancelled their group order elsewhere does not read that the host did it', async () => {
  const { store, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };
  // Here the app itself is the host, unlike in the tests that start from `invite`.
  await store.dispatch(createGroupOrderCartThunk(order));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
      </Stack.Navigator>
      <QELGOModal />
    </NavigationContainer>,
  );
  // Calls the service directly and passes by the store, so the app still believes in its group
  // order until the next read.
  await groupOrderAPI.cancelGroupOrder(store.getState().cartReducer.groupOrder.groupOrderId ?? '');
  await act(() => store.dispatch(getCartData()));
  // Worded without naming the host as the one who did it, since the reader is the host.
  expect(screen.getByRole('header', { name: 'Your group order has been cancelled.' })).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: /^move items/i }));
  await waitFor(() =>
    expect(store.getState().cartReducer).toMatchObject({ groupOrder: {}, products: [{ name: 'Corn Chips' }] }),
  );
});

// A status of 0 prepares no failure. Both patterns end with `$`, so the second fails if a name
// follows the full stop.
test.each([
  ['reads where that is', 0, /locations\. Larkfield Mill$/],
  ['reads no other name if the restaurant cannot be loaded', 500, /locations\.$/],
])('a member whose dish is missing where the host has moved the group %s', async (_, status, text) => {
  const { show, store, control, moveTo, groupOrderId } = await invite();
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  for (const productId of ['pro-221', 'pro-222']) await store.dispatch(addDishToCart({ productId }));
  await show(<OrderChangeNotice />);
  // The new restaurant does not offer the dip but has the chips.
  await moveTo('20003');
  // Enough failures to cover repeated requests too, so the name stays unknown for the whole test.
  if (status) control.answer({ method: 'POST', path: '/location', status, times: 9 });
  await act(() => store.dispatch(getCartData()));
  expect(screen.getByText('Red Pot Dip')).toBeTruthy();
  // The notice lists what was lost. A dish that moved along must not be in it.
  expect(screen.queryByText('Corn Chips')).toBeNull();
  expect(screen.getByText(text)).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Ok' }));
  await waitFor(() => expect(screen.queryByText('Red Pot Dip')).toBeNull());
});
