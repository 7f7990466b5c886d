import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

const ignore = () => undefined;

/** Keeps the system's splash screen until `hideSplash`. Both do no harm if it is already gone. */
export const keepSplash = async (): Promise<void> => {
  // fades, so that the text around the logo does not jump in; Android does this by default
  setOptions({ fade: true });
  await preventAutoHideAsync().catch(ignore);
};

export const hideSplash = async (): Promise<void> => {
  await hideAsync().catch(ignore);
};
