import { openInApp } from './browser';

export const openMaps = (link: string): Promise<boolean> => openInApp(link);

/** A browser lets no page open its settings. */
export const openAppSettings = async (): Promise<boolean> => false;

export const openPositionSettings = async (): Promise<boolean> => false;
