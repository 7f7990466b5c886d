import { openInApp } from './browser';
import { fedAnswer } from './page';

export const openMaps = (link: string): Promise<boolean> => openInApp(link);

/** A web page cannot open the browser's settings. */
export const openAppSettings = async () => fedAnswer('appSettings', false);

export const openPositionSettings = async () => fedAnswer('positionSettings', false);
