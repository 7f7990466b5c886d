import { type PropsWithChildren, Suspense } from 'react';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { QELNetworkError } from '@/components/QELNetworkError';
import { WhenIdle } from '@/components/WhenIdle';
import { useNavigations } from '@/hooks/useNavigations';

/**
 * Wraps each screen, so that an error in one leaves the others working and can be retried. A press opens the screen at
 * once, and its content follows.
 */
export const screenLayout = ({ children }: PropsWithChildren) => (
  <ErrorBoundary instead={(again) => <BrokenScreen onTryAgainPress={again} />}>
    <Suspense fallback={null}>
      <WhenIdle>{children}</WhenIdle>
    </Suspense>
  </ErrorBoundary>
);

/** Offers a retry and a way out: back, or home if there is no screen to go back to. */
const BrokenScreen = ({ onTryAgainPress }: { onTryAgainPress: () => void }) => {
  const { navigation, backHandler, navigateToTab } = useNavigations();
  return (
    <QELNetworkError
      onTryAgainPress={onTryAgainPress}
      onBackPress={() => (navigation.canGoBack() ? backHandler() : navigateToTab('home'))}
    />
  );
};
