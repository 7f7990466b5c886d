/*
 * Tests the restaurant search as a whole, with real navigation, the app's store and a controllable
 * server. startSearch prepares a cart at one restaurant, opens the search above an empty cart
 * screen and returns helpers to press elements and read the current page. The tests then make
 * single requests fail or wait and check that cart, selection, address and page still fit
 * together. The order inside startSearch matters, because the cart must exist before the search
 * opens.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { setPhoneLocation } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import type { RouteParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import { QELStoreSearch } from './QELStoreSearch';

/**
 * Stays in the cart in each test; the dip is the dish that gets lost in a move to the mill.
 */
const CHIPS = 'pro-221';
/** The mill does not sell it. */
const DIP = 'pro-222';

const Stack = createNativeStackNavigator<RouteParams>();

/** A guest or member with chips and a dip from Larkfield Central who searches for another restaurant. */
const startSearch = async ({ isMember = false, isLocated = true, failing = '', time = '' } = {}) => {
  // The options describe the situation before the search opens: signed in or not, located or not,
  // one path that fails and a wanted time. Empty strings switch the last two off.
  const app = await startMemberApp();
  setPhoneLocation({ permission: isLocated ? 'granted' : 'prompt', position: { latitude: 41, longitude: -99 } });
  // The second restaurant is skipped. The mill is the third, which is why the tests press the
  // order button with index 2.
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !mill) throw new Error('Two restaurants are needed');
  if (isMember) await app.signIn();
  app.dispatch(setConfirmedSetup({ store: central }));
  // The dishes are added one after the other, so the second request meets a cart that already
  // holds the first dish.
  for (const productId of [CHIPS, DIP]) await app.dispatch(addDishToCart({ productId }));
  if (time) await app.dispatch(setUpOrder({ time }));

  // Set after the cart is prepared, so the failure is left for the search and not used up by the
  // setup.
  if (failing) app.control.answer({ method: 'GET', path: failing, status: 500 });
  const navigation = createNavigationContainerRef<RouteParams>();
  // QELCart comes first in the stack and is therefore the initial route. The search is opened on
  // top of it, so reaching QELCart later shows that the search was finished.
  await app.show(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELCart">{() => null}</Stack.Screen>
        <Stack.Screen name="QELStoreSearch" component={QELStoreSearch} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => navigation.navigate('QELStoreSearch', { changeStore: true }));
  return {
    ...app,
    mill,
    page: () => navigation.getCurrentRoute()?.name,
    // findAllByRole waits until an element with this role and name appears, so callers need no
    // wait of their own. If fewer elements match than the index asks for, nothing is pressed and
    // the failure shows only in a later expectation.
    press: async (role: 'button' | 'checkbox' | 'radio' | 'tab', name: string | RegExp, index = 0) => {
      const elements = await screen.findAllByRole(role, { name });
      if (elements[index]) await fireEvent.press(elements[index]);
    },
  };
};

test('cart and selection move to the chosen restaurant together, or both stay', async () => {
  const { press, page, control, cart, mill } = await startSearch();
  // The refusal is used up by the first press, so the same button succeeds below.
  control.answer({ method: 'PUT', path: 'transfer', status: 400, body: { code: '400.1', message: 'Not there' } });
  await press('button', 'ORDER NOW', 2);
  expect(await screen.findByText('Not there')).toBeTruthy();
  // The selection and the cart's locationId are compared with each other: after the refusal both
  // must still name the same restaurant, and the page must not have changed.
  expect([page(), vxltId(cart())]).toEqual(['QELStoreSearch', cart().Cart.locationId]);

  await press('button', 'ORDER NOW', 2);
  // The dish that the mill does not sell is named in a message, and the page changes only after
  // that message is confirmed.
  expect(await screen.findByText('Red Pot Dip')).toBeTruthy();
  await press('button', 'Ok');
  await waitFor(() => expect(page()).toBe('QELCart'));
  expect([vxltId(cart()), cart().Cart.locationId]).toEqual([mill.vxltId, mill.vxltId]);
});

test('if a move breaks off and the order loses its time, the next press restores it', async () => {
  const { press, page, control, cart, mill } = await startSearch({ time: '2025-01-08T19:00' });
  // Two requests for the time fail, so the move to the mill goes through but the order is left
  // without its time and shows ASAP.
  control.answer({ method: 'PUT', path: 'timewanted', status: 500, times: 2 });
  await press('button', 'ORDER AHEAD', 2);
  await press('button', /^confirm/i);
  await press('button', 'Ok');
  await screen.findByText(/Pickup at Larkfield Mill · ASAP$/);
  // The restaurant no longer changes with this press. Only the time is missing, and the failing
  // answers are used up, so it can now be set.
  await press('button', 'ORDER AHEAD', 2);
  await press('button', /^confirm/i);
  await waitFor(() => expect(page()).toBe('QELCart'));
  // The cart writes the wanted time without dashes in the date and with a space in place of the T.
  expect(cart().Cart).toMatchObject({ locationId: mill.vxltId, desiredTime: '20250108 19:00' });
});

