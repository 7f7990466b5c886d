/*
 * Checks what happens on leaving a settings page with changes, before a save and during one. above
 * puts the page over a small account screen in a real navigator, so the text 'The account' proves
 * that the page was left. Promises passed to control.answer as until hold the answers back, which
 * keeps a save unfinished for as long as a test needs it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type ComponentType, useRef } from 'react';
import { Text } from 'react-native';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { t } from '@/i18n/translate';
import { startMemberApp } from '@/testing/startMember';
import { AllergenForm } from './AllergenForm';
import { OwnDetails } from './OwnDetails';
import { QELAccountNotification } from './QELAccountNotification';

const Stack = createNativeStackNavigator();

/**
 * Has a toast of its own, since a refusal that arrives after the page above is gone has to appear
 * here.
 */
const Account = () => (
  <>
    <Text>The account</Text>
    <QELToastMessage ref={useRef<ToastHandle>(null)} />
  </>
);

/** The page above the account's. */
const above = (Page: ComponentType) => (
  <NavigationContainer initialState={{ routes: [{ name: 'Account' }, { name: 'Page' }] }}>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Account" component={Account} />
      <Stack.Screen name="Page" component={Page} />
    </Stack.Navigator>
  </NavigationContainer>
);
const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));

// Each row names the switch to press and the request that its save sends, which must match for the
// answer to be held back.
test.each([
  ['allergens', () => <AllergenForm isFromMenu={false} />, /^egg/i, { method: 'POST', path: 'preferences/allergens' }],
  ['messages', QELAccountNotification, /news$/i, { method: 'PUT', path: 'user/profile' }],
])('going back asks about changed %s, but not while they are being saved', async (_, Page, setting, request) => {
  const { signIn, show, control } = await startMemberApp({ brand: 'pomelin' });
  await signIn();
  await show(above(Page));
  await fireEvent.press(await screen.findByRole('switch', { name: setting }));
  await press(/^back$/i);
  await screen.findByText(t('accountLanding.prefernces'));
  await press(/^no$/i);

  // Prepared before save is pressed, so that the request finds the held answer. The second press
  // on back then has to reach the account without a question while the save is still open.
  const answered = Promise.withResolvers<void>();
  control.answer({ ...request, until: answered.promise });
  await press(/^save/i);
  await press(/^back$/i);
  await waitFor(() => expect(screen.getByText('The account')).toBeTruthy());
  answered.resolve();
});

test('going back asks only about details that are not being saved yet, and a refusal is then shown in front', async () => {
  const { signIn, show, control, cart } = await startMemberApp();
  await signIn();
  // Makes a change, saves and confirms it, and returns while the request is still open; calling
  // the returned function lets the answer through. Waiting for the busy button makes sure that the
  // save has begun. refusal can turn the answer into a failure.
  const saveLate = async (change: () => Promise<unknown>, refusal = {}) => {
    const answered = Promise.withResolvers<void>();
    control.answer({ method: 'PUT', path: 'user/profile', until: answered.promise, ...refusal });
    await change();
    await press(/^save$/i);
    await press(/^yes$/i);
    await waitFor(() => expect(screen.getByRole('button', { name: /^save$/i })).toBeBusy());
    return answered.resolve;
  };
  const write = (label: RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  const waitUntilLeft = () => waitFor(() => expect(screen.getByText('The account')).toBeTruthy());

  const page = await show(above(OwnDetails));
  // The first name is on its way when the last name is typed, so going back still has something to
  // ask about. After the yes, both names must end up in the store.
  const answer = await saveLate(() => write(/^first name/i, 'Nina'));
  await write(/^last name/i, 'Later');
  await press(/^back$/i);
  await press(/^yes$/i);
  answer();
  await waitUntilLeft();
  expect(cart().user.userDetails).toMatchObject({ first_name: 'Nina', last_name: 'Later' });

  // Mounts a new navigator, since the old one already shows the account.
  await page.unmount();
  await show(above(OwnDetails));
  const message = 'Phone has already been taken';
  const refuse = await saveLate(() => write(/^phone/i, '(555) 010-7777'), {
    status: 422,
    body: { code: '422', message },
  });
  // Nothing was typed after this save, so going back asks nothing. The refusal is let through only
  // once the account is in front.
  await press(/^back$/i);
  await waitUntilLeft();
  refuse();
  await screen.findByText(t('letsGetStarted.phoneCannotBeUsed'));
});
