/*
 * Checks that the menu tab sends the user to home when the selected restaurant is closed, both
 * with and without a sign-in. It mounts the real MenuNavigation in a small copy of the app's
 * navigators and reads the result from the root navigation.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startMemberApp } from '@/testing/startMember';
import { MenuNavigation } from './MenuNavigation';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
/**
 * Starts on the menu, because the check under test runs when that tab mounts. The tab must be
 * called home, as that is the name MenuNavigation navigates to.
 */
const Tabs = () => (
  <Tab.Navigator initialRouteName="menu">
    <Tab.Screen name="home">{() => <Text>Home</Text>}</Tab.Screen>
    <Tab.Screen name="menu" component={MenuNavigation} />
  </Tab.Navigator>
);

test.each(['guest', 'member'])(
  'a %s whose restaurant has closed for a while is led from its menu to home',
  async (who) => {
    const { dispatch, signIn, control, show } = await startMemberApp();
    if (who === 'member') await signIn();
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    dispatch(setConfirmedSetup({ store: central }));
    // Closed only after it was selected and before anything is shown, so the first check already
    // meets a closed restaurant.
    control.store({ locationId: central?.vxltId ?? '', set: { temporarilyClosed: true } });
    await show(
      <NavigationContainer ref={rootNavigation}>
        <Stack.Navigator>
          <Stack.Screen name="QELMenu" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    await screen.findByText('Home');
    // Home needs this parameter to tell a redirect from an ordinary visit.
    expect(rootNavigation.getCurrentRoute()?.params).toEqual({ isStoreClosed: true });
  },
);
