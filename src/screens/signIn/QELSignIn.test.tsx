/*
 * Runs the sign-in page, and in one test the page for a new password, inside small navigators
 * against prepared answers. The tests cover the biometric sign-in at opening, the Facebook button
 * in two settings, and refusals that arrive after the user has left. The last of these holds an
 * answer back until the test releases it, so the order of leaving, answering and signing in is
 * under its control.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useRef } from 'react';
import { Text } from 'react-native';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { settings } from '@/config/settings';
import { rootNavigation } from '@/hooks/rootNavigation';
import { recordedEntries } from '@/platform/recorder';
import { signOutThunk } from '@/store/user/account';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { setBiometricInitialPrompt } from '@/store/user/slice';
import { phone } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import { QELResetPassword } from './QELResetPassword';
import { QELSignIn } from './QELSignIn';

const Stack = createNativeStackNavigator();
/**
 * Takes the place of the page behind or after sign-in. It has a toast area of its own, so a
 * message that arrives late has somewhere to appear.
 */
const Tabs = () => (
  <>
    <Text>The tabs</Text>
    <QELToastMessage ref={useRef<ToastHandle>(null)} />
  </>
);
const ada = { email: 'member@example.com', password: 'Passw0rd!' };

test('a member signs in by face at once; if the password no longer works, it is asked for once', async () => {
  const { dispatch, control, show, cart, user } = await startMemberApp();
  const open = async () => {
    await dispatch(signOutThunk());
    // BiometricSignIn clears this flag whenever it opens, so it has to be set again before each
    // opening.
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
  // Counted after the password sign-in, so that only a prompt raised by opening the page makes up
  // the difference of one.
  const prompts = phone.biometricPrompts;
  const page = await open();
  await screen.findByText('The tabs');
  expect(cart().isLoggedIn).toBe(true);
  expect(phone.biometricPrompts).toBe(prompts + 1);
  await page.unmount();

  // From here on the stored password is refused. The page has to stay, show the address for typing
  // a new password, and turn biometrics off so that the next opening does not try again.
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
  // Finding the button here first shows that the query works, which gives its absence further down
  // a meaning.
  await screen.findByRole('button', { name: /facebook/i });
  await page.unmount();
  jest.replaceProperty(settings, 'NONPROD', 'false');
  await open();
  // Waits until the page is drawn; on an empty screen the check below would pass without proving
  // anything.
  await screen.findByRole('button', { name: /^sign in/i });
  expect(screen.queryByRole('button', { name: /facebook/i })).toBeNull();
});

test.each([
  ['sign-in', QELSignIn, /^sign in$/i, 'auth/token', /is incorrect/],
  ['e-mail for a new password', QELResetPassword, /^reset password$/i, 'password/forgot', /^REFUSED$/],
])('a user who leaves before the %s is refused reads why on the next page', async (_, Page, button, path, reason) => {
  const { show, control, signIn } = await startMemberApp();
  const leaveEarly = async () => {
    // The request stays open until this promise is resolved, which the caller does through the
    // returned answer function.
    const answered = Promise.withResolvers<void>();
    const body = { code: '400', message: 'REFUSED' };
    control.answer({ method: 'POST', path, until: answered.promise, status: 400, body });
    const page = await show(
      <NavigationContainer initialState={{ routes: [{ name: 'QELMenu' }, { name: 'Page' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="QELMenu" component={Tabs} />
          <Stack.Screen name="Page" component={Page} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    await fireEvent.changeText(screen.getByLabelText('Email'), ada.email);
    // The page for a new password has no such field, so the loop does nothing there; a query that
    // insists on a match would throw.
    for (const field of screen.queryAllByLabelText('Password')) await fireEvent.changeText(field, 'Passw0rd');
    await fireEvent.press(screen.getByRole('button', { name: button }));
    // The busy button shows that the request is under way. Leaving earlier could mean that nothing
    // was sent.
    await waitFor(() => expect(screen.getByRole('button', { name: button })).toBeBusy());
    await fireEvent.press(screen.getByRole('button', { name: /^back$/i }));
    await waitFor(() => expect(screen.getByText('The tabs')).toBeTruthy());
    return { page, answer: answered.resolve };
  };
  const { page, answer } = await leaveEarly();
  answer();
  await screen.findByText(reason);
  await page.unmount();
  // The second part concerns signing in by another way in the meantime, which applies only to the
  // sign-in page.
  if (Page !== QELSignIn) return;

  const late = await leaveEarly();
  // The member is signed in before the first attempt is refused, so that refusal no longer matters
  // and must not be shown.
  await signIn();
  late.answer();
  // The recorded failure proves that the late answer was handled, and the empty act lets remaining
  // updates finish. Without both, the text could be missing merely because it had not appeared
  // yet.
  await waitFor(() => expect(recordedEntries('analytics').at(-1)?.data).toMatchObject({ login_step: 'failure' }));
  await act(async () => {});
  expect(screen.queryByText(reason)).toBeNull();
});
