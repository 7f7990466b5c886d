import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType, Suspense } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '@/components/Icon';
import { type TabName, tabRoute } from '@/hooks/rootNavigation';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { lazyScreen } from './lazyScreen';
import { MenuNavigation } from './MenuNavigation';
import type { Unbuilt } from './unbuilt';

const Tab = createBottomTabNavigator();
const BAR_HEIGHT = 64;

/** The built tabs, from left to right. */
const tabs: Record<Exclude<TabName, Unbuilt>, { icon: IconName; screen: ComponentType }> = {
  home: { icon: 'home', screen: lazyScreen(() => import('@/screens/home/Home').then((m) => m.Home)) },
  menu: { icon: 'order', screen: MenuNavigation },
};
const names = Object.keys(tabs) as (keyof typeof tabs)[];

/** The tabs, which four root routes show. */
export const BottomNavigationRoute = () => {
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <Tab.Navigator
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: theme.colors.primary.enabled,
        tabBarInactiveTintColor: theme.colors.neutrals.subtleEnabled,
        tabBarStyle: { height: BAR_HEIGHT + bottom, paddingTop: 6 },
        tabBarLabelStyle: theme.text.body3Bold,
        tabBarAllowFontScaling: false,
      }}
      screenLayout={({ children }) => <Suspense fallback={null}>{children}</Suspense>}
    >
      {names.map((name) => (
        <Tab.Screen
          key={name}
          name={tabRoute(name)}
          component={tabs[name].screen}
          options={{
            tabBarButtonTestID: tID(tabRoute(name)),
            tabBarIcon: ({ color }) => (
              <Icon
                name={tabs[name].icon}
                width={24}
                height={24}
                fill={color}
                importantForAccessibility="no-hide-descendants"
              />
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
};
