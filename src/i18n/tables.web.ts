import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';

export type TextTable = Record<string, Record<string, string | number>>;

export const textTables: Partial<Record<string, TextTable>> = {};

/** Loads the brand's texts. The other brand's would only slow the first load down. */
export const loadTexts = async (): Promise<void> => {
  if (checkAppBrandName('pomelin')) textTables[brandNames.pomelin] = (await import('./pomelin')).pomelin;
  else textTables[brandNames.doviks] = (await import('./doviks')).doviks;
};
