/*
 * Opens the edit route from a minimal cart screen and checks that each of its three buttons leads
 * back there. The real navigation container is used with the app's root reference, which lets
 * navigate work from outside a component.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { startTestApp } from '@/testing/testApp';
import { EditCartItem } from './EditCartItem';

const Stack = createNativeStackNavigator();

test('every button returns to the cart', async () => {
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
        <Stack.Screen name="EditCartItem" component={EditCartItem} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const name of [/^back/i, 'Update Item', 'Cancel']) {
    // Each press leaves the route, so every round has to open it again before the next button can
    // be found.
    await act(async () => navigate('EditCartItem'));
    await fireEvent.press(screen.getByRole('button', { name }));
    expect(screen.getByText('The cart')).toBeVisible();
  }
});
