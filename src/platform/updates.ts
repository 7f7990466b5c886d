import * as Updates from 'expo-updates';
import type { Unsubscribe, UpdatePolicy } from '@/types/device';
import { onAppStateChange } from './appState';
import { forgetInitialLink } from './links';

const hasMandatoryFlag = (record: object | undefined) =>
  record !== undefined && 'mandatory' in record && record.mandatory === true;

const isMandatory = (update: Updates.Manifest) =>
  'metadata' in update &&
  [update.metadata, update.extra, update.extra?.expoClient?.extra].some((record) => hasMandatoryFlag(record));

/** Loads newer code of the app each time it returns from the background. */
export const watchForUpdates = (policy: UpdatePolicy): Unsubscribe => {
  if (!Updates.isEnabled) return () => {};
  let wasInBackground = false;
  let isBusy = false;
  let restartOnReturn = false;

  const fetchUpdate = async () => {
    if (!(await Updates.checkForUpdateAsync()).isAvailable) return;
    const { manifest } = await Updates.fetchUpdateAsync();
    // the new code runs from the next launch on in any case
    if (manifest)
      restartOnReturn = (isMandatory(manifest) ? policy.installMandatory : policy.installOrdinary) === 'resume';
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
