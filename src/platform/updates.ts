import * as Updates from 'expo-updates';
import type { Unsubscribe, UpdatePolicy } from '@/types/device';
import { onAppState } from './appState';
import { leaveInitialLink } from './links';

const saysMandatory = (record: object | undefined) =>
  record !== undefined && 'mandatory' in record && record.mandatory === true;

const isMandatory = (update: Updates.Manifest) =>
  'metadata' in update &&
  [update.metadata, update.extra, update.extra?.expoClient?.extra].some((record) => saysMandatory(record));

/** Fetches newer code of the app itself at each return from the background. */
export const followUpdates = (policy: UpdatePolicy): Unsubscribe => {
  if (!Updates.isEnabled) return () => {};
  let wasAway = false;
  let isBusy = false;
  let restartOnReturn = false;

  const fetchUpdate = async () => {
    if (!(await Updates.checkForUpdateAsync()).isAvailable) return;
    const { manifest } = await Updates.fetchUpdateAsync();
    // What has been fetched runs from the next start on in any case.
    if (manifest)
      restartOnReturn = (isMandatory(manifest) ? policy.installMandatory : policy.installOrdinary) === 'resume';
  };

  return onAppState(async (state) => {
    // On iOS the app is "inactive" for a moment at every system dialog: that is no return.
    if (state === 'background') wasAway = true;
    if (state !== 'active' || !wasAway || isBusy) return;
    wasAway = false;
    isBusy = true;
    await (restartOnReturn ? leaveInitialLink().then(() => Updates.reloadAsync()) : fetchUpdate()).catch((error) =>
      console.warn('No update', error),
    );
    isBusy = false;
  });
};
