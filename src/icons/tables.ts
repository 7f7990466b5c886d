import { checkAppBrandName } from '@/config/brand';
import { IconConfig as doviks } from './doviks';
import type { IconTable } from './drawing';
import { IconConfig as pomelin } from './pomelin';

/** The brand's icons. */
export const useIconTable = (): IconTable => (checkAppBrandName('doviks') ? doviks : pomelin);

/** Loads the brand's icons. On phones they are part of the bundle. */
export const loadIcons = async (): Promise<void> => {};
