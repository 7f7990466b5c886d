import { reloadAppAsync } from 'expo';
import { leaveInitialLink } from './links';

export const restartApp = (): void => {
  leaveInitialLink()
    .then(() => reloadAppAsync())
    .catch((error) => console.warn('No restart', error));
};
