import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { WhenIdle } from '@/components/WhenIdle';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { setMenuTabPressed } from '@/store/menu/slice';
import { canStartOrder } from './canStartOrder';
import { lazyScreen } from './lazyScreen';
import { screenLayout } from './screenLayout';

const Stack = createNativeStackNavigator();
const QELMenu = lazyScreen(() => import('./features/menu').then((m) => m.QELMenu));
const QELMenuCategory = lazyScreen(() => import('./features/menu').then((m) => m.QELMenuCategory));

/** The menu tab has its own stack: the menu, then a category. */
export const MenuNavigation = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  const { params } = useRoute();

  useEffect(
    () => navigation.addListener('tabPress', () => void dispatch(setMenuTabPressed(true))),
    [navigation, dispatch],
  );

  useOnChange([params], () => {
    void dispatch(canStartOrder()).then((canStart) => {
      if (canStart || !navigation.isFocused()) return;
      navigateToTab('home', { isStoreClosed: true });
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
