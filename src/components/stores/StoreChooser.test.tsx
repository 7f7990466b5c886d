/*
 * Runs the chooser with two real list items inside a small navigator, and checks what reaches its
 * callbacks. The callbacks write to one list, `heard`, and their promises stay open until a test
 * calls `finish`, which makes the busy state observable. Buttons are found by their accessible
 * name and their place on the screen, so the order of the restaurants matters: Central is 0 and
 * North is 1. Favourites run against the test app's answers, including the way to the sign-in and
 * back.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { leaveEntrance, rootNavigation } from '@/hooks/rootNavigation';
import { t } from '@/i18n/translate';
import { locationAllAPI } from '@/services/location';
import { getSavedStoreListBasedOnUser } from '@/store/user/stores';
import { startMemberApp } from '@/testing/startMember';
import type { RouteParams } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import type { Toast } from '../QELToastMessage';
import { QELSearchItem } from './QELSearchItem';
import { StoreChooser } from './StoreChooser';

const Stack = createNativeStackNavigator<RouteParams>();

/** Larkfield Central is always open, and the favourite of the member who signs in. North opens at eleven. */
const startList = async ({ now = '2025-01-08T18:00:00.000Z', isStoreChange = false } = {}) => {
  const app = await startMemberApp({ now });
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const [central, north] = stores;
  if (!central || !north) throw new Error('Two restaurants are needed');
  const heard: string[] = [];
  const ends: (() => void)[] = [];
  // Makes a callback that notes its label, the restaurant and, for an order ahead, the earliest
  // time, as in "ahead Larkfield North 2025-01-08T12:45". Its promise stays pending, so the press
  // remains at work.
  const hear = (what: string) => (store: StoreLocation, times?: { earliest: string }) => {
    heard.push([what, store.locationName, times?.earliest].filter(Boolean).join(' '));
    return new Promise<void>((done) => ends.push(done));
  };
  const list = () => (
    <StoreChooser
      isStoreChange={isStoreChange}
      onSelect={hear('select')}
      onOrderNow={hear('now')}
      onOrderAhead={hear('ahead')}
      handleToast={({ message }: Toast) => heard.push(message)}
      returnTo={{ route: 'QELStoreSearch' }}
    >
      <QELSearchItem listItem={central} />
      <QELSearchItem listItem={north} />
    </StoreChooser>
  );
  // The chooser waits for this screen to regain focus after a sign-in, so it needs real
  // navigation. The shared ref lets the tests read the current route and go back.
  await app.show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator initialRouteName="QELStoreSearch">
        <Stack.Screen name="QELMenu">{() => null}</Stack.Screen>
        <Stack.Screen name="QELStoreSearch">{list}</Stack.Screen>
        <Stack.Screen name="QELSignIn">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // `place` counts the buttons of that name from the top. A missing one throws, so that a press
  // can't silently do nothing.
  const press = async (name: string | RegExp, place = 0) => {
    const found = screen.getAllByRole('button', { name })[place];
    if (!found) throw new Error(`${name} is not there`);
    await fireEvent.press(found);
  };
  // Ends all pending callbacks. Taking them out of the list resolves each once, and `act` lets the
  // resulting renders finish.
  return { ...app, heard, press, finish: () => act(async () => ends.splice(0).map((end) => end())) };
};

test('handles one press at a time', async () => {
  // A guest sees the order buttons only because the restaurant of an order is being changed.
  const { heard, press, finish } = await startList({ isStoreChange: true });
  await press('ORDER NOW');
  // This press and the next come while the first is still at work, so neither may leave a trace in
  // `heard`.
  await press('ORDER NOW', 1);
  await press('ORDER AHEAD');
  expect(heard).toEqual(['now Larkfield Central']);
  await finish();
  await press('ORDER AHEAD', 1);
  expect(heard).toEqual(['now Larkfield Central', 'ahead Larkfield North 2025-01-08T12:45']);
});

test('a guest can order for later from a closed restaurant, also from its details', async () => {
  const { heard, press, finish } = await startList({ now: '2025-01-08T15:00:00.000Z' });
  await press('Select Location');
  expect(heard).toEqual(['select Larkfield Central']);
  // Without this, the selection of Central would still be at work and the next press would be
  // ignored.
  await finish();
  await press('Select Location', 1);
  await press('ORDER FOR LATER');
  // Only the order ahead follows the first entry: selecting the closed North must not reach
  // `onSelect`.
  expect(heard.slice(1)).toEqual(['ahead Larkfield North 2025-01-08T11:15']);
});

