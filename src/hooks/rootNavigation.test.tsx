import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { leaveEntrance, rootNavigation, tabRoute } from './rootNavigation';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const NoScreen = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name={tabRoute('rewards')} component={NoScreen} />
  </Tab.Navigator>
);

test('whoever comes into an account by a sheet on a tab is led on over the tabs, and back to them', async () => {
  await render(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMenu" component={Tabs} />
        <Stack.Screen name="QELConfirmPersonal" component={NoScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const front = () => rootNavigation.getCurrentRoute()?.name;
  await act(() => leaveEntrance({ route: 'QELConfirmPersonal' }));
  expect(front()).toBe('QELConfirmPersonal');
  await act(() => leaveEntrance({ tab: 'rewards' }));
  expect(front()).toBe(tabRoute('rewards'));
});
