/*
 * Tests navigation on a real native stack whose pages draw nothing and only hand out their
 * `useNavigations` result. Each test opens a pile of pages, calls a navigation function from
 * outside, and compares the names left on the stack. One test covers the pile with a page that
 * stops the app, the other with an ordinary page.
 */
import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { Destination, RouteName } from '@/types/routes';
import {
  coverWith,
  goToSignInStep,
  navigate,
  navigateToTab,
  replaceOpenScreens,
  rootNavigation,
} from './rootNavigation';
import { useNavigations } from './useNavigations';

const Stack = createNativeStackNavigator();
const names = [
  'QELSplash',
  'QELMenu',
  'QELCart',
  'QELCheckout',
  'QELConfirmation',
  'QELSignIn',
  'QELNetworkOffline',
  'QELMaintenance',
  'QELUpdateApp',
] as const satisfies RouteName[];
type Name = (typeof names)[number];

/** How each page navigates, also after it has closed. */
const pages = {} as Record<Name, ReturnType<typeof useNavigations>>;
/**
 * Each render overwrites the entry of its name, and closing leaves it in place, so a test can
 * still call a closed page.
 */
const Page = () => {
  pages[useRoute().name as Name] = useNavigations();
  return null;
};

/**
 * The last name ends up on top. Rendering comes first, because `rootNavigation` has no navigator
 * to act on before that.
 */
const start = async (...open: Name[]) => {
  await render(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} name={name} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => replaceOpenScreens(...open.map((route) => ({ route }) as Destination)));
};
const openPages = () => rootNavigation.getRootState()?.routes.map(({ name }) => name);

/**
 * What happens, how, and the pages left once the offline page has closed. The changes are
 * functions because `pages` is still empty when this table is built. In the first row the
 * confirmation isn't open yet, so `popTo` puts it in the checkout's place.
 */
const changes: [string, () => void, Name[]][] = [
  ['an order is placed', () => pages.QELCheckout.popTo('QELConfirmation'), ['QELMenu', 'QELCart', 'QELConfirmation']],
  ['the checkout leads back', () => pages.QELCheckout.popTo('QELCart'), ['QELMenu', 'QELCart']],
  ['a page is replaced', () => pages.QELCheckout.replaceTo('QELSignIn'), ['QELMenu', 'QELCart', 'QELSignIn']],
  ['a page opens another', () => pages.QELCheckout.navigateTo('QELCart'), ['QELMenu', 'QELCart']],
  ['an answer opens a page', () => navigate('QELCart'), ['QELMenu', 'QELCart']],
  ['an answer leads to a tab', () => navigateToTab('home'), ['QELMenu']],
  [
    'a sign-in goes on',
    () => goToSignInStep({ route: 'QELSignIn' }),
    ['QELMenu', 'QELCart', 'QELCheckout', 'QELSignIn'],
  ],
  ['a session ends', () => replaceOpenScreens({ route: 'QELSignIn' }), ['QELSignIn']],
];

test.each(changes)('nothing gets past a page that stops the app: %s', async (_, change, result) => {
  const below: Name[] = ['QELMenu', 'QELCart', 'QELCheckout'];
  await start(...below);
  await act(() => coverWith('QELNetworkOffline'));
  // The change must not show yet: it is held until the offline page closes, and only then gives
  // `result`.
  await act(change);
  expect(openPages()).toEqual([...below, 'QELNetworkOffline']);
  await act(() => pages.QELNetworkOffline.backHandler());
  expect(openPages()).toEqual(result);

  // These two are not closed here, so the change must leave the pile as it was.
  for (const stop of ['QELMaintenance', 'QELUpdateApp'] as const) {
    await act(() => replaceOpenScreens());
    await act(() => replaceOpenScreens(...below.map((route) => ({ route }) as Destination)));
    await act(() => coverWith(stop));
    await act(change);
    expect(openPages()).toEqual([...below, stop]);
  }
});

test.each<[string, () => void, Name[]]>([
  ['goes back', () => pages.QELCart.backHandler(), ['QELMenu', 'QELSignIn']],
  ['is replaced', () => pages.QELCart.replaceTo('QELCheckout'), ['QELMenu', 'QELCheckout', 'QELSignIn']],
])('a page that is covered by another one changes only itself, and only once: it %s', async (_, change, result) => {
  await start('QELMenu', 'QELCart', 'QELSignIn');
  await act(change);
  expect(openPages()).toEqual(result);
  // The cart page has closed by now, so its key is no longer among the routes and neither call may
  // do anything. Otherwise `popTo` would also close the sign-in page.
  await act(change);
  await act(() => pages.QELCart.popTo('QELMenu'));
  expect(openPages()).toEqual(result);
});
