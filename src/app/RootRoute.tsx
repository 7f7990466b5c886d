/*
 * Sets up navigation for the whole app and follows which page is current. Every change of the
 * navigation state is compared with the last known page, and only a real change of page is
 * reported. The routes and the order notices share one error boundary, so a failure in either
 * replaces both with the error page.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { QELNetworkError } from '@/components/QELNetworkError';
import { enableErrorBoundary } from '@/config/flags';
import { focusPageHeading } from '@/hooks/headings';
import { rootNavigation } from '@/hooks/rootNavigation';
import { useFlag } from '@/hooks/useFlag';
import { logReplayPage } from '@/platform/replay';
import { restartApp } from '@/platform/restart';
import { type ClickKey, clickName } from '@/services/clickNames';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { TabName } from '@/types/routes';
import { GuestRoute } from './GuestRoute';
import { OrderNotices } from './OrderNotices';

/** Contains the navigation container. Reports each page to session replay and to the screen reader. */
export const RootRoute = () => {
  const { theme } = useTheme();
  const withBoundary = useFlag(enableErrorBoundary);
  // A ref, because remembering the page must not draw the app again.
  const currentPage = useRef<{ name?: string; key?: string }>({});

  // The name decides for session replay and the key for the screen reader. Going from one page to
  // another of the same route changes only the key, so the heading gets the focus but replay logs
  // nothing. New parameters on the same page change neither.
  const reportPage = () => {
    const { name = '', key = '' } = rootNavigation.getCurrentRoute() ?? {};
    if (name !== currentPage.current.name) logReplayPage(replayName(name));
    if (key !== currentPage.current.key) focusPageHeading(key);
    currentPage.current = { name, key };
  };

  // The container's own background is visible wherever a screen does not paint, so it takes the
  // page colour of the theme.
  const colors = { ...DefaultTheme.colors, background: look(theme).page };
  return (
    <NavigationContainer
      ref={rootNavigation}
      theme={{ ...DefaultTheme, colors }}
      onReady={() => {
        // Only remembers the first page. It is not reported, and a later state change that stays
        // on it is not taken for a new page.
        currentPage.current = rootNavigation.getCurrentRoute() ?? {};
      }}
      onStateChange={reportPage}
      documentTitle={{ enabled: false }}
    >
      <ErrorBoundary
        enabled={withBoundary}
        fallback={() => <QELNetworkError isErrorBoundary onTryAgainPress={restartApp} />}
      >
        <GuestRoute />
        <OrderNotices />
      </ErrorBoundary>
    </NavigationContainer>
  );
};

/**
 * `satisfies` makes the compiler demand a title for every tab, while the wider type allows a
 * lookup with any route name.
 */
const tabTitles: Partial<Record<string, ClickKey>> = {
  home: 'bottomNavigationMenus.home',
  menu: 'bottomNavigationMenus.menu',
  scan: 'bottomNavigationMenus.scan',
  rewards: 'bottomNavigationMenus.rewards',
} satisfies Record<TabName, ClickKey>;

/** Session replay knows a tab by its title, and other pages by their route. */
const replayName = (route: string) => {
  // For example, `home` becomes the click name of its tab title, while `QELSplash` has no entry
  // and stays as it is.
  const title = tabTitles[route];
  return title ? clickName(title) : route;
};
