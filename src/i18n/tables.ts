import { brandNames } from '@/config/appConstants';
import { doviks } from './doviks';
import { pomelin } from './pomelin';

export type Table = Record<string, Record<string, string | number>>;

export const tables: Partial<Record<string, Table>> = { [brandNames.pomelin]: pomelin, [brandNames.doviks]: doviks };

/** Has the brand's texts ready. A phone has them all. */
export const loadTexts = async (): Promise<void> => {};
