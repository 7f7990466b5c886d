/*
 * Drives the sheet through several ways of closing: a request from the system, leaving the page
 * and the end of the session. A small screen offers two sheets in turn, and their callbacks write
 * to a shared list, so a test can check the order of the calls as well as what is visible. One
 * more test simulates an iPhone that refuses to open a sheet for a while.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { setIsSessionExpired } from '@/store/user/slice';
import { phone } from '@/testing/phone';
import { startTestApp } from '@/testing/testApp';
import { QELModal } from './QELModal';

/**
 * Shared by the tests, so it is emptied before each one; otherwise the exact comparisons would see
 * calls from an earlier test.
 */
const events: string[] = [];
beforeEach(() => {
  events.length = 0;
});

/** Two questions. The second one waits until the first has gone. */
const Screen = () => {
  // A single state names the open sheet, so the screen never asks for both at once.
  const [open, setOpen] = useState<'first' | 'second' | ''>('first');
  const sheet = (name: 'first' | 'second') => (
    <QELModal
      isVisible={open === name}
      onClose={() => {
        events.push(`${name} closes`);
        setOpen('');
      }}
      onModalHide={() => {
        events.push(`${name} is gone`);
        // The second sheet is requested here and not in onClose, because the first one may still
        // be on its way out at that point.
        if (name === 'first') setOpen('second');
      }}
      Content={<Text>{name}</Text>}
    />
  );
  return (
    <>
      {sheet('first')}
      {sheet('second')}
    </>
  );
};

test('a sheet closes once, and the next one opens when it is gone', async () => {
  await startTestApp().show(<Screen />);
  expect(screen.queryByText('second')).toBeNull();
  // The event a native modal sends when the system asks it to close, for example with Android's
  // back button.
  await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  expect(events).toEqual(['first closes', 'first is gone']);
  expect(screen.queryByText('first')).toBeNull();
  expect(screen.getByText('second')).toBeTruthy();
});

test('a sheet closes when its page is left, and one that would open meanwhile waits for the page', async () => {
  const Stack = createNativeStackNavigator();
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMenu" component={Screen} />
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('first')).toBeTruthy();
  await act(async () => navigate('QELCart'));
  expect(events).toEqual(['first closes', 'first is gone']);
  // The first sheet's onModalHide has already asked for the second one, but the request has to
  // wait while the cart is in front.
  expect(screen.queryByText('second')).toBeNull();
  await act(async () => rootNavigation.goBack());
  expect(screen.getByText('second')).toBeTruthy();
});

test('if an iPhone ignores a sheet, it is opened again until it appears', async () => {
  const { show } = startTestApp();
  jest.useFakeTimers();
  const wait = () => act(() => jest.advanceTimersByTimeAsync(500));
  // From here the simulated phone ignores requests to open a sheet, until the flag is cleared
  // below.
  phone.isClosingPage = true;
  await show(<Screen />);
  await wait();
  await wait();
  expect(screen.queryByText('first')).toBeNull();
  phone.isClosingPage = false;
  await wait();
  await wait();
  expect(screen.getByText('first')).toBeTruthy();
  // Once the sheet has appeared, further time must not close it or start another attempt that
  // disturbs it.
  await wait();
  expect(screen.getByText('first')).toBeTruthy();
  // The failed attempts stay hidden from the owner: neither onClose nor onModalHide may run for
  // them.
  expect(events).toEqual([]);
});

test('the end of a session closes every sheet, each time', async () => {
  const { show, store } = startTestApp();
  await show(<Screen />);
  await act(() => store.dispatch(setIsSessionExpired(true)));
  // Both close handlers run, although just the first sheet was open. Only that one has something
  // to hide, so it alone reports that it is gone.
  expect(events).toEqual(['first closes', 'second closes', 'first is gone']);
  // The flag must return to false. Otherwise the next expiry would not change the state, and the
  // sheets would stay open.
  expect(store.getState().userReducer.isSessionExpired).toBe(false);
});
