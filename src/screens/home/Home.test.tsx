/*
 * These tests run the home page in a real native stack, next to two dummy target screens, and
 * check what guests and members see when content fails, holds odd modules, or no longer fits the
 * restaurant or cart. The shared setup confirms the first restaurant and hands back a function
 * that renders the page later. That leaves each test room to sign in, change the cart or prepare
 * server answers first, since the page asks for its content once it is shown.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OrderChangeNotice } from '@/components/order/OrderChangeNotice';
import { sessionValues } from '@/config/sessionValues';
import { rootNavigation } from '@/hooks/rootNavigation';
import { qelHomePageAPI } from '@/services/content';
import { locationAllAPI } from '@/services/location';
import { addDishToCart, getCartData } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { noteFoundChange } from '@/store/cart/slice';
import { mockModules } from '@/testing/samples/platform';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import { runWith } from '@/testing/trouble';
import type { HomeModule } from '@/types/content';
import { Home } from './Home';

const Stack = createNativeStackNavigator();
const Confirmation = () => <Text>The confirmation</Text>;
const Campaign = () => <Text>The campaign</Text>;

afterEach(() => {
  // The flag sits in a module-level object that outlives a test, so without this reset the group
  // order module would stay enabled for the tests that follow.
  sessionValues.groupOrderFlag = false;
});

/**
 * Rendering is left to the returned open, so a test decides what state the very first render
 * finds.
 */
const start = async () => {
  const app = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // Destructuring a short or missing list gives undefined. Throwing here names the cause and also
  // narrows both values for TypeScript.
  if (!central || !north) throw new Error('Two restaurants are needed');
  app.dispatch(setConfirmedSetup({ store: central }));
  return {
    ...app,
    north,
    // The container takes the rootNavigation ref because code outside the screens navigates
    // through it, and a test reads the current route from it. The notice is a sibling of the
    // stack, so it does not depend on which screen is in front.
    open: () =>
      app.show(
        <NavigationContainer ref={rootNavigation}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="home" component={Home} />
            <Stack.Screen name="QELConfirmation" component={Confirmation} />
            <Stack.Screen name="QELCampaignPromotionalBaner" component={Campaign} />
          </Stack.Navigator>
          <OrderChangeNotice />
        </NavigationContainer>,
      ),
  };
};

test('a failed page can be loaded again, and the guest can order meanwhile', async () => {
  const { control, open } = await start();
  // The failure has to be registered before open, or the first request would get the sample page.
  // It covers one request, so the retry below succeeds.
  control.answer({ method: 'GET', path: 'content/template/homepage?', status: 500 });
  await open();
  const again = await screen.findByRole('button', { name: /try again/i });
  expect(screen.getByRole('button', { name: 'Start Order' })).toBeTruthy();
  await fireEvent.press(again);
  expect(await screen.findByRole('header', { name: 'TEN YEARS OF FIRE' })).toBeTruthy();
});

test('shows only modules that it knows, no invitations to members, and links that lead somewhere', async () => {
  const { control, signIn, open } = await start();
  await signIn();
  // This is set before open because it is a plain value, not store state: changing it after the
  // render would not draw the page again.
  sessionValues.groupOrderFlag = true;
  const base = { updatedAt: '', tac: '', tacLink: '', description: 'Text', image: undefined, badge: [], entity: [] };
  const module = (ui: HomeModule['ui'], title: string, deeplink: string) => ({
    ...base,
    ...{ id: title, ui, title, ctas: [{ text: `Go to ${title}`, deeplink }] },
  });
  // Only some of these may leave a heading: the sign-up invitation goes because the user is a
  // member, and the carousel with an empty entity list has no dishes to show. Gift cards stays,
  // but its link has no target in the app.
  const modules = [
    module('hero_shotGlasses', 'Gift cards', '/giftcards'),
    module('hero_shotGlasses', 'Join us', '/signup'),
    module('single_card_module', '{$Deal.Name}', '/deals'),
    module('1_wide_carousel', 'Nothing yet', ''),
    module('hero_shotGlasses', 'Tacos', '/menu'),
    ...mockModules.modules,
    module('articleModule', 'Together', '/group-order'),
  ];
  control.answer({
    method: 'GET',
    path: 'homepage?',
    body: { code: '200', message: 'OK', data: { ...mockModules, modules } },
  });
  await open();
  await screen.findByRole('header', { name: 'Tacos' });
  const headings = screen.getAllByRole('header').map(({ props }) => props.children);
  // Comparing the whole array checks the order and the absence of other headings as well as the
  // presence of these four.
  expect(headings).toEqual(['Gift cards', 'Tacos', 'THREE NEW SAUCES', 'Together']);
  expect(screen.queryByRole('button', { name: 'Go to Gift cards' })).toBeNull();
});

