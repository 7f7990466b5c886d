import { brandNames } from '@/config/appConstants';
import { doviks } from './doviks';
import { pomelin } from './pomelin';

export type TextTable = Record<string, Record<string, string | number>>;

export const textTables: Partial<Record<string, TextTable>> = {
  [brandNames.pomelin]: pomelin,
  [brandNames.doviks]: doviks,
};

/** Loads the brand's texts. On phones they are part of the bundle. */
export const loadTexts = async (): Promise<void> => {};
