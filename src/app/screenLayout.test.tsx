/*
 * Puts small screens into navigators and checks how they behave inside the shared screen layout
 * when something goes wrong or happens very early. The cases are a render that throws, code that
 * never finishes loading, a parameter changed just before a tab switch, and a tap before the
 * content is there. Most steps go through the root navigation helpers, so each test mounts its
 * container with their ref.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentType, lazy, type PropsWithChildren, useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { navigate, navigateToTab, rootNavigation } from '@/hooks/rootNavigation';
import { isSecondTap } from '@/hooks/secondTap';
import { clearRecordedEntries, recordedEntries } from '@/platform/recorder';
import { startTestApp } from '@/testing/testApp';
import { screenLayout } from './screenLayout';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
/**
 * Read by the cart while it renders: empty makes it throw, and one entry makes it succeed. It is
 * no React state, so adding a dish changes nothing on the screen until something renders the cart
 * again.
 */
const dishes: string[] = [];
const Menu = () => <Text>The menu</Text>;
const Cart = () => {
  if (!dishes[0]) throw new Error('No such dish');
  return <Text>{dishes[0]}</Text>;
};
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="home" component={Menu} />
    <Tab.Screen name="menu" component={Menu} />
  </Tab.Navigator>
);

test('a screen that fails to render is reported, and the user can leave or retry it', async () => {
  // React logs errors that a boundary has caught
  jest.spyOn(console, 'error').mockImplementation();
  // The check below compares the whole list, so an entry left by an earlier test would make it
  // fail.
  clearRecordedEntries();
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen name="QELMenu" component={Menu} />
        <Stack.Screen name="QELCart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));

  await act(async () => navigate('QELCart'));
  expect(recordedEntries('monitoring')).toMatchObject([{ data: { text: expect.stringContaining('No such dish') } }]);
  await press(/^back/i);
  expect(screen.getByText('The menu')).toBeVisible();

  await act(async () => navigate('QELCart'));
  // Added after the second failure and before the retry, so only a retry that really renders the
  // screen again can show the dish.
  dishes.push('Ember Taco');
  await press(/^try again/i);
  expect(screen.getByText('Ember Taco')).toBeVisible();
});

test('a screen whose code is still loading leaves the others working', async () => {
  // The promise never settles, so this screen keeps loading for the whole test. It is the first
  // route and thus already open when the menu is requested.
  const Loading = lazy(() => new Promise<{ default: ComponentType }>(() => {}));
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen name="QELWelcome" component={Loading} />
        <Stack.Screen name="QELMenu" component={Menu} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigate('QELMenu'));
  expect(screen.getByText('The menu')).toBeVisible();
});

test('what a tab has just changed is kept when another tab is opened at once', async () => {
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen name="QELMenu" component={Tabs} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigateToTab('home', { startsOrder: true }));
  // Both steps run in one act, so no render comes between the parameter change and the tab switch.
  await act(async () => {
    rootNavigation.setParams({ startsOrder: undefined } as never);
    navigateToTab('menu');
  });
  // Reads the parameters of the home tab inside the first root page. The check fails if the switch
  // brings back the old value true.
  expect(rootNavigation.getRootState()?.routes[0]?.state?.routes[0]?.params).toEqual({ startsOrder: undefined });
});

const tapAt = (time: number) => isSecondTap({ x: 160, y: 500, time });

/** Taps while the screen is still empty. */
const Impatient = ({ children }: PropsWithChildren) => {
  // A layout effect runs before the screen is painted, which places this tap ahead of any visible
  // content. The void keeps the tap's result from being returned to React as a cleanup function.
  useLayoutEffect(() => void tapAt(700), []);
  return screenLayout({ children });
};

test('a double tap that begins on a still empty screen presses nothing of its content', async () => {
  await startTestApp().show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELWelcome" component={Menu} />
        <Stack.Screen name="QELMenu" component={Menu} layout={({ children }) => <Impatient>{children}</Impatient>} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigate('QELMenu'));
  // The tap at 900 comes 200 after the one at 700 and counts as its second half. The tap at 2000
  // comes 1100 after the last one and counts as new.
  expect(tapAt(900)).toBe(true);
  expect(tapAt(2000)).toBe(false);
});