test('hides recent dishes while it is unknown whether the restaurant has them', async () => {
  const { control, dispatch, signIn, open, north } = await start();
  await signIn();
  await open();
  await screen.findByRole('header', { name: 'Recents' });
  // Registered after the first page has arrived, so it hits the request caused by the change of
  // restaurant. The old modules stay on screen, but no longer count as those of the selected
  // restaurant.
  control.answer({ method: 'GET', path: 'homepage?', status: 500 });
  await act(async () => void dispatch(setConfirmedSetup({ store: north })));
  expect(screen.queryByRole('header', { name: 'Recents' })).toBeNull();
  expect(screen.getByRole('header', { name: 'TEN YEARS OF FIRE' })).toBeTruthy();
});

test('shows the member’s own rewards if the page lists none, and two modules with one id once each', async () => {
  const { control, dispatch, signIn, open, north } = await start();
  await signIn();
  const answer = await qelHomePageAPI.getHomePageTemplate(north.vxltId);
  // All ids become equal to provoke key clashes, and the rewards list is emptied so that the
  // member's own rewards have to fill in.
  const modules = (answer?.data?.modules ?? []).map((module) => ({
    ...module,
    id: 'home',
    ...(module.ui === '2_square_carousel' && { entity: [] }),
  }));
  // The answer must serve the first load and the reload after the restaurant changes, hence more
  // than one use.
  control.answer({
    method: 'GET',
    path: 'homepage?',
    times: 9,
    body: { ...answer, data: { ...answer?.data, modules } },
  });
  await open();
  expect(await screen.findByText('Free side')).toBeTruthy();
  const headings = () => screen.getAllByRole('header').map(({ props }) => props.children);
  const before = headings();
  await act(async () => void dispatch(setConfirmedSetup({ store: north })));
  expect(await screen.findByText('Recents')).toBeTruthy();
  // With clashing keys React could duplicate or drop modules on an update, which would make this
  // list differ from the one before.
  expect(headings()).toEqual(before);
});

test('the campaign opens only when the guest has read which dishes are lost', async () => {
  const { dispatch, open } = await start();
  dispatch(noteFoundChange(['Red Pot Dip']));
  await open();
  await screen.findByText('Red Pot Dip');
  // twice the time after which it would open
  await act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  expect(rootNavigation.getCurrentRoute()?.name).toBe('home');
  // Closing the notice starts the wait for the campaign. The longer timeout is needed because that
  // wait is about as long as the default of findByText, one second.
  await fireEvent.press(screen.getByRole('button', { name: /^ok$/i }));
  await screen.findByText('The campaign', {}, { timeout: 2000 });
});

test('after a move that broke off before the start, the guest reads what is lost and where the order is, and no other sheet opens', async () => {
  const { dispatch, cart, open } = await start();
  const [, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  for (const productId of ['pro-221', 'pro-222']) await dispatch(addDishToCart({ productId }));
  await settled();
  // the cart moves to the mill, which has no dip, but gets no time
  const later = { handoff: 1, store: mill, time: '2025-01-08T19:00' } as const;
  await runWith({ request: 0, is: 'offline' }, () => dispatch(setUpOrder(later)));
  // Confirms that the move really broke off halfway; otherwise the checks below could pass on an
  // ordinary cart.
  expect(cart().unsettled).toBe(true);
  await open();
  await act(async () => void (await dispatch(getCartData())));
  await screen.findByText('Red Pot Dip');
  // The pattern ends in ASAP, so it fails if the requested 19:00 is shown although it was never
  // set.
  screen.getByText(/Pickup at Larkfield Mill · ASAP$/);
  await fireEvent.press(screen.getByRole('button', { name: /^ok$/i }));
  // Pending work gets the chance to open a sheet first. Checking straight away could pass merely
  // because the sheet was not there yet.
  await act(settled);
  expect(screen.queryByText('ORDER INFO')).toBeNull();
});
