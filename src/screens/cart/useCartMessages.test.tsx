/*
 * Checks how long a refusal stays on screen when pages change and other messages follow. Two
 * pages, each with its own toast area, run in a real navigator, and the cart page hands its
 * message functions to the test. Refusals go through globalMessages and successes through
 * messages, so the test covers how the two areas work together.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';
import { QELSignedInToast } from '@/components/account/QELSignedInToast';
import { QELToastMessage, showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { startTestApp } from '@/testing/testApp';
import { useCartMessages } from './useCartMessages';

const Stack = createNativeStackNavigator<{ cart: undefined; dish: undefined }>();

/**
 * Set again on each render of the cart page, so the test calls the current functions.
 */
let cartMessages: ReturnType<typeof useCartMessages>;
const Cart = () => {
  cartMessages = useCartMessages();
  return <QELToastMessage ref={cartMessages.toasts} />;
};
const Dish = () => <QELToastMessage ref={null} />;

test('a refused change stays readable when the guest opens or closes a page, or changes another dish', async () => {
  const navigation = createNavigationContainerRef<{ cart: undefined; dish: undefined }>();
  await startTestApp().show(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="cart" component={Cart} />
        <Stack.Screen name="dish" component={Dish} />
      </Stack.Navigator>
      <QELSignedInToast />
    </NavigationContainer>,
  );
  // Switched on only after the app is shown, so that the start runs on real timers.
  jest.useFakeTimers();
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  const refuse = (message: string) => act(() => cartMessages.globalMessages.showRefusal({ code: '400', message }));
  // With hidden set to false, text on a page that is covered does not count as shown.
  const isShown = (message: string) => screen.queryByText(message, { hidden: false }) !== null;

  await refuse('No more chips');
  await act(() => navigation.navigate('dish'));
  expect(isShown('No more chips')).toBe(true);
  await refuse('No more tea');
  await act(() => navigation.goBack());
  // This success comes while the refusal is still fresh, so it has to wait.
  await act(() => cartMessages.messages.showSuccess('Item updated!'));
  await pass(2500);
  expect([isShown('No more tea'), isShown('Item updated!')]).toEqual([true, false]);
  // 3500 ms after the success was requested, it has taken over, although the refusal asks for a
  // timeout of 6000 ms.
  await pass(1000);
  expect([isShown('No more tea'), isShown('Item updated!')]).toEqual([false, true]);

  // another error does not wait, and nothing replaces it later
  await refuse('No more tea');
  await act(() => cartMessages.messages.showSuccess('Item added!'));
  // A newer error takes the place of the refusal at once, and the waiting success must not cover
  // it afterwards.
  await act(() => showToastOnCurrentScreen({ type: 'error', message: 'Closed' }));
  await pass(2500);
  expect([isShown('Closed'), isShown('Item added!')]).toEqual([true, false]);
});
