/*
 * Starts slow work on a page, opens the cart before that work has ended, then lets it end and
 * checks that the cart is still on top. Each case brings its own page and presses and, where a
 * request is the slow part, names the request whose answer is held back. One shared body signs a
 * member in, holds that answer, runs the case, opens the cart and releases the answer. The final
 * list of pages also proves that the case's own page has left the stack instead of staying under
 * the cart.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import type { BarcodeCameraProps } from '@/platform/viewProps';
import { QELAddAddressModal } from '@/screens/addressBook/QELAddAddressModal';
import { Home } from '@/screens/home/Home';
import { QELScanCamera } from '@/screens/scan/QELScanCamera';
import { QELOutOfRangeStoreClosedForPickupModal } from '@/screens/stores/QELStoreClosed';
import { QELStoreSearch } from '@/screens/stores/QELStoreSearch';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { onStartOrder } from '@/store/cart/slice';
import { getSavedAddress } from '@/store/user/addresses';
import { setPhoneLocation } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';

/**
 * Filled when the replaced camera renders, so a test can call it only after the scan page is open.
 * Jest lifts the mock below above the imports and accepts outside variables in its factory only if
 * their names begin with "mock".
 */
let mockScan: BarcodeCameraProps['onScanned'];
jest.mock('@/platform/BarcodeCamera', () => ({
  BarcodeCamera: ({ onScanned }: BarcodeCameraProps) => {
    mockScan = onScanned;
    return null;
  },
}));

const Stack = createNativeStackNavigator();
const NoScreen = () => null;
/**
 * Waits for the button, because a page or a question may appear only some time after the step that
 * opens it.
 */
const press = async (name: RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
const openPages = () => rootNavigation.getRootState()?.routes.map(({ name }) => name);

/** A member with a dish from the first restaurant. */
const start = async () => {
  // The order matters: the dish needs a selected restaurant, and the address case reads the saved
  // addresses that are loaded here. The screens are mounted last, so they render with this state
  // from the beginning. QELMenu is the first route and therefore the bottom page in each expected
  // list.
  const app = await startMemberApp();
  await app.signIn();
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  app.dispatch(setConfirmedSetup({ store: stores[0] }));
  await app.dispatch(addDishToCart({ productId: 'pro-221' }));
  await app.dispatch(getSavedAddress());
  await app.show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELMenu" component={NoScreen} />
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="QELScanCamera" component={QELScanCamera} />
        <Stack.Screen
          name="QELOutOfRangeStoreClosedForPickupModal"
          component={QELOutOfRangeStoreClosedForPickupModal}
        />
        <Stack.Screen name="QELStoreSearch" component={QELStoreSearch} />
        <Stack.Screen name="QELAddAddressModal" component={QELAddAddressModal} />
        <Stack.Screen name="QELCart" component={NoScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return { ...app, stores };
};

interface Case {
  /** The late request. */
  late?: { method: string; path: string };
  /**
   * Must return once the work has been started, without waiting for the held answer, which is
   * released only afterwards.
   */
  begin: (app: Awaited<ReturnType<typeof start>>) => Promise<void>;
  /** The pages that stay open below. */
  below?: string[];
}

test.each<[string, Case]>([
  [
    'the points of a receipt are shown',
    {
      // No request is held here. The cart opens once the points are visible, so the check covers
      // what the scan page does after showing them.
      begin: async () => {
        await act(() => navigate('QELScanCamera'));
        await act(async () => mockScan('1000000001'));
        await screen.findByText(/25 points/i);
      },
    },
  ],
  [
    'the order moves to an open restaurant',
    {
      late: { method: 'PUT', path: 'transfer' },
      begin: async ({ stores }) => {
        const params = { closedType: 'TEMPORARILY CLOSED', store: stores[1] } as const;
        await act(() => navigate('QELOutOfRangeStoreClosedForPickupModal', params));
        await press(/^pickup here/i);
      },
    },
  ],
  [
    'the order moves to a restaurant from the search',
    {
      late: { method: 'PUT', path: 'transfer' },
      begin: async () => {
        setPhoneLocation({ position: { latitude: 41, longitude: -99 } });
        await act(() => navigate('QELStoreSearch', { changeStore: true }));
        // Takes the second restaurant in the list. If there were only one, nothing would be
        // pressed, the search page would stay open and the final check would fail.
        const [, north] = await screen.findAllByRole('button', { name: /^order now/i });
        if (north) await fireEvent.press(north);
      },
    },
  ],
  [
    'the order gets a time at which the restaurant is open',
    {
      late: { method: 'PUT', path: 'transfer' },
      begin: async ({ stores, dispatch, setClock }) => {
        // The clock and the restaurant are set before Home opens, so that its button already works
        // with them. The second restaurant replaces the one that the shared start selected.
        setClock('2025-01-09T05:50:00Z');
        dispatch(setConfirmedSetup({ store: stores[1] }));
        dispatch(onStartOrder(true));
        await act(() => navigate('Home'));
        await press(/^start order/i);
        await press(/^yes, confirm/i);
      },
      below: ['Home'],
    },
  ],
  [
    'an address is saved before another message is followed',
    {
      late: { method: 'PUT', path: 'user/address' },
      begin: async ({ user }) => {
        await act(() => navigate('QELAddAddressModal', { id: String(user().savedAddress[0]?.id) }));
        await fireEvent.changeText(await screen.findByLabelText(/^apt/i), 'Floor 2');
        // Leaving the page with an edited field brings up a question, and the answer "yes" sends
        // the held request. The menu was asked for before the cart, so following that earlier wish
        // after saving must not close the cart.
        await act(() => navigate('QELMenu'));
        await press(/^yes$/i);
      },
    },
  ],
])('a message that is pressed while %s opens a page that stays', async (_, { late, begin, below = [] }) => {
  const app = await start();
  const answered = Promise.withResolvers<void>();
  // Registered before the case runs, because the case itself sends the request.
  if (late) app.control.answer({ ...late, until: answered.promise });
  await begin(app);
  await act(() => navigate('QELCart'));
  answered.resolve();
  // Lets everything that follows the answer run before the check. Without it, the list could match
  // before a late navigation has happened. For the case that keeps Home, the result is QELMenu,
  // Home, QELCart.
  await act(settled);
  await waitFor(() => expect(openPages()).toEqual(['QELMenu', ...below, 'QELCart']));
});
