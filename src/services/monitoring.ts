/*
 * Connects the app to error monitoring: it passes the settings on at the start, attaches the
 * user's id and turns rendering errors into report texts.
 */
import { settings } from '@/config/settings';
import { reportError, setUserAttributes, startMonitoring } from '@/platform/monitoring';

export const initializeMonitoring = () =>
  startMonitoring({
    realm: settings.splunk_realm,
    accessToken: settings.splunk_rumAccessToken,
    applicationName: settings.splunk_applicationName,
    environment: settings.splunk_deploymentEnvironment,
  });

/**
 * The role is the same constant for every id, so it cannot distinguish kinds of users.
 */
export const setSplunkUserId = (id: string) => setUserAttributes({ 'enduser.id': id, 'enduser.role': 'premium' });

/** Reports an error that kept a screen from rendering. */
export const errorHandler = (error: unknown, stack: string) =>
  reportError(`Error: ${error instanceof Error ? error.message : String(error)}\nStack: ${stack}`);
