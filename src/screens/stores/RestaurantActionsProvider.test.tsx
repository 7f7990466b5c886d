/*
 * Tests the provider of restaurant actions through two real list items in a small navigator, with
 * a menu and a sign-in page that render nothing. The provider's handlers are replaced by recorders
 * that write to one list, which also receives the toast messages, so a test can compare what
 * happened and in what order. A recorded action stays pending until the test calls finish, which
 * makes the busy state of the buttons visible. The later tests cover the favourite, for a member
 * and for a guest who is sent to sign in.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ToastOptions } from '@/components/QELToastMessage';
import { closeSignInPages, rootNavigation } from '@/hooks/rootNavigation';
import { t } from '@/i18n/translate';
import { locationAllAPI } from '@/services/location';
import { getSavedStoreListBasedOnUser } from '@/store/user/stores';
import { startMemberApp } from '@/testing/startMember';
import { readFromOldCopy } from '@/testing/testApp';
import type { RouteParams } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { QELSearchItem } from './QELSearchItem';
import { RestaurantActionsProvider } from './RestaurantActionsProvider';

const Stack = createNativeStackNavigator<RouteParams>();

/** Larkfield Central is always open, and the favourite of the member who signs in. North opens at eleven. */
const startList = async ({ now = '2025-01-08T18:00:00.000Z', isStoreChange = false } = {}) => {
  const app = await startMemberApp({ now });
  // The restaurants come from the app's own location service. If fewer than two arrive, the error
  // below explains the failure better than a missing button would.
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const [central, north] = stores;
  if (!central || !north) throw new Error('Two restaurants are needed');
  const events: string[] = [];
  const ends: (() => void)[] = [];
  // Builds a handler that notes its name, the restaurant and, for an order ahead, the earliest
  // time, as in "ahead Larkfield North 2025-01-08T12:45". Absent parts are dropped. Its promise
  // resolves when finish runs.
  const record = (what: string) => (store: StoreLocation, times?: { earliest: string }) => {
    events.push([what, store.locationName, times?.earliest].filter(Boolean).join(' '));
    return new Promise<void>((done) => ends.push(done));
  };
  const list = () => (
    <RestaurantActionsProvider
      isStoreChange={isStoreChange}
      onSelect={record('select')}
      onOrderNow={record('now')}
      onOrderAhead={record('ahead')}
      handleToast={({ message }: ToastOptions) => events.push(message)}
      returnTo={{ route: 'QELStoreSearch' }}
    >
      <QELSearchItem listItem={central} />
      <QELSearchItem listItem={north} />
    </RestaurantActionsProvider>
  );
  await app.show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator initialRouteName="QELStoreSearch">
        <Stack.Screen name="QELMenu">{() => null}</Stack.Screen>
        <Stack.Screen name="QELStoreSearch">{list}</Stack.Screen>
        <Stack.Screen name="QELSignIn">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The index counts matching buttons from the top of the screen: 0 is Larkfield Central and 1 is
  // Larkfield North when both show the button.
  const press = async (name: string | RegExp, index = 0) => {
    const button = screen.getAllByRole('button', { name })[index];
    if (!button) throw new Error(`${name} is not there`);
    await fireEvent.press(button);
  };
  // Taking the resolvers out of the list means that a second finish does not call them again. The
  // act lets the provider clear its busy state before the next press.
  return { ...app, events, press, finish: () => act(async () => ends.splice(0).map((end) => end())) };
};

// A store change lets a guest order directly. The second and third presses come while the first
// handler is pending, so they leave no event; after finish the buttons respond again.
test('handles one press at a time', async () => {
  const { events, press, finish } = await startList({ isStoreChange: true });
  await press('ORDER NOW');
  await press('ORDER NOW', 1);
  await press('ORDER AHEAD');
  expect(events).toEqual(['now Larkfield Central']);
  await finish();
  await press('ORDER AHEAD', 1);
  expect(events).toEqual(['now Larkfield Central', 'ahead Larkfield North 2025-01-08T12:45']);
});

// This guest can't order directly, so an open restaurant is merely selected. The same button on
// the closed one leads to a sheet, whose button then orders ahead.
test('a guest can order for later from a closed restaurant, also from its details', async () => {
  const { events, press, finish } = await startList({ now: '2025-01-08T15:00:00.000Z' });
  await press('Select Location');
  expect(events).toEqual(['select Larkfield Central']);
  await finish();
  await press('Select Location', 1);
  await press('ORDER FOR LATER');
  expect(events.slice(1)).toEqual(['ahead Larkfield North 2025-01-08T11:15']);
});

