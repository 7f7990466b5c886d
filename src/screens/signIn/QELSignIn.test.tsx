import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { settings } from '@/config/settings';
import { rootNavigation } from '@/hooks/rootNavigation';
import { signOutThunk } from '@/store/user/account';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { setBiometricInitialPrompt } from '@/store/user/slice';
import { phone } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import { QELSignIn } from './QELSignIn';

const Stack = createNativeStackNavigator();
const Tabs = () => <Text>The tabs</Text>;
const ada = { email: 'member@example.com', password: 'Passw0rd!' };

test('a member signs in by face at once; if the password no longer works, it is asked for once', async () => {
  const { dispatch, control, show, cart, user } = await startMemberApp();
  const open = async () => {
    await dispatch(signOutThunk());
    dispatch(setBiometricInitialPrompt({ isShowBioMetricInitialPrompt: true }));
    return show(
      <NavigationContainer ref={rootNavigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="QELSignIn" component={QELSignIn} />
          <Stack.Screen name="QELMenu" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  };
  await dispatch(signInUserWithMailPassword(ada, 'Sign In', true));
  const prompts = phone.biometricPrompts;
  const page = await open();
  await screen.findByText('The tabs');
  expect(cart().isLoggedIn).toBe(true);
  expect(phone.biometricPrompts).toBe(prompts + 1);
  await page.unmount();

  control.answer({ method: 'POST', path: '/token', status: 400, body: { code: '400', message: 'No.' } });
  await open();
  await screen.findByText(/is incorrect/);
  await screen.findByDisplayValue(ada.email);
  expect(user().isBiometricsEnabled).toBe(false);
});

test('a release offers no Facebook sign-in while its library is missing', async () => {
  const { show } = await startMemberApp();
  const open = () =>
    show(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="QELSignIn" component={QELSignIn} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  const page = await open();
  await screen.findByRole('button', { name: /facebook/i });
  await page.unmount();
  jest.replaceProperty(settings, 'NONPROD', 'false');
  await open();
  await screen.findByRole('button', { name: /^sign in/i });
  expect(screen.queryByRole('button', { name: /facebook/i })).toBeNull();
});