test('a member sees their favourite and recent restaurants, or that they could not be loaded', async () => {
  const { press } = await startSearch({ isMember: true, failing: 'location/recent' });
  // Reads the names in the order shown, so the expectations below check the sorting as well as the
  // content.
  const names = () => screen.getAllByTestId('qelstoresearchitem/location-name-txt').map(({ children }) => children[0]);
  await press('tab', 'saved');
  await waitFor(() => expect(names()).toEqual(['Larkfield Central']));
  await press('tab', 'recents');
  // The button appears because the first request for the recent restaurants failed. Pressing it
  // asks again, and this time the answer arrives.
  await press('button', 'Try Again');
  await waitFor(() => expect(names()).toEqual(['Larkfield Central', 'Larkfield North']));
});

test('the searched place stays until "find my location" has found the phone', async () => {
  // The phone has a position here too, but the permission is still open, so finding it fails.
  const { press } = await startSearch({ isLocated: false });
  // no suggestion fits
  await fireEvent.changeText(screen.getByPlaceholderText(/^street/i), 'nowhere');
  await press('button', /^enable location services/i);
  expect(await screen.findByText(/location share failed/i)).toBeTruthy();
  await press('button', /^close$/i);
  // The message has to be gone first, or the later search for the same text would find the old
  // one.
  await waitFor(() => expect(screen.queryByText(/location share failed/i)).toBeNull());

  await fireEvent.changeText(screen.getByPlaceholderText(/^street/i), 'stonebrook hill');
  await press('button', /^stonebrook hill/i);
  // Gives undefined while the list is empty, so waitFor tries again instead of failing with an
  // error.
  const first = () => screen.queryAllByTestId('qelstoresearchitem/location-name-txt')[0]?.children[0];
  await waitFor(() => expect(first()).toBe('Stonebrook Hill'));
  await press('button', /^find my location/i);
  expect(await screen.findByText(/location share failed/i)).toBeTruthy();
  // Checked right after the failure message: the list must still start with the searched place.
  expect(first()).toBe('Stonebrook Hill');

  setPhoneLocation({ position: { latitude: 41, longitude: -99 } });
  await press('button', /^find my location/i);
  await waitFor(() => expect(first()).toBe('Larkfield Central'));
  // The typed text is cleared once the phone's position has taken the place of the search.
  expect(screen.getByPlaceholderText(/^street/i).props.value).toBe('');
});

test('a member types an address if the phone has no position, and saves it', async () => {
  const { press, user } = await startSearch({ isMember: true });
  await press('radio', /^delivery/i);
  await press('button', /^add new address/i);
  // startSearch had granted the permission. It is withdrawn only now, so just the attempt inside
  // the address entry fails.
  setPhoneLocation({ permission: 'prompt' });
  await press('button', /^find my location/i);
  expect(await screen.findByText(/location share failed/i)).toBeTruthy();

  // Used twice: the first choice leaves an entry in the recent searches, which is then cleared,
  // and the second one is the address that gets saved.
  const type = async () => {
    await fireEvent.changeText(screen.getByPlaceholderText(/^street/i), 'main street');
    await press('button', /^12 Main Street/);
  };
  await type();
  await press('button', /^add new address/i);
  await press('button', 'clear recent searches');
  expect(screen.queryByText(/^recent searches/i)).toBeNull();
  await type();
  await press('checkbox', /^save this address/i);
  // Counted before the press, so the test does not depend on how many addresses the member starts
  // with.
  const known = user().savedAddress.length;
  await press('button', /^deliver here/i);
  await waitFor(() => expect(user().savedAddress).toHaveLength(known + 1));
});

test('a guest who chooses another address while the first one is confirmed is asked about it', async () => {
  const { press, page, control, cart } = await startSearch({ isLocated: false });
  await press('radio', /^delivery/i);
  // Waits for the complete address with state and postcode, so the next press cannot come before
  // the choice has been taken over.
  const choose = async (street: string) => {
    await fireEvent.changeText(screen.getByPlaceholderText(/^street/i), street);
    await press('button', new RegExp(`^12 ${street}`));
    await screen.findByText(new RegExp(`^12 ${street}.* NE 68001$`));
  };
  const { promise: hasChosenAgain, resolve: answer } = Promise.withResolvers<void>();
  // Holds the answer for the first address until the test releases it, which gives time to choose
  // the second one in between.
  control.answer({ method: 'PUT', path: 'deliveryaddress', until: hasChosenAgain });
  await choose('Main Street');
  await press('button', /deliver here$/i);
  // Closes the modal the way the system's back button would, while the first request is still
  // waiting.
  await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  await choose('Alder Street');
  answer();
  const address = () => cart().store.delivery?.deliveryAddress;
  // The late answer puts the first address into the cart, although another one is chosen on screen
  // by now.
  await waitFor(() => expect(address()).toMatch(/^12 Main/));
  await press('button', /deliver here$/i);
  // Only the second confirmation leads to the cart page, and the cart then holds the address
  // chosen last.
  await waitFor(() => expect(page()).toBe('QELCart'));
  expect(address()).toMatch(/^12 Alder/);
});
