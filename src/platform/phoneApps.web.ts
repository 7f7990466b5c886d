import { openInApp } from './browser';
import { simulatedAnswer } from './page';

export const openMaps = (link: string): Promise<boolean> => openInApp(link);

/** A web page cannot open the browser's settings. */
export const openAppSettings = async () => simulatedAnswer('appSettings', false);

export const openPositionSettings = async () => simulatedAnswer('positionSettings', false);
