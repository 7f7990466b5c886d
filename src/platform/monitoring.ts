import { record } from './recorder';

interface MonitoringOptions {
  realm: string;
  accessToken: string;
  applicationName: string;
  environment: string;
}

export const startMonitoring = (options: MonitoringOptions) => record('monitoring', 'start', options);

/** Adds these attributes to all later reports, such as the user's id. */
export const setUserAttributes = (attributes: Record<string, string>) =>
  record('monitoring', 'set_user_attributes', attributes);

export const reportError = (text: string) => record('monitoring', 'error', { text });
