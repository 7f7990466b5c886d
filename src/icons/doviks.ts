import { commonIcons } from './commonIcons';
import type { IconTable } from './drawing';

/** The grill brand's icons. */
export const IconConfig = { ...commonIcons } satisfies IconTable;
