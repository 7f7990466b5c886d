import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType, Suspense } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Icon';
import { isBuilt, type TabName, tabRoute } from '@/hooks/rootNavigation';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { lazyScreen } from './lazyScreen';
import { MenuNavigation } from './MenuNavigation';

const Tab = createBottomTabNavigator();
const BAR_HEIGHT = 64;

const tabs: { name: TabName; icon: 'home' | 'order' | 'scan' | 'rewards'; screen: ComponentType }[] = [
  { name: 'home', icon: 'home', screen: lazyScreen(() => import('@/screens/home/Home').then((m) => m.Home)) },
  { name: 'menu', icon: 'order', screen: MenuNavigation },
];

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
      {tabs
        .filter(({ name }) => isBuilt(name))
        .map(({ name, icon, screen }) => (
          <Tab.Screen
            key={name}
            name={tabRoute(name)}
            component={screen}
            options={{
              tabBarButtonTestID: tID(tabRoute(name)),
              tabBarIcon: ({ color }) => (
                <Icon name={icon} width={24} height={24} fill={color} importantForAccessibility="no-hide-descendants" />
              ),
            }}
          />
        ))}
    </Tab.Navigator>
  );
};
