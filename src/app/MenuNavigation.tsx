import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazyScreen } from './lazyScreen';

const Stack = createNativeStackNavigator();
const QELMenu = lazyScreen(() => import('@/screens/menu/QELMenu').then((m) => m.QELMenu));

/** The menu tab is a stack of its own: the menu, then a category. */
export const MenuNavigation = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="QELMenu" component={QELMenu} />
  </Stack.Navigator>
);
