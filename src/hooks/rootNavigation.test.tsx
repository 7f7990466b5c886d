/*
 * Runs the real navigation helpers against a small stack whose `QELMenu` holds a tab navigator, as
 * the tab actions need. Each test builds a set of open pages, goes through a sign-in and compares
 * the stack that is left. `rootNavigation` is shared by the module, so each test first renders a
 * new container with `start`.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { Destination, RouteName } from '@/types/routes';
import {
  closeSignInPages,
  currentReturnTarget,
  goToSignInStep,
  navigate,
  replaceOpenScreens,
  rootNavigation,
} from './rootNavigation';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const NoScreen = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="rewards" component={NoScreen} />
  </Tab.Navigator>
);

const start = () =>
  render(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        {(['QELMenu', 'QELWelcome', 'QELSignIn', 'QELCart', 'QELConfirmPersonal'] as const).map((name) => (
          <Stack.Screen key={name} name={name} component={name === 'QELMenu' ? Tabs : NoScreen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
/**
 * Gives the innermost route: with the tabs in front it is 'rewards', not 'QELMenu'.
 */
const front = () => rootNavigation.getCurrentRoute()?.name;

test('after signing in on a sheet over a tab, a member returns to the tabs', async () => {
  await start();
  await act(() => goToSignInStep({ route: 'QELConfirmPersonal' }));
  expect(front()).toBe('QELConfirmPersonal');
  await act(() => closeSignInPages({ tab: 'rewards' }));
  expect(front()).toBe('rewards');
});

// Each row has the pages open before the sign-in and those expected after it. In the first,
// removing `QELWelcome` and `QELSignIn` leaves only the cart, so the tabs are put below it.
test.each<[string, RouteName[], RouteName[]]>([
  ['a link led a newcomer to it', ['QELWelcome', 'QELCart'], ['QELMenu', 'QELCart']],
  ['it began over the tabs', ['QELMenu', 'QELCart'], ['QELMenu', 'QELCart']],
  ['another one was left open below', ['QELSignIn', 'QELMenu', 'QELCart'], ['QELMenu', 'QELCart']],
  ['it began over the second page of its kind', ['QELMenu', 'QELCart', 'QELCart'], ['QELMenu', 'QELCart', 'QELCart']],
])('after a sign-in there is a page to go back to: %s', async (_, open, remaining) => {
  await start();
  await act(() => replaceOpenScreens(...open.map((route) => ({ route }) as Destination)));
  // Names alone could not tell a kept cart from a newly opened one; the key can.
  const key = rootNavigation.getCurrentRoute()?.key;
  await act(() => navigate('QELSignIn'));
  expect(front()).toBe('QELSignIn');
  await act(() => closeSignInPages({ route: 'QELCart' }));
  expect(rootNavigation.getRootState()?.routes.map(({ name }) => name)).toEqual(remaining);
  // it has kept what the user did there
  expect(rootNavigation.getCurrentRoute()?.key).toBe(key);
});

test('a page that has closed during the sign-in does not open again without its parameters', async () => {
  await start();
  await act(() => replaceOpenScreens({ route: 'QELMenu' }, { route: 'QELCart' }));
  // Must be read before the sign-in opens: with a sign-in page in front the result is undefined.
  const returnTarget = currentReturnTarget();
  const source = rootNavigation.getCurrentRoute()?.key;
  await act(() => navigate('QELSignIn'));
  // Removes the cart from below the sign-in. A pop acts on the front page unless it has both
  // `source` and the stack's key as `target`.
  await act(() =>
    rootNavigation.dispatch({ ...StackActions.pop(), source, target: rootNavigation.getRootState()?.key }),
  );
  await act(() => returnTarget && closeSignInPages(returnTarget));
  expect(rootNavigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['QELMenu']);
});
