import { fetchConfig } from '@/platform/remoteConfig';
import { settings } from './settings';

/** The remote configuration: a text for each key. Fails when the service does. */
export const initializeRemoteConfig = () => fetchConfig(settings.configUrl);
