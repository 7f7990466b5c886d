import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Icon';
import { tabRoute } from '@/hooks/rootNavigation';
import type { IconName } from '@/icons/iconName';
import { bottomnavbarstyles, tabPill } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams, TabName } from '@/types/routes';
import { tID } from '@/utils/testId';
import { lazyScreen } from './lazyScreen';
import { MenuNavigation } from './MenuNavigation';
import { screenLayout } from './screenLayout';

const Tab = createBottomTabNavigator();
const BAR_HEIGHT = 74;

/** The tabs, from left to right. */
const tabs: Record<TabName, { icon: IconName; screen: ComponentType }> = {
  home: { icon: 'home', screen: lazyScreen(() => import('@/screens/home/Home').then((m) => m.Home)) },
  menu: { icon: 'order', screen: MenuNavigation },
  scan: { icon: 'scan', screen: lazyScreen(() => import('./features/rewards').then((m) => m.QELScan)) },
  rewards: {
    icon: 'rewards',
    screen: lazyScreen(() => import('./features/rewards').then((m) => m.QELLoyalty)),
  },
};
const names = Object.keys(tabs) as TabName[];

/** The tabs, which four root routes show. */
export const BottomNavigationRoute = () => {
  const { theme } = useTheme();
  const styles = bottomnavbarstyles(theme);
  const { bottom } = useSafeAreaInsets();
  const { screen, params, ...told } = useRoute<RouteProp<RouteParams, 'QELMenu'>>().params ?? {};
  return (
    <Tab.Navigator
      screenOptions={{
        headerShown: false,
        tabBarStyle: [styles.tabBarStyle, { height: BAR_HEIGHT + bottom }],
        tabBarLabelStyle: styles.tabBarLabelStyle,
        tabBarAllowFontScaling: false,
      }}
      screenLayout={screenLayout}
    >
      {names.map((name) => (
        <Tab.Screen
          key={name}
          name={tabRoute(name)}
          component={tabs[name].screen}
          initialParams={told}
          options={{
            tabBarButtonTestID: tID(tabRoute(name)),
            tabBarIcon: ({ focused }) => {
              const inFront = tabPill(theme, name);
              return (
                <View style={[styles.iconView, focused && inFront.pill]}>
                  <Icon
                    name={tabs[name].icon}
                    width={24}
                    height={24}
                    fill={focused ? inFront.icon : theme.tabbar.icon}
                  />
                </View>
              );
            },
          }}
        />
      ))}
    </Tab.Navigator>
  );
};
