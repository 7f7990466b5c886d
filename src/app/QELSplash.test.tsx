/*
 * Starts the app at the splash screen with something to resume, and checks that going home
 * afterwards leaves only the tabs in the root stack. The store is prepared first, then the
 * navigator is shown and QELSplash chooses the screen by itself. Plain texts take the place of the
 * real screens.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigateToTab, rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setSplashScreen } from '@/store/homepage/slice';
import { startMemberApp } from '@/testing/startMember';
import { operations } from './operations';
import { QELSplash } from './QELSplash';

const Stack = createNativeStackNavigator();

// Each row holds a name, the result of the search for a lost order, and the text expected on
// screen. Both rows host a group order, so the second also shows that a found order goes before
// the cart.
test.each([
  ['the cart of a host', undefined, 'The cart'],
  ['an order whose answer was lost', { orderId: 'found' }, 'The order'],
])('an app that starts with %s has nothing below home afterwards', async (_, placed, text) => {
  // Must be replaced before QELSplash mounts, since it hands `operations` to findFirstScreen.
  jest.spyOn(operations, 'recoverLostOrder').mockReturnValue(async () => placed);
  const { dispatch, signIn, show } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(createGroupOrderCartThunk({ orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 }));
  // Comes last, so that the cart and the group order are in the store before the splash screen
  // looks for its successor.
  dispatch(setSplashScreen(true));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELSplash" component={QELSplash} />
        <Stack.Screen name="QELMenu">{() => <Text>The tabs</Text>}</Stack.Screen>
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
        <Stack.Screen name="QELConfirmation">{() => <Text>The order</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText(text);
  await act(() => navigateToTab('home'));
  // Compares the whole list, so a splash screen, cart or order left below the tabs fails the test.
  expect(rootNavigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['QELMenu']);
});
