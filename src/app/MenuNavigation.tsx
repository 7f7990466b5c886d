/*
 * Shows the menu and its categories in a nested stack, and checks the selected restaurant each
 * time the tab receives new parameters. The check does not hold up the menu: if the restaurant
 * turns out to be blocked, the user is taken to home afterwards.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { WhenIdle } from '@/components/WhenIdle';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { checkIfSelectedStoreBlocked } from '@/store/location/refreshSelectedStores';
import { lazyScreen } from './lazyScreen';
import { screenLayout } from './screenLayout';

const Stack = createNativeStackNavigator();
const QELMenu = lazyScreen(() => import('./features/menu').then((m) => m.QELMenu));
const QELMenuCategory = lazyScreen(() => import('./features/menu').then((m) => m.QELMenuCategory));

/** The menu tab has its own stack: the menu, then a category. */
export const MenuNavigation = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // Navigating here with parameters makes a new object, which is what triggers another check.
  const { params } = useRoute();

  // home offers another restaurant if this one takes no orders
  useOnChange([params], () => {
    void dispatch(checkIfSelectedStoreBlocked()).then((isBlocked) => {
      // The answer arrives later, and by then the user may have gone elsewhere. Without the focus
      // test they would be pulled away from that other page.
      if (isBlocked && navigation.isFocused()) navigateToTab('home', { isStoreClosed: true });
    });
  });

  return (
    <WhenIdle>
      <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={screenLayout}>
        <Stack.Screen name="QELMenu" component={QELMenu} />
        <Stack.Screen name="QELMenuCategory" component={QELMenuCategory} />
      </Stack.Navigator>
    </WhenIdle>
  );
};
