/*
 * Reloads the app only after the initial link is forgotten; a failure of either step is logged.
 */
import { reloadAppAsync } from 'expo';
import { forgetInitialLink } from './links';

export const restartApp = (): void => {
  void forgetInitialLink()
    .then(() => reloadAppAsync())
    .catch((error) => console.warn('No restart', error));
};
