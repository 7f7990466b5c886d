/*
 * Checks the two things OwnWindow corrects for a sheet: the top inset and the space for the
 * keyboard. Layout and keyboard events are sent by hand, because no real layout takes place in a
 * test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { startTestApp } from '@/testing/testApp';
import { OwnWindow } from './OwnWindow';

test("an iPhone's card form begins at the top of its window and ends at the keyboard", async () => {
  const { height } = Dimensions.get('window');
  await startTestApp().show(
    <SafeAreaInsetsContext value={{ top: 59, bottom: 34, left: 0, right: 0 }}>
      <OwnWindow>
        <QELTopNavigation title="Card" />
      </OwnWindow>
    </SafeAreaInsetsContext>,
  );
  const view = screen.getByTestId('own-window');
  const styleOf = (element: typeof view) => StyleSheet.flatten(element.props.style);
  // The inset of 59 outside must not reach the title bar, as OwnWindow sets it to 0 for its
  // children.
  expect(styleOf(view.children[0] as typeof view).marginTop).toBe(0);

  // the window starts 69 points below the top of the phone
  await fireEvent(view, 'layout', {
    // KeyboardAvoidingView calls `persist` on the event, so the fake one needs it.
    persist: () => {},
    nativeEvent: { layout: { x: 0, y: 0, width: 390, height: height - 69 } },
  });
  await act(async () => {
    DeviceEventEmitter.emit('keyboardWillShow', {
      duration: 0,
      endCoordinates: { screenY: height - 336, height: 336 },
    });
  });
  // The window's height gives an offset of 69, which makes up for its lower start. Without it the
  // padding would be 336 - 69 = 267, and the keyboard would cover the rest.
  expect(styleOf(view).paddingBottom).toBe(336);
});
