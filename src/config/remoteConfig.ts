import { fetchConfig } from '@/platform/remoteConfig';
import { settings } from './settings';

/** The remote configuration, a text for each key. Rejects if the service fails. */
export const initializeRemoteConfig = () => fetchConfig(settings.configUrl);
