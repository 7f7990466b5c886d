/*
 * Builds a record of text styles and colours from the `colorConstants` palette. `sharedTheme`
 * supplies the base, and `brandTheme` lays its own groups and colours over it. All of it is
 * computed once, when the module loads, so the record doesn't follow later changes of brand.
 */
import { families } from './fonts';
import { colorConstants as sheet } from './palettes';
import { sharedTheme } from './sharedTheme';
import { multipleChoice } from './theme';
import { face, shared, w400 } from './typeRamp';

const { introRustBase, nunitoSans, filsonSoftBold } = families;
const { offblack } = sheet;

/**
 * The spread of `shared` comes first, so an entry below wins over one of the same name. `as const`
 * on `headLine3_small` keeps the weight as the literal type '600'; widened to `string`, it would
 * not fit React Native's text styles.
 */
const brandTypeRamp = {
  ...shared,
  headLine1: { ...face(introRustBase, 40, 34), ...w400, color: offblack },
  headLine2: { ...face(introRustBase, 32, 42), ...w400, color: offblack },
  headLine2_small: { ...face(filsonSoftBold, 24, 42), ...w400, color: offblack },
  headLine3: { ...face(introRustBase, 18, 18), ...w400, color: offblack },
  headLine3_bold: { ...face(filsonSoftBold, 18, 18), ...w400, color: offblack },
  headLine3_small: { ...face(introRustBase, 16, 18), fontWeight: '600', color: offblack } as const,
  headLine4: { ...face(introRustBase, 12, 18), ...w400, color: offblack },
  body1: { ...face(nunitoSans, 16, 22), ...w400, color: offblack },
  button1: { ...face(introRustBase, 16, 40), ...w400 },
  button2: { ...face(introRustBase, 12, 40), ...w400 },
  buttonPrimaryLarge: { ...face(introRustBase, 16, 18), ...w400, color: offblack },
  /** No line height of its own: a 0 would fold the lines into one on Android and in the browser. */
  bodyDescription: { fontFamily: nunitoSans, fontSize: 14, letterSpacing: 0, ...w400 },
};

/**
 * Spreads are shallow, so each group extended below spreads its own part of this base again.
 * Without `...brandBase.colors.brand`, for example, the new `brand` object would lose `primary`
 * and `darkTextColor`.
 */
const brandBase = sharedTheme(sheet);

/** A second record beside the theme that `useTheme` gives. No screen asks for it. */
export const brandTheme = {
  ...brandBase,
  fonts: { brandFonts: families },
  text: brandTypeRamp,
  colors: {
    ...brandBase.colors,
    brand: {
      ...brandBase.colors.brand,
      secondary: sheet.offblack,
      backgroundSecondary: sheet.offblack,
      clusterIconColor: sheet.clusterMarker,
      clusterTextColor: sheet.black,
    },
    neutrals: { ...brandBase.colors.neutrals, offBlack: sheet.offblack, disableText: sheet.disableText },
    divider: { neutral: sheet.neutral, gray: sheet.iconDisabled },
    selectionControls: { multipleChoice: multipleChoice(sheet.offblack) },
    formFields: { foreground: { enabled: sheet.subtleEnabled } },
  },
  input: {
    ...brandBase.input,
    titleColor: sheet.gray220,
    valueColor: sheet.offblack,
    errorColor: sheet.errorred,
    fieldColor: sheet.gray220,
    borderColor: sheet.subtleEnabled,
  },
  toggle: { ...brandBase.toggle, backgroundColor: sheet.offblack, disabledBackgroundColor: sheet.subtleEnabled },
};
