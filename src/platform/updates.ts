import * as Updates from 'expo-updates';
import type { Unsubscribe, UpdatePolicy } from '@/types/device';
import { onAppState } from './appState';
import { leaveInitialLink } from './links';

const saysMandatory = (record: object | undefined) =>
  record !== undefined && 'mandatory' in record && record.mandatory === true;

const isMandatory = (update: Updates.Manifest) =>
  'metadata' in update &&
  [update.metadata, update.extra, update.extra?.expoClient?.extra].some((record) => saysMandatory(record));

/** Loads newer code of the app each time it returns from the background. */
export const followUpdates = (policy: UpdatePolicy): Unsubscribe => {
  if (!Updates.isEnabled) return () => {};
  let wasAway = false;
  let isBusy = false;
  let restartOnReturn = false;

  const fetchUpdate = async () => {
    if (!(await Updates.checkForUpdateAsync()).isAvailable) return;
    const { manifest } = await Updates.fetchUpdateAsync();
    // the new code runs from the next launch on in any case
    if (manifest)
      restartOnReturn = (isMandatory(manifest) ? policy.installMandatory : policy.installOrdinary) === 'resume';
  };

  return onAppState(async (state) => {
    // on iOS every system dialog makes the app "inactive" for a moment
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
