import { Component, type ErrorInfo, type PropsWithChildren, type ReactNode } from 'react';
import { errorHandler } from '@/services/monitoring';

type Props = PropsWithChildren<{
  /** Replaces the children after an error; `retry` renders them again. Without it nothing is shown. */
  fallback?: (retry: () => void) => ReactNode;
  /** If false, an outer boundary handles the error. */
  enabled?: boolean;
}>;

/** Contains errors of its children, so that the rest of the app continues. */
export class ErrorBoundary extends Component<Props, { error?: unknown; hasFailed: boolean }> {
  override state = { error: undefined, hasFailed: false };

  static getDerivedStateFromError = (error: unknown) => ({ error, hasFailed: true });

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    errorHandler(error, info.componentStack ?? '');
  }

  override render() {
    const { enabled = true, fallback, children } = this.props;
    if (!this.state.hasFailed) return children;
    if (!enabled) throw this.state.error;
    return fallback?.(() => this.setState({ hasFailed: false }));
  }
}
