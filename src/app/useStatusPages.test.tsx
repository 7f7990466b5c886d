/*
 * Runs the status pages against a test store, a controlled flag service and a mocked network. One
 * test starts the app twice to see what survives without flags. The others mount a real navigator
 * with the pages under test and empty screens around them, and read the current route after each
 * change. Work that goes on in the background is awaited with `settled` before anything is judged.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react-native';
import { orderingCredentials } from '@/config/environment';
import { settings } from '@/config/settings';
import { rootNavigation } from '@/hooks/rootNavigation';
import { resetFlags } from '@/platform/flags';
import * as network from '@/platform/network';
import { updateContext } from '@/services/featureConfig';
import { setSplashScreen } from '@/store/homepage/slice';
import { createPersistor } from '@/store/persistence';
import { settled, startTestApp } from '@/testing/testApp';
import { operations } from './operations';
import { QELMaintenance } from './QELMaintenance';
import { QELNetworkOffline } from './QELNetworkOffline';
import { QELSplash } from './QELSplash';
import { QELUpdateApp } from './QELUpdateApp';
import { useStatusPages } from './useStatusPages';

const StatusPages = () => {
  useStatusPages();
  return null;
};

test('a start without the flag service keeps the programme, and the credentials for orders', async () => {
  // A value unlike 'dev-client', so that the second expected element would show if it were used.
  jest.replaceProperty(settings, 'oloiOSClientIdV2', 'old programme');
  const start = async (isReachable: boolean) => {
    // Both starts share this process, so flags loaded by the first must not help the second.
    resetFlags();
    const { store, control, show } = startTestApp({ brand: 'doviks' });
    // Repeats the failure, so that further attempts fail as well.
    if (!isReachable) control.answer({ method: 'POST', path: '/flags', status: 503, times: 99 });
    const { restore, flush } = createPersistor(store);
    await restore();
    const { unmount } = await show(<StatusPages />);
    await settled();
    // Writes the state out before the app goes away, since the next start restores from it.
    await flush();
    await unmount();
    return [store.getState().maintenanceReducer.isLoyaltyFlag, orderingCredentials().clientId];
  };
  expect(await start(true)).toEqual([true, 'dev-client']);
  expect(await start(false)).toEqual([true, 'dev-client']);
});

const Stack = createNativeStackNavigator();
const NoScreen = () => null;

test('maintenance and a required update stop the app until they are over, also if the session ends', async () => {
  const { store, control, show } = startTestApp();
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMenu" component={NoScreen} />
        <Stack.Screen name="QELSplash" component={NoScreen} />
        <Stack.Screen name="QELWelcome" component={NoScreen} />
        <Stack.Screen name="QELMaintenance" component={QELMaintenance} />
        <Stack.Screen name="QELUpdateApp" component={QELUpdateApp} />
      </Stack.Navigator>
      <StatusPages />
    </NavigationContainer>,
  );
  // Counts up with each step, so the context differs each time: user 1 in the first step, user 2
  // in the second.
  let user_id = 0;
  const frontAfter = async (flags: Parameters<typeof control.flags>[0]) => {
    control.flags(flags);
    user_id += 1;
    await act(async () => {
      // loads the flags again
      await updateContext({ isLoggedIn: true, userDetails: { user_id } });
      await settled();
      // Ending the session leads to another screen by itself, so each step also proves that a
      // status page still needed stays in front.
      await store.dispatch(operations.endSession());
      await settled();
    });
    return rootNavigation.getCurrentRoute()?.name;
  };
  const update = [{ appVersion: '1.0.0.1', updatetype: 'force' }];

  expect(await frontAfter({ maintenanceMode: true })).toBe('QELMaintenance');
  expect(await frontAfter({ maintenanceMode: false })).toBe('QELWelcome');

  // Flags that a step does not name keep their value. The update therefore still holds after
  // maintenance ends, in whichever order the two pages came.
  expect(await frontAfter({ maintenanceMode: true })).toBe('QELMaintenance');
  expect(await frontAfter({ forceupdate: update })).toBe('QELUpdateApp');
  expect(await frontAfter({ maintenanceMode: false })).toBe('QELUpdateApp');
  // now the other way round
  expect(await frontAfter({ maintenanceMode: true })).toBe('QELMaintenance');
  expect(await frontAfter({ maintenanceMode: false })).toBe('QELUpdateApp');
});

test.each([
  ['the phone says so before the splash screen knows', true],
  ['it opens when the network is already back', false],
])('an app that starts without a network leaves the offline page afterwards, also if %s', async (_, isToldFirst) => {
  const { store, show } = startTestApp();
  const listeners = new Set<(connected: boolean) => void>();
  // Keeps the listeners at hand, so that the test decides when the phone reports a change.
  jest.spyOn(network, 'onConnectionChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  // What later calls of `isConnected` answer. The first call gets the promise below instead, which
  // stays open until the test resolves it.
  let isOnline = !isToldFirst;
  const answer = Promise.withResolvers<boolean>();
  jest
    .spyOn(network, 'isConnected')
    .mockImplementation(async () => isOnline)
    .mockReturnValueOnce(answer.promise);
  const change = (connected: boolean) =>
    act(async () => {
      // Set before the listeners run, so that a page that asks during the report gets the same
      // answer.
      isOnline = connected;
      // Iterates over a copy, because a listener may open or close a page that subscribes or
      // unsubscribes. A `Set` would also visit entries added during the loop.
      for (const listener of [...listeners]) listener(connected);
      await settled();
    });
  // `startApp` does this once the device is identified; here no start runs, so the test does it.
  store.dispatch(setSplashScreen(true));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELSplash" component={QELSplash} />
        <Stack.Screen name="QELWelcome" component={NoScreen} />
        <Stack.Screen name="QELNetworkOffline" component={QELNetworkOffline} />
      </Stack.Navigator>
      <StatusPages />
    </NavigationContainer>,
  );
  if (isToldFirst) await change(false);
  await act(async () => {
    // In the second case this answer is already outdated: the splash screen hears false while
    // `isOnline` is true. No report follows, so the offline page has to find out by itself.
    answer.resolve(false);
    await settled();
  });
  if (isToldFirst) {
    expect(rootNavigation.getCurrentRoute()?.name).toBe('QELNetworkOffline');
    await change(true);
  }
  expect(rootNavigation.getCurrentRoute()?.name).toBe('QELWelcome');
});
