/*
 * Mounts a footer in `AboveKeyboard` with a fixed bottom inset of 34 and emits keyboard events, to
 * see the footer's padding shrink and grow back.
 */
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Footer } from '@/components/Footer';
import { startTestApp } from '@/testing/testApp';
import { AboveKeyboard } from './AboveKeyboard';

test("a page's button stands on the keyboard, without the room that the phone's lower edge needs", async () => {
  await startTestApp().show(
    <SafeAreaInsetsContext value={{ top: 59, bottom: 34, left: 0, right: 0 }}>
      <AboveKeyboard>
        <Footer>
          <Text>Add card</Text>
        </Footer>
      </AboveKeyboard>
    </SafeAreaInsetsContext>,
  );
  // Finds the button anew at each call, since its style changes with the keyboard.
  const roomBelow = () => StyleSheet.flatten(screen.getByText('Add card').parent?.props.style).paddingBottom;
  const keyboard = (change: 'Show' | 'Hide') =>
    act(async () => void DeviceEventEmitter.emit(`keyboardWill${change}`, { duration: 0, endCoordinates: {} }));
  // The inset of 34 and the 16 that remain above the keyboard: 34 + 16 = 50.
  expect(roomBelow()).toBe(50);
  await keyboard('Show');
  expect(roomBelow()).toBe(16);
  await keyboard('Hide');
  expect(roomBelow()).toBe(50);
});
