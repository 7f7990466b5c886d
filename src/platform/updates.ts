import * as Updates from 'expo-updates';
import type { Unsubscribe } from '@/types/device';
import { onAppStateChange } from './appState';
import { forgetInitialLink } from './links';

const hasMandatoryFlag = (record: object | undefined) =>
  record !== undefined && 'mandatory' in record && record.mandatory === true;

const isMandatory = (update: Updates.Manifest) =>
  'metadata' in update &&
  [update.metadata, update.extra, update.extra?.expoClient?.extra].some((record) => hasMandatoryFlag(record));

/**
 * Loads newer code of the app each time it returns from the background. That code runs from the next launch on, or if
 * it is mandatory, from the next return.
 */
export const watchForUpdates = (): Unsubscribe => {
  if (!Updates.isEnabled) return () => {};
  let wasInBackground = false;
  let isBusy = false;
  let restartOnReturn = false;

  const fetchUpdate = async () => {
    if (!(await Updates.checkForUpdateAsync()).isAvailable) return;
    const { manifest } = await Updates.fetchUpdateAsync();
    if (manifest) restartOnReturn = isMandatory(manifest);
  };

  return onAppStateChange(async (state) => {
    // on iOS every system dialog makes the app "inactive" for a moment
    if (state === 'background') wasInBackground = true;
    if (state !== 'active' || !wasInBackground || isBusy) return;
    wasInBackground = false;
    isBusy = true;
    await (restartOnReturn ? forgetInitialLink().then(() => Updates.reloadAsync()) : fetchUpdate()).catch((error) =>
      console.warn('No update', error),
    );
    isBusy = false;
  });
};
