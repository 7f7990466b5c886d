import { type PropsWithChildren, Suspense } from 'react';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useNavigations } from '@/hooks/useNavigations';

/** Around each screen: one that fails to draw leaves the others alone, and can be tried again. */
export const screenLayout = ({ children }: PropsWithChildren) => (
  <ErrorBoundary instead={(again) => <BrokenScreen onTryAgainPress={again} />}>
    <Suspense fallback={null}>{children}</Suspense>
  </ErrorBoundary>
);

/** There is always a way out: one screen back, or home where none is behind this one. */
const BrokenScreen = ({ onTryAgainPress }: { onTryAgainPress: () => void }) => {
  const { navigation, backHandler, navigateToTab } = useNavigations();
  return (
    <QELNetworkError
      onTryAgainPress={onTryAgainPress}
      onBackPress={() => (navigation.canGoBack() ? backHandler() : navigateToTab('home'))}
    />
  );
};
