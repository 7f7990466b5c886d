/*
 * Checks that a link followed during a sign-up or sign-in asks when it must, and does not lead
 * back into the sign-in. `start` renders the hook beside a stack of empty screens, then swaps the
 * open pages for those a case needs. Its `follow` hands a URL to the recorded listeners, and the
 * tests judge the page in front or the whole stack.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { returnAfterSignIn } from '@/components/account/continueAfterSignIn';
import { replaceOpenScreens, rootNavigation } from '@/hooks/rootNavigation';
import { startMemberApp } from '@/testing/startMember';
import type { Destination } from '@/types/routes';
import { pageIds } from './routes';
import { useIncomingLinks } from './useIncomingLinks';

const Stack = createNativeStackNavigator();
const routes = [
  'QELWelcome',
  'QELSignIn',
  'QELSignUp',
  'QELLetsGetStarted',
  'QELMenu',
  'QELCart',
  'QELProductDetails',
] as const;
/**
 * Does not call the `leave` it receives, like a user who has not answered yet. So the sign-up
 * stays in front whenever the question is asked, which the second expectation relies on.
 */
const ask = jest.fn();
const Links = () => {
  useIncomingLinks(ask);
  return null;
};

/** Opens the pages, and returns the function that follows a link. */
const start = async (pages: Destination[]) => {
  // The spy must exist before the render, because the hook subscribes in an effect. `mockClear`
  // drops the listeners of earlier cases, which `follow` would call too.
  const onUrl = jest.spyOn(Linking, 'addEventListener').mockClear();
  ask.mockClear();
  const app = await startMemberApp();
  await app.show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        {routes.map((name) => (
          <Stack.Screen key={name} name={name} getId={pageIds[name]}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
      <Links />
    </NavigationContainer>,
  );
  await act(() => replaceOpenScreens(...pages));
  const follow = (link: string) =>
    act(async () => {
      for (const [, listener] of onUrl.mock.calls) listener({ url: `diravedovuvoz://${link}` });
    });
  return { ...app, follow };
};

const signUp: Destination[] = [{ route: 'QELSignUp' }, { route: 'QELLetsGetStarted' }];
const cart: Destination = { route: 'QELCart' };
const dish: Destination = { route: 'QELProductDetails', params: { productId: 'pro-221' } };

// Only a page below the sign-up asks. In cart, sign-up, details, cart the last cart has index 3
// and `QELSignUp` 1, so nothing would close; without the upper cart it is 0 < 1.
test.each<[string, string, Destination[], boolean]>([
  ['the cart, where it began', 'cart', [cart, ...signUp], true],
  ['the dish at which it began', 'pdp/pro-221', [dish, ...signUp], true],
  ['another dish', 'pdp/pro-222', [dish, ...signUp], false],
  ['the cart, which is open above it', 'cart', [cart, ...signUp, cart], false],
  ['its first step, which keeps what was typed', 'signup', signUp, false],
])('a link asks before it closes a sign-up: %s', async (_, link, pages, asks) => {
  const { follow } = await start(pages);
  await follow(link);
  expect(ask).toHaveBeenCalledTimes(asks ? 1 : 0);
  expect(rootNavigation.getCurrentRoute()?.name === 'QELLetsGetStarted').toBe(asks);
});

test('a user who follows a link while signing in stays there, and does not go back to the sign-in', async () => {
  const { follow, signIn, dispatch } = await start([{ route: 'QELWelcome' }, { route: 'QELSignIn' }]);
  // Awaited only after the link, so that the link arrives while the sign-in is still running.
  const signedIn = signIn();
  await follow('cart');
  await signedIn;
  await act(() => dispatch(returnAfterSignIn({})));
  expect(rootNavigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['QELMenu', 'QELCart']);
});
