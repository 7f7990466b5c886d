/*
 * Draws the tab bar and its four screens, and prepares tabs in the background. Each screen passes
 * through a layout that holds it back until it is focused or until the user and rewards in the
 * store have stood still for a while. Until the first focus it is drawn in a hidden Activity; from
 * then on it stays visible for as long as it is mounted. The menu is the exception, since the
 * navigator does not mount it before its first visit.
 */
import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { Activity, type ComponentType, type PropsWithChildren, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Icon';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { bottomnavbarstyles, tabPill } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import type { TabName } from '@/types/routes';
import { tID } from '@/utils/testId';
import { lazyScreen } from './lazyScreen';
import { MenuNavigation } from './MenuNavigation';
import { screenLayout } from './screenLayout';

const Tab = createBottomTabNavigator();
/**
 * Without the safe area: a bottom inset of 34 gives a bar of 74 + 34 = 108.
 */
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
/**
 * Object.keys keeps the order in which the entries are written, so moving an entry of `tabs` moves
 * its tab in the bar.
 */
const tabNames = Object.keys(tabs) as TabName[];

/** The tab navigator. Four root routes show it. */
export const BottomNavigationRoute = () => {
  const { theme } = useTheme();
  const styles = bottomnavbarstyles(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const isMember = useIsMember();
  // The bar takes its style from the focused tab, so `belowRewards` applies only while a member
  // looks at the rewards. Tabs that are not lazy mount at once, which lets their layout decide
  // when to draw them.
  return (
    <Tab.Navigator
      screenOptions={{
        headerShown: false,
        tabBarLabelStyle: styles.tabBarLabelStyle,
        tabBarAllowFontScaling: false,
        tabBarHideOnKeyboard: true,
        tabBarLabelPosition: 'below-icon',
        tabBarButton: TabButton,
      }}
      screenLayout={tabLayout}
    >
      {tabNames.map((name) => (
        <Tab.Screen
          key={name}
          name={name}
          component={tabs[name].screen}
          options={{
            lazy: name === 'menu',
            tabBarStyle: [
              styles.tabBarStyle,
              { height: BAR_HEIGHT + bottom },
              name === 'rewards' && isMember && styles.belowRewards,
            ],
            title: t(`bottomNavigationMenus.${name}`),
            tabBarButtonTestID: tID(t(`bottomNavigationMenus.${name}`)),
            // Only the focused tab gets the pill and the icon colour that belong to its name; the
            // others share one colour of the theme.
            tabBarIcon: ({ focused }) => {
              const activeStyle = tabPill(theme, name);
              return (
                <View style={[styles.iconView, focused && activeStyle.pill]}>
                  <Icon
                    name={tabs[name].icon}
                    width={24}
                    height={24}
                    fill={focused ? activeStyle.icon : theme.tabbar.icon}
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

/**
 * Returns an element instead of calling PreRendered, so that each tab has its own hooks and state.
 */
const tabLayout = ({ children }: PropsWithChildren) => <PreRendered>{children}</PreRendered>;

/**
 * Renders a tab before it is first opened, so that a press only brings it to the front. Its effects wait until then, so
 * it sends no requests and no analytics.
 */
const PreRendered = ({ children }: PropsWithChildren) => {
  const isFocused = useIsFocused();
  // Goes from false to true once and never back, so leaving a tab does not hide it again or reset
  // its screen.
  const [wasOpened, setOpened] = useState(isFocused);
  // Set during rendering, so React starts again with the new value before it shows anything. The
  // second condition prevents an endless loop.
  if (isFocused && !wasOpened) setOpened(true);
  // The hook must stand before the `||`. The other way round it would be skipped once the tab is
  // open, and React needs the same hooks on every render.
  const isRendered = useIsDataQuiet(!wasOpened) || wasOpened;
  return (
    isRendered && (
      <Activity mode={wasOpened ? 'visible' : 'hidden'}>
        {screenLayout({ children, isPreRendered: !wasOpened })}
      </Activity>
    )
  );
};

/** In milliseconds. */
const QUIET_TIME = 1500;

/**
 * Whether the member's data on the tabs has not changed for a while. Restarts when someone signs in or out. Watches the
 * state only while `isWatching`.
 */
const useIsDataQuiet = (isWatching: boolean) => {
  // While not watching, both selectors give false, so changes to the user or the rewards no longer
  // draw an opened tab again.
  const user = useAppSelector(({ cartReducer }) => isWatching && cartReducer.user);
  const rewards = useAppSelector(({ rewardReducer }) => isWatching && rewardReducer);
  const [isQuiet, setQuiet] = useState(false);
  // A change before the time is up starts the wait anew: with changes at 0 and 1000 ms, the tab is
  // drawn at 2500 ms. A later change withdraws the quiet state too, so a tab that is still
  // unopened is removed until the data has rested again.
  useOnChange([isWatching, user, rewards], () => {
    if (!isWatching) return;
    const timer = setTimeout(() => setQuiet(true), QUIET_TIME);
    return () => {
      clearTimeout(timer);
      setQuiet(false);
    };
  });
  return isQuiet;
};

/** The pill shows the press, so the button itself does not fade. */
const TabButton = ({ href, hoverEffect, pressOpacity, pressColor, ref, ...props }: BottomTabBarButtonProps) => (
  <Pressable {...props} />
);
