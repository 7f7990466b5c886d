import { openInApp } from './browser';
import { fedAnswer } from './page';

export const openMaps = (link: string): Promise<boolean> => openInApp(link);

/** A browser lets no page open its settings. */
export const openAppSettings = async () => fedAnswer('appSettings', false);

export const openPositionSettings = async () => fedAnswer('positionSettings', false);
