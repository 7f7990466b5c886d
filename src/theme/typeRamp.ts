import { families } from './fonts';
import { colorConstants } from './palettes';

const { nunitoSans, nunitoSansBold, nunitoSansSemiBold, filsonSoftBold, filsonSoftRegular } = families;
const { offblack, subtleEnabled } = colorConstants;

export const face = (fontFamily: string, fontSize: number, lineHeight: number) => ({
  fontFamily,
  fontSize,
  lineHeight,
  letterSpacing: 0,
});
export const w400 = { fontWeight: '400' } as const;

const body1Bold = { ...face(nunitoSansBold, 16, 22), ...w400 };
const body2Bold = { ...face(nunitoSansBold, 14, 20), ...w400 };
const body2 = { ...face(nunitoSans, 14, 20), ...w400, color: subtleEnabled };

/** The digits in a name are no weight: the boldness comes from the family. */
export const shared = {
  headLine2_bold: { ...face(filsonSoftBold, 32, 42), ...w400, color: offblack },
  body1_700: { ...face(nunitoSansBold, 16, 22), color: offblack },
  body1SemiBold: { ...face(nunitoSansSemiBold, 16, 22), ...w400 },
  body1Bold,
  body1BoldStrike: body1Bold,
  body1Link: body1Bold,
  body2,
  body2_700: { ...face(nunitoSans, 14, 20), fontWeight: '700', color: offblack } as const,
  body2_600: body2,
  body2_500: body2,
  body2SemiBold: { ...face(nunitoSansSemiBold, 14, 20), ...w400 },
  body2BBold: body2Bold,
  body2Bold,
  body2BoldStrike: body2Bold,
  body2Link: body2Bold,
  body3: { ...face(nunitoSansBold, 12, 18), ...w400, color: subtleEnabled },
  body3SemiBold: { ...face(nunitoSansSemiBold, 12, 14), ...w400 },
  body3Bold: { ...face(nunitoSansBold, 12, 18), ...w400 },
  body3Link: body2Bold,
  body1Button: body1Bold,
  body2Button: body2Bold,
  body3Button: { ...face(nunitoSansBold, 12, 20), ...w400 },
  badge: { ...face(nunitoSansBold, 14, 16), ...w400 },
};

export const typeRamp = {
  ...shared,
  headLine1: { ...face(filsonSoftBold, 40, 43), color: offblack },
  headLine1_bold: { ...face(filsonSoftBold, 48, 48), color: offblack },
  headLine2: { ...face(filsonSoftBold, 32, 34), color: offblack },
  headLine2_small: { ...face(filsonSoftBold, 24, 30), color: offblack },
  headLine3: { ...face(filsonSoftRegular, 18, 18), ...w400, color: offblack },
  headLine3_bold: { ...face(filsonSoftBold, 18, 18), color: offblack },
  headLine3_bold_700: { ...face(filsonSoftBold, 24, 31.06), color: offblack },
  headLine3_small: { ...face(filsonSoftBold, 16, 18), fontWeight: '500', color: offblack } as const,
  headLine3_small_font: { ...face(filsonSoftBold, 14, 18), color: offblack },
  headLine3_700: { ...face(filsonSoftRegular, 18, 18), ...w400, color: offblack },
  headLine4: { ...face(filsonSoftRegular, 12, 18), ...w400, color: offblack },
  body1: { ...face(nunitoSans, 16, 22), ...w400, color: colorConstants.textColor },
  button1: { ...face(filsonSoftRegular, 16, 40), ...w400 },
  button2: { ...face(filsonSoftRegular, 12, 40), ...w400 },
};
