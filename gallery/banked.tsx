/*
 * Puts the rewards, scan and cart screens into a working navigator inside a gallery page. That
 * navigator is independent of the gallery's own one, whose container would otherwise not allow a
 * second container within it, and it is bound to the shared `rootNavigation` ref. The deals below
 * it lie outside the inner tree, so they change tabs through `navigateToTab`. Before the page
 * there is a preparation step that fills the cart and signs a member in.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useRef } from 'react';
import { View } from 'react-native';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { navigateToTab, rootNavigation } from '@/hooks/rootNavigation';
import { QELCart } from '@/screens/cart/QELCart';
import { QELScan } from '@/screens/scan/QELScan';
import { QELRewards } from '@/spare/banked/QELRewards';
import { QELAvailableDeals } from '@/spare/QELAvailableDeals';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { Example } from './Example';
import { fillCart, pageAfter } from './payment';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const plain = { headerShown: false };

/**
 * Nested as the stack's `QELMenu` screen. The deals below navigate to the tab named `rewards`, so
 * that name must match the one here.
 */
const Tabs = () => (
  <Tab.Navigator screenOptions={plain}>
    <Tab.Screen name="rewards" component={QELRewards} />
    <Tab.Screen name="scan" component={QELScan} />
  </Tab.Navigator>
);

/** A member's banked dollars: the rewards, the code for the till and the cart, between which one can navigate. */
const Banked = () => {
  // Null until the toast component has mounted, hence the `?.` below, which drops a message that
  // comes earlier.
  const toast = useRef<ToastHandle>(null);
  return (
    <>
      <View style={{ height: 825, marginHorizontal: -20 }}>
        <NavigationIndependentTree>
          <NavigationContainer ref={rootNavigation}>
            <Stack.Navigator screenOptions={plain}>
              <Stack.Screen name="QELMenu" component={Tabs} />
              <Stack.Screen name="QELCart" component={QELCart} />
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </View>
      <Example name="QELAvailableDeals">
        <QELAvailableDeals
          onMyRewardPress={() => navigateToTab('rewards')}
          showToast={(message) => toast.current?.toast(message)}
        />
      </Example>
      <QELToastMessage ref={toast} />
    </>
  );
};

export const BankedPage = pageAfter(
  async (dispatch) => {
    // Signing in waits for the filled cart. If filling rejects, no sign-in is dispatched.
    await fillCart(dispatch);
    await dispatch(signInUserWithMailPassword({ email: 'member@example.com', password: 'Passw0rd!' }, 'Sign In'));
  },
  () => <Banked />,
);
