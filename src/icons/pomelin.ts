import { screenNames } from '@/config/appConstants';
import type { Theme } from '@/theme/theme';
import { commonIcons } from './commonIcons';
import type { IconTable } from './drawing';
import { arrowLeft } from './glyphs';

const brandColor = ({ colors }: Theme) => colors.brand.background;

/** The smoothie brand's icons. */
export const IconConfig = {
  ...commonIcons,
  'arrow-left': { ...arrowLeft, screens: { [screenNames.address]: { ...arrowLeft, fill: brandColor } } },
} satisfies IconTable;
