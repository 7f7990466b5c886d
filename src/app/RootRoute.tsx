import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { QELNetworkError } from '@/components/QELNetworkError';
import { enableErrorBoundary } from '@/config/flags';
import { rootNavigation } from '@/hooks/rootNavigation';
import { useFlag } from '@/hooks/useFlag';
import { newReplayPage } from '@/platform/replay';
import { restartApp } from '@/platform/restart';
import { announcePage } from '@/platform/screenReader';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { GroupOrderNews } from './GroupOrderNews';
import { GuestRoute } from './GuestRoute';

/** Holds the one navigation container, and reports each page to session replay and to screen readers. */
export const RootRoute = () => {
  const { theme } = useTheme();
  const withBoundary = useFlag(enableErrorBoundary);
  const shownPage = useRef('');

  const reportPage = () => {
    const page = rootNavigation.getCurrentRoute()?.name ?? '';
    if (page !== shownPage.current) newReplayPage(page);
    shownPage.current = page;
    announcePage();
  };

  const colors = { ...DefaultTheme.colors, background: look(theme).page };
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
        <GroupOrderNews />
      </ErrorBoundary>
    </NavigationContainer>
  );
};