test('no order for now starts shortly before closing, when the checkout would refuse it', async () => {
  // North closes at nine
  const { heard, press } = await startList({ now: '2025-01-09T02:40:00.000Z', isStoreChange: true });
  // It is 20:40 at the restaurant, twenty minutes before closing. The sheet has to appear instead
  // of a call to `onOrderNow`.
  await press('ORDER NOW', 1);
  await screen.findByText('This location isn’t accepting online orders at this time.');
  await press('ORDER FOR LATER');
  // Today's times are over, so the earliest one lies on the next day.
  expect(heard).toEqual(['ahead Larkfield North 2025-01-09T11:45']);
});

test('the details of a restaurant list its handoffs', async () => {
  const { press } = await startList();
  // Reads the text of each handoff shown in the details: two for Central, one for North.
  const ways = () =>
    screen.getAllByTestId(/qelstoredetailsmodal\/(PickUp|Delivery)/).map(({ children }) => children[0]);
  await press(/^more info/);
  expect(ways()).toHaveLength(2);
  await press('back');
  await press(/^more info/, 1);
  expect(ways()).toHaveLength(1);
});

const SAVE = 'Add to favorite unselected';
const SAVED = 'Add to favorite selected';
const LIMIT = 'Sorry, you can only save 1 restaurant at a time.';

// The steps build on each other: each starts from the favourite that the one before left behind.
test('a member has one favourite, and reads the result of a change', async () => {
  const { heard, press, control, dispatch, signIn } = await startList();
  // Emptying the record at each look leaves only newer messages for the next call.
  const tells = (message: string) => waitFor(() => expect(heard.splice(0)).toEqual([message]));
  await act(signIn);
  await act(() => dispatch(getSavedStoreListBasedOnUser()));
  // Central is already saved, so the first unselected heart is North's, and pressing it would make
  // a second favourite.
  await press(SAVE);
  await tells(LIMIT);
  // Only the next removal fails: the same press succeeds when it is repeated below.
  control.answer({ method: 'DELETE', path: 'user/location/favourite/20001', status: 500 });
  await press(SAVED);
  await tells(t('serviceErrorMessages.somethingWentWrong'));
  await press(SAVED);
  await tells('Removed from favorites!');
  // After the removal both hearts are unselected, so North's is now at 1.
  await press(SAVE, 1);
  await tells('Location Saved!');
  expect(screen.getAllByRole('button', { name: SAVED })).toHaveLength(1);
});

const goToSignIn = async () => {
  await fireEvent.press(await screen.findByText('Already have an account? Sign in'));
  await waitFor(() => expect(rootNavigation.getCurrentRoute()?.name).toBe('QELSignIn'));
};

// Each row gives the end of the title, the restaurant's place and the expected message. Central is
// the member's favourite already, so nothing needs telling; North runs into the limit.
test.each([
  ['is there already', 0, undefined],
  ['would be a second one', 1, LIMIT],
])('a guest’s favourite waits for the sign-in, from where the details open again, and %s', async (_, place, told) => {
  const { press, getState, signIn } = await startList();
  await press(/^more info/, place);
  // The hearts of the two list items are 0 and 1; the one in the open details comes after them.
  await press(SAVE, 2);
  await goToSignIn();
  expect(screen.queryByText('RESTAURANT INFO')).toBeNull();
  await act(signIn);
  // Returning to the search screen gives it focus, which is what the chooser waits for before it
  // reopens the details and saves.
  await act(() => leaveEntrance({ route: 'QELStoreSearch' }));
  expect(await screen.findByText('RESTAURANT INFO')).toBeTruthy();
  await waitFor(() => expect(getState().locationReducer.savedLocation).toHaveLength(1));
  if (told) expect(await screen.findByText(told)).toBeTruthy();
  else expect(screen.queryByRole('alert')).toBeNull();
});

test('a guest who returns without signing in has saved nothing', async () => {
  const { heard, press, dispatch, signIn } = await startList();
  await press(SAVE, 1);
  await goToSignIn();
  // The guest comes back without a token, so the wish is dropped. The later sign-in must not
  // revive it.
  await act(() => rootNavigation.goBack());
  await act(signIn);
  await act(() => dispatch(getSavedStoreListBasedOnUser()));
  // Neither a saved favourite nor a refused one was announced.
  expect(heard).toEqual([]);
});
