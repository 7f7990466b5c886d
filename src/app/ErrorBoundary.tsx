/*
 * Catches errors that its children throw while rendering, reports them to monitoring and shows a
 * status page in their place. The error stays in the state, so the children do not return until
 * the boundary is mounted anew.
 */
import { Component, type ErrorInfo, type PropsWithChildren } from 'react';
import { t } from '@/i18n/translate';
import { restartApp } from '@/platform/restart';
import { errorHandler } from '@/services/monitoring';
import { StatusPage } from './StatusPage';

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
    // Thrown again while disabled, so the error goes on to the next boundary above as if this one
    // were absent.
    if (!this.props.enabled) throw error;
    return (
      <StatusPage
        title={t('networkError.wentRogue')}
        message={`${t('networkError.systemHiccup')}\n${t('networkError.tryAgainLater')}`}
        button={t('networkError.home')}
        onPress={restartApp}
      />
    );
  }
}
