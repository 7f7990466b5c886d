/*
 * Checks the payment failure sheet inside a real navigator with two screens. The small Checkout
 * screen owns the sheet and opens it with either a specific reason or the general error text. The
 * test closes it first with Cancel and then with Re-enter, to see which of them leads to the
 * payment page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useSheet } from '@/hooks/useSheet';
import { t } from '@/i18n/translate';
import { startTestApp } from '@/testing/testApp';
import { QELPaymentUnsuccessfulModal } from './QELPaymentUnsuccessfulModal';

const Stack = createNativeStackNavigator();

const Checkout = () => {
  const sheet = useSheet<string>();
  return (
    <>
      <Text onPress={() => void sheet.show('Your card was declined.')}>decline</Text>
      <Text onPress={() => void sheet.show(t('serviceErrorMessages.somethingWentWrong'))}>fail</Text>
      <QELPaymentUnsuccessfulModal sheet={sheet} />
    </>
  );
};

test('shows why a payment failed, and opens the payment page after the sheet has gone', async () => {
  const { show } = startTestApp();
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELCheckout" component={Checkout} />
        <Stack.Screen name="QELPaymentInfo">{() => <Text>choose</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByText('decline'));
  expect(screen.getByText('Your card was declined.')).toBeTruthy();
  await fireEvent.press(screen.getByText('Cancel'));
  // Waiting for the sheet to go first gives the next check its meaning: the payment page is absent
  // after closing, not just hidden behind an open sheet.
  await waitFor(() => expect(screen.queryByText('Cancel')).toBeNull());
  expect(screen.queryByText('choose')).toBeNull();

  // The general text adds nothing to the title, so the modal is expected to swap it for its own
  // message.
  await fireEvent.press(screen.getByText('fail'));
  expect(screen.getByText(t('paymentModal.unableToProcess'))).toBeTruthy();
  await fireEvent.press(screen.getByText('Re-enter'));
  await waitFor(() => expect(screen.getByText('choose')).toBeTruthy());
});
