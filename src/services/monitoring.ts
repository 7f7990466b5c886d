import { settings } from '@/config/settings';
import { reportError, setUserAttributes, startMonitoring } from '@/platform/monitoring';

export const initializeMonitoring = () =>
  startMonitoring({
    realm: settings.splunk_realm,
    accessToken: settings.splunk_rumAccessToken,
    applicationName: settings.splunk_applicationName,
    environment: settings.splunk_deploymentEnvironment,
  });

export const setSplunkUserId = (id: string) => setUserAttributes({ 'enduser.id': id, 'enduser.role': 'premium' });

/** Reports a screen that could not be drawn. */
export const errorHandler = (error: unknown, stack: string) =>
  reportError(`Error: ${error instanceof Error ? error.message : String(error)}\nStack: ${stack}`);
