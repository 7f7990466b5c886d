import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { QELNetworkError } from '@/components/QELNetworkError';
import { enableErrorBoundary } from '@/config/flags';
import { rootNavigation } from '@/hooks/rootNavigation';
import { useFlag } from '@/hooks/useFlag';
import { newReplayPage } from '@/platform/replay';
import { restartApp } from '@/platform/restart';
import { useTheme } from '@/theme/ThemeProvider';
import { GuestRoute } from './GuestRoute';

/** Holds the one navigation container and reports each page to session replay. */
export const RootRoute = () => {
  const { theme } = useTheme();
  const withBoundary = useFlag(enableErrorBoundary);
  const shownPage = useRef('');

  const reportPage = () => {
    const page = rootNavigation.getCurrentRoute()?.name ?? '';
    if (page !== shownPage.current) newReplayPage(page);
    shownPage.current = page;
  };

  const colors = { ...DefaultTheme.colors, background: theme.colors.neutrals.offWhite };
  return (
    <NavigationContainer
      ref={rootNavigation}
      theme={{ ...DefaultTheme, colors }}
      onReady={() => {
        shownPage.current = rootNavigation.getCurrentRoute()?.name ?? '';
      }}
      onStateChange={reportPage}
      documentTitle={{ enabled: false }}
    >
      <ErrorBoundary
        enabled={withBoundary}
        instead={() => <QELNetworkError isErrorBoundary onTryAgainPress={restartApp} />}
      >
        <GuestRoute />
      </ErrorBoundary>
    </NavigationContainer>
  );
};
