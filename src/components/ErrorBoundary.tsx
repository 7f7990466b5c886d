import { Component, type ErrorInfo, type PropsWithChildren } from 'react';
import { restartApp } from '@/platform/restart';
import { errorHandler } from '@/services/monitoring';
import { QELNetworkError } from './QELNetworkError';

type Props = PropsWithChildren<{ enabled: boolean }>;

/** While enabled, a screen that fails to draw gives way to a page that starts the app again. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError = (error: Error) => ({ error });

  override componentDidCatch(error: Error, info: ErrorInfo) {
    errorHandler(error, info.componentStack ?? '');
  }

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    if (!this.props.enabled) throw error;
    return <QELNetworkError isErrorBoundary onTryAgainPress={restartApp} />;
  }
}
