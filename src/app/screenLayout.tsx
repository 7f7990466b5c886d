import { type PropsWithChildren, Suspense, useDeferredValue } from 'react';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useIgnoreSecondTap } from '@/hooks/secondTap';
import { useNavigations } from '@/hooks/useNavigations';

type Props = PropsWithChildren<{
  /**
   * It is rendered before it is opened, so it must not begin empty: a slow phone would fill it seconds after it opens.
   */
  isPreRendered?: boolean;
}>;

/**
 * Wraps each screen, so that an error in one leaves the others working and can be retried. A press opens the screen at
 * once, and its content follows.
 */
export const screenLayout = ({ children, isPreRendered }: Props) => (
  <ErrorBoundary fallback={(retry) => <BrokenScreen onTryAgainPress={retry} />}>
    <DeferredContent isPreRendered={isPreRendered}>
      <Suspense fallback={null}>{children}</Suspense>
    </DeferredContent>
  </ErrorBoundary>
);

/**
 * Leaves a screen empty for its first moment. Later changes do not wait: a navigator in the screen would continue from
 * an outdated state. `Suspense` must be inside, or a screen whose code is still loading would keep all others empty.
 */
const DeferredContent = ({ children, isPreRendered = false }: Props) => {
  const isShown = useDeferredValue(true, isPreRendered);
  // an impatient double tap may begin on the empty screen
  useIgnoreSecondTap(isShown);
  return isShown && children;
};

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
