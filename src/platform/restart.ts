import { reloadAppAsync } from 'expo';

export const restartApp = (): void => {
  reloadAppAsync().catch((error) => console.warn('No restart', error));
};
