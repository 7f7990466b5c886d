import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

const ignore = () => undefined;

/** Keeps the system's splash picture until `hideSplash`. Both fail where it has gone already, which is no harm. */
export const keepSplash = async (): Promise<void> => {
  await preventAutoHideAsync().catch(ignore);
};

export const hideSplash = async (): Promise<void> => {
  await hideAsync().catch(ignore);
};
