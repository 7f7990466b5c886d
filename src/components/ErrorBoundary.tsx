import { Component, type ErrorInfo, type PropsWithChildren, type ReactNode } from 'react';
import { errorHandler } from '@/services/monitoring';

type Props = PropsWithChildren<{
  /** Stands in the children's place once they fail to draw; `again` draws them anew. Without it there is nothing. */
  instead?: (again: () => void) => ReactNode;
  /** False: a failure is left to whatever is around. */
  enabled?: boolean;
}>;

/** What fails to draw takes nothing with it but what is in here. */
export class ErrorBoundary extends Component<Props, { error?: unknown; hasFailed: boolean }> {
  override state = { error: undefined, hasFailed: false };

  static getDerivedStateFromError = (error: unknown) => ({ error, hasFailed: true });

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    errorHandler(error, info.componentStack ?? '');
  }

  override render() {
    const { enabled = true, instead, children } = this.props;
    if (!this.state.hasFailed) return children;
    if (!enabled) throw this.state.error;
    return instead?.(() => this.setState({ hasFailed: false }));
  }
}
