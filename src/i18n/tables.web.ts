import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/utils/brand';

export type Table = Record<string, Record<string, string | number>>;

export const tables: Partial<Record<string, Table>> = {};

/** Loads the brand's texts. The other brand's would only slow the first load down. */
export const loadTexts = async (): Promise<void> => {
  if (checkAppBrandName('pomelin')) tables[brandNames.pomelin] = (await import('./pomelin')).pomelin;
  else tables[brandNames.doviks] = (await import('./doviks')).doviks;
};
