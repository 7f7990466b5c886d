/*
 * Tests how long a toast stays, on which page it appears and which message wins when two compete.
 * Some tests speak to one toast area through its ref; others use the helpers that look for the
 * area in front. Tab navigators keep a visited page mounted behind another one, which is what
 * makes finding the right area worth testing.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useRef } from 'react';
import { isSecondTap } from '@/hooks/secondTap';
import { startTestApp } from '@/testing/testApp';
import { showWelcomeToast } from './account/QELSignedInToast';
import {
  globalToastArea,
  QELToastMessage,
  showToastInArea,
  showToastOnCurrentScreen,
  type ToastHandle,
} from './QELToastMessage';

test('each toast has its full time, whatever was shown before', async () => {
  const { show } = startTestApp();
  const toastArea = createRef<ToastHandle>();
  await show(<QELToastMessage ref={toastArea} />);
  jest.useFakeTimers();
  // Moves the fake clock inside act, so that React has drawn the effect of an expired timer before
  // the next check.
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  const fire = (message: string) => act(() => toastArea.current?.toast({ message }));

  await fire('Item added!');
  await pass(2500);
  await fire('Something went wrong.');
  await pass(2500);
  // Five seconds have passed since the first toast but just 2.5 since the second. If the first
  // one's timer were still running, it would have removed the second.
  expect(screen.queryByText('Item added!')).toBeNull();
  expect(screen.getByText('Something went wrong.')).toBeTruthy();

  // Passes its own time to the tap check, independent of the fake clock. The point stays the same,
  // so only the time differs between the taps.
  const tap = (time: number) => isSecondTap({ x: 330, y: 90, time });
  expect(tap(1000)).toBe(false);
  await fireEvent.press(screen.getByRole('button', { name: 'close' }));
  expect(screen.queryByRole('alert')).toBeNull();
  // a double tap does not press what was below the message
  expect(tap(1200)).toBe(true);
  // The same message again, after a close by hand. The closed toast's timer must be gone too, or
  // it would cut this one short.
  await fire('Something went wrong.');
  await pass(2500);
  expect(screen.getByText('Something went wrong.')).toBeTruthy();
  // Now 4000 ms since the toast was fired, which is enough for it to disappear by itself.
  await pass(1500);
  expect(screen.queryByRole('alert')).toBeNull();
});

const Tab = createBottomTabNavigator<{ first: undefined; second: undefined }>();

/**
 * Each page makes its own ref, so no test can address it directly. First uses a shared ref
 * instead, which lets a test send a message to that tab on purpose.
 */
const Page = () => <QELToastMessage ref={useRef<ToastHandle>(null)} />;
const first = createRef<ToastHandle>();
const First = () => <QELToastMessage ref={first} />;

test('a late message appears on the tab in front, whichever was opened last and whichever it is for', async () => {
  const navigation = createNavigationContainerRef<{ first: undefined; second: undefined }>();
  await startTestApp().show(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator>
        <Tab.Screen name="first" component={First} />
        <Tab.Screen name="second" component={Page} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  // Going to the second tab and back leaves the first in front although the second was mounted
  // last. Picking the newest area would therefore show the message on a hidden tab.
  await act(async () => navigation.navigate('second'));
  await act(async () => navigation.navigate('first'));
  await act(async () => showToastOnCurrentScreen({ message: 'Earned' }));
  // text on a hidden tab does not count
  expect(screen.getByText('Earned', { hidden: false })).toBeTruthy();
  await act(async () => navigation.navigate('second'));
  // Addressed to the first tab while the second is in front: the message must go where the user
  // can see it.
  await act(async () => showToastInArea(first, { type: 'error', message: 'Sold out' }));
  expect(screen.getByText('Sold out', { hidden: false })).toBeTruthy();
});

// The rows differ only in the links. Without any, the message is gone on return; with a link to
// press, it is still there.
test.each([
  ['a failed press is over', undefined, null],
  ['a next step is still offered', [{ text: 'Change time', onPress: () => {} }], 'Try again'],
])('when the user returns to a page, %s', async (_, links, message) => {
  const navigation = createNavigationContainerRef<{ first: undefined; second: undefined }>();
  await startTestApp().show(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator>
        <Tab.Screen name="first" component={First} />
        <Tab.Screen name="second" component={Page} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  // staysOpen rules out the timer, so a message that is missing later was removed by the change of
  // tab.
  await act(async () => showToastInArea(first, { type: 'error', message: 'Try again', staysOpen: true, links }));
  expect(screen.getByText('Try again')).toBeTruthy();
  await act(async () => navigation.navigate('second'));
  await act(async () => navigation.navigate('first'));
  // A missing element gives undefined, which becomes null here to match the first row.
  expect(screen.queryByText('Try again')?.props.children ?? null).toBe(message);
});

test('the reason for a sign-out stays, even if the failure of the last press arrives before it is drawn', async () => {
  const toastArea = createRef<ToastHandle>();
  await startTestApp().show(<QELToastMessage ref={toastArea} />);
  // Both calls share one act, so nothing is drawn between them. The priority must therefore count
  // from the moment of the call, not from when the toast is on screen.
  await act(async () => {
    toastArea.current?.toast({ type: 'error', message: 'Your session has expired', hasPriority: true });
    showToastOnCurrentScreen({ type: 'error', message: 'Something went wrong' });
  });
  expect(screen.getByText('Your session has expired')).toBeTruthy();
});

// Two areas are mounted, a page's own and the global one, so the rule has to hold across both and
// not just within one.
test('a new member can read their welcome, which only an error replaces', async () => {
  await startTestApp().show(
    <>
      <Page />
      <QELToastMessage ref={globalToastArea} />
    </>,
  );
  await act(async () => showWelcomeToast(true));
  // An ordinary message is dropped while the welcome is showing.
  await act(async () => showToastOnCurrentScreen({ message: 'Favorite added' }));
  expect(screen.getByText(/^you’re in/i)).toBeTruthy();
  expect(screen.queryByText('Favorite added')).toBeNull();
  // An error matters more than the welcome, so it takes its place and the two are not shown
  // together.
  await act(async () => showToastOnCurrentScreen({ type: 'error', message: 'Something went wrong' }));
  expect(screen.queryByText(/^you’re in/i)).toBeNull();
  expect(screen.getByText('Something went wrong')).toBeTruthy();
});
