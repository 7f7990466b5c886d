import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { t } from '@/i18n/translate';
import { startMemberApp } from '@/testing/startMember';
import { AllergenForm } from './AllergenForm';
import { QELAccountNotification } from './QELAccountNotification';

const Stack = createNativeStackNavigator();

test.each([
  ['allergens', () => <AllergenForm isFromMenu={false} />, /^egg/i, { method: 'POST', path: 'preferences/allergens' }],
  ['messages', QELAccountNotification, /news$/i, { method: 'PUT', path: 'user/profile' }],
])('going back asks about changed %s, but not while they are being saved', async (_, Page, setting, request) => {
  const { signIn, show, control } = await startMemberApp({ brand: 'pomelin' });
  await signIn();
  await show(
    <NavigationContainer initialState={{ routes: [{ name: 'Account' }, { name: 'Page' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Account">{() => <Text>The account</Text>}</Stack.Screen>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));
  await fireEvent.press(await screen.findByRole('switch', { name: setting }));
  await press(/^back$/i);
  await screen.findByText(t('accountLanding.prefernces'));
  await press(/^no$/i);

  const answered = Promise.withResolvers<void>();
  control.answer({ ...request, until: answered.promise });
  await press(/^save/i);
  await press(/^back$/i);
  await waitFor(() => expect(screen.getByText('The account')).toBeTruthy());
  answered.resolve();
});
