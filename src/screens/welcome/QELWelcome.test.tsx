import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { rootNavigation } from '@/hooks/rootNavigation';
import { startTestApp } from '@/testing/testApp';
import { QELWelcome } from './QELWelcome';

const Stack = createNativeStackNavigator();

test('a user can sign in while a restaurant is being searched, and stays there', async () => {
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

test('a member whose session has expired reads that, whatever else failed', async () => {
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELWelcome" component={QELWelcome} initialParams={{ isSessionExpired: true }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText(/^your session has expired/i);
  await act(async () => showToastOnCurrentScreen({ type: 'error', message: 'Something went wrong' }));
  expect(screen.queryByText('Something went wrong')).toBeNull();
});
