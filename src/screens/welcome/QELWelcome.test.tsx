import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { startTestApp } from '@/testing/testApp';
import { QELWelcome } from './QELWelcome';

const Stack = createNativeStackNavigator();

test('while a restaurant is looked for, somebody can still sign in, and stays there', async () => {
  const { control, show } = startTestApp();
  control.answer({ method: 'POST', path: 'cart/getorcreate', delayMs: 500 });
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELWelcome" component={QELWelcome} />
        <Stack.Screen name="QELSignIn">{() => <Text>The sign-in</Text>}</Stack.Screen>
        <Stack.Screen name="QELStoreSearch">{() => <Text>The restaurants</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByRole('button', { name: /continue as guest/i }));
  await screen.findByRole('button', { name: /continue as guest/i, busy: true });
  await fireEvent.press(screen.getByRole('button', { name: /^sign in$/i }));
  await screen.findByText('The sign-in');
  await screen.findByRole('button', { name: /continue as guest/i, busy: false, includeHiddenElements: true });
  expect(rootNavigation.getCurrentRoute()?.name).toBe('QELSignIn');
});
