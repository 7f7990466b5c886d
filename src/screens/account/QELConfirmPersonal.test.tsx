/*
 * Checks where a user with an incomplete account ends up after pressing back: on the screen below,
 * or on the welcome page when there is none. Each case builds the stack from a list of route names
 * and waits for the text of the expected screen. No user details may be left in the store
 * afterwards.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { startMemberApp } from '@/testing/startMember';
import { QELConfirmPersonal } from './QELConfirmPersonal';

const Stack = createNativeStackNavigator();

test.each([
  ['where they were', ['QELConfirmation', 'QELConfirmPersonal'], 'QELConfirmation'],
  ['at the beginning, when that was nowhere', ['QELConfirmPersonal'], 'QELWelcome'],
])('a user who does not complete their account continues %s', async (_, open, next) => {
  const { signIn, show, cart } = await startMemberApp();
  await signIn('incomplete@example.com');
  // The last route in the list is the open one. rootNavigation has to be attached, because the
  // page's fallback replaces the screens without the page's own navigation.
  await show(
    <NavigationContainer ref={rootNavigation} initialState={{ routes: open.map((name) => ({ name })) }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELWelcome">{() => <Text>QELWelcome</Text>}</Stack.Screen>
        <Stack.Screen name="QELConfirmation">{() => <Text>QELConfirmation</Text>}</Stack.Screen>
        <Stack.Screen name="QELConfirmPersonal" component={QELConfirmPersonal} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(await screen.findByRole('button', { name: 'back' }));
  await screen.findByText(next);
  expect(cart().user.userDetails).toBeUndefined();
});
