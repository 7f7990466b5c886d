import { brandNames } from '@/config/appConstants';
import { doviks } from './doviks';
import { pomelin } from './pomelin';

export type Table = Record<string, Record<string, string | number>>;

export const tables: Partial<Record<string, Table>> = { [brandNames.pomelin]: pomelin, [brandNames.doviks]: doviks };

/** Loads the brand's texts. On phones they are part of the bundle. */
export const loadTexts = async (): Promise<void> => {};