// The press on ORDER NOW leaves no "now" event, because the provider checks the restaurant first
// and opens the sheet instead of calling the handler.
test('no order for now starts shortly before closing, when the checkout would refuse it', async () => {
  // North closes at nine
  const { events, press } = await startList({ now: '2025-01-09T02:40:00.000Z', isStoreChange: true });
  await press('ORDER NOW', 1);
  await screen.findByText('This location isn’t accepting online orders at this time.');
  await press('ORDER FOR LATER');
  expect(events).toEqual(['ahead Larkfield North 2025-01-09T11:45']);
});

// The first sheet has to be closed before the second opens, so that the count covers one
// restaurant: two handoffs for Central, one for North.
test('the details of a restaurant list its handoffs', async () => {
  const { press } = await startList();
  const handoffs = () =>
    screen.getAllByTestId(/qelstoredetailsmodal\/(PickUp|Delivery)/).map(({ children }) => children[0]);
  await press(/^more info/);
  expect(handoffs()).toHaveLength(2);
  await press('back');
  await press(/^more info/, 1);
  expect(handoffs()).toHaveLength(1);
});

const SAVE = 'Add to favorite unselected';
const SAVED = 'Add to favorite selected';
const LIMIT = 'Sorry, you can only save 1 restaurant at a time.';

// Central is the favourite at first, so the one unselected button belongs to North and index 0
// finds it. After the removal both are unselected, and North is at index 1.
test('a member has one favourite, and reads the result of a change', async () => {
  const { events, press, control, dispatch, signIn } = await startList();
  // Splicing empties the list, so each call sees the messages since the previous one. While
  // nothing has arrived, a retry loses nothing.
  const expectMessage = (message: string) => waitFor(() => expect(events.splice(0)).toEqual([message]));
  await act(signIn);
  readFromOldCopy('user/location/favourite');
  await act(() => dispatch(getSavedStoreListBasedOnUser()));
  await press(SAVE);
  await expectMessage(LIMIT);
  // The failure applies to one request: the same press succeeds the second time. The button must
  // still read as selected in between, or that press would not find it.
  control.answer({ method: 'DELETE', path: 'user/location/favourite/20001', status: 500 });
  await press(SAVED);
  await expectMessage(t('serviceErrorMessages.somethingWentWrong'));
  await press(SAVED);
  await expectMessage('Removed from favorites!');
  await press(SAVE, 1);
  await expectMessage('Location Saved!');
  expect(screen.getAllByRole('button', { name: SAVED })).toHaveLength(1);
});

/**
 * Waiting for the route matters, because the tests go on to sign in or go back from that page.
 */
const goToSignIn = async () => {
  await fireEvent.press(await screen.findByText('Already have an account? Sign in'));
  await waitFor(() => expect(rootNavigation.getCurrentRoute()?.name).toBe('QELSignIn'));
};

// With index 0 the guest saves Central, which the account has already, so no alert appears. With
// index 1 they save North, and the limit message follows.
test.each([
  ['is there already', 0, undefined],
  ['would be a second one', 1, LIMIT],
])(
  'a guest’s favourite waits for the sign-in, from where the details open again, and %s',
  async (_, index, message) => {
    const { press, getState, signIn } = await startList();
    await press(/^more info/, index);
    // The list behind the sheet still has its two buttons at 0 and 1, so 2 is the one in the
    // details.
    await press(SAVE, 2);
    await goToSignIn();
    expect(screen.queryByText('RESTAURANT INFO')).toBeNull();
    await act(signIn);
    // The sign-in has to come first: on regaining focus the provider reads the token once, and
    // saves the favourite only if it is there.
    await act(() => closeSignInPages({ route: 'QELStoreSearch' }));
    expect(await screen.findByText('RESTAURANT INFO')).toBeTruthy();
    await waitFor(() => expect(getState().locationReducer.savedLocation).toHaveLength(1));
    if (message) expect(await screen.findByText(message)).toBeTruthy();
    else expect(screen.queryByRole('alert')).toBeNull();
  },
);

// The guest is back before signing in, so the provider finds no token and drops the request. The
// sign-in that follows must not revive it, which the empty list of messages confirms.
test('a guest who returns without signing in has saved nothing', async () => {
  const { events, press, dispatch, signIn } = await startList();
  await press(SAVE, 1);
  await goToSignIn();
  await act(() => rootNavigation.goBack());
  await act(signIn);
  await act(() => dispatch(getSavedStoreListBasedOnUser()));
  expect(events).toEqual([]);
});
