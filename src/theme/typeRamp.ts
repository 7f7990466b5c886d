import { families } from './fonts';
import { colorConstants } from './palettes';

const { nunitoSans, nunitoSansBold, nunitoSansSemiBold, filsonSoftBold } = families;
const { offblack, subtleEnabled, textColor } = colorConstants;

/** Each family has one weight: the bold texts use a family of their own. */
const fontStyle = (fontFamily: string, fontSize: number, lineHeight: number) =>
  ({ fontFamily, fontSize, lineHeight, letterSpacing: 0, fontWeight: '400' }) as const;

/** The styles of texts that both brands share. */
export const typeRamp = {
  headLine1: { fontFamily: filsonSoftBold, fontSize: 40, lineHeight: 43, letterSpacing: 0, color: offblack },
  body1: { ...fontStyle(nunitoSans, 16, 22), color: textColor },
  body1SemiBold: fontStyle(nunitoSansSemiBold, 16, 22),
  body2: { ...fontStyle(nunitoSans, 14, 20), color: subtleEnabled },
  body2Bold: fontStyle(nunitoSansBold, 14, 20),
};
