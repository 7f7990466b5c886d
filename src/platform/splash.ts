import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

const ignore = () => undefined;

/** Keeps the system's splash picture until `hideSplash`. Both fail where it has gone already, which is no harm. */
export const keepSplash = async (): Promise<void> => {
  // so that what stands around the logo does not jump in; Android does it unasked
  setOptions({ fade: true });
  await preventAutoHideAsync().catch(ignore);
};

export const hideSplash = async (): Promise<void> => {
  await hideAsync().catch(ignore);
};
