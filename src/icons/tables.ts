import { brandNames } from '@/config/appConstants';
import { brandName } from '@/config/brand';
import { IconConfig as doviks } from './doviks';
import type { IconTable } from './drawing';
import { IconConfig as pomelin } from './pomelin';

/** The current brand's icons. */
export const useIconTable = (): IconTable => (brandName() === brandNames.doviks ? doviks : pomelin);

/** Has the brand's icons ready. A phone has them all. */
export const loadIcons = async (): Promise<void> => {};
