import { families } from './fonts';
import { themePalette as own, colorConstants as sheet } from './palettes';
import { sharedTheme } from './sharedTheme';
import { typeRamp } from './typeRamp';

/** Chips that are either chosen, on `fill`, or not. */
export const multipleChoice = (fill: string) => ({
  border: { selected: sheet.white, enabled: fill },
  foreground: { selected: sheet.white, enabled: sheet.offblack },
  background: { selected: fill },
});

const base = sharedTheme(own);

/** The look of both brands: the record that `useTheme` gives. */
export const theme = {
  ...base,
  /** Only `brandTheme` has the Intro Rust face. */
  fonts: { brandFonts: { ...families, introRustBase: families.filsonSoftRegular } },
  text: typeRamp,
  colors: {
    ...base.colors,
    white: own.white,
    brandBackground: {
      primary: own.primaryBG,
      secondary: own.secondaryBG,
      tertiary: own.tertiaryBG,
      quaternary: own.quaternaryBG,
    },
    brand: {
      ...base.colors.brand,
      background: own.primaryBorderEnabled,
      secondary: own.primaryBorderEnabled,
      backgroundSecondary: own.overlayHighlight,
      clusterIconColor: own.overlayHighlight,
      clusterTextColor: own.white,
      warningbackground: own.warningbackground,
    },
    neutrals: {
      ...base.colors.neutrals,
      headerWhite: own.headerWhite,
      offBlack: own.textColor,
      disableText: own.disableButtonText,
      formfield: own.formfield,
      buttonDisabled: own.neutral,
      base: own.neutralbase,
      signUpBrand: own.signUpBrand,
      greenBg: own.greenBg,
      secondaryBg: own.secondaryBg,
      tertiaryBackgroundEnabled: own.white,
      surfaceBright: own.headerWhite,
      blackGradient: own.blackGradient,
      bgColorWhite: own.bgColorWhite,
    },
    divider: { neutral: own.neutral, gray: own.gray220 },
    foreground: {
      ...base.colors.foreground,
      icon: { disabled: own.iconDisabled, errorIcon: own.formfieldserror },
    },
    selectionControls: { multipleChoice: multipleChoice(own.overlayHighlight) },
  },
  button: { ...base.button, primary: { ...base.button.primary, enabled: own.primaryBorderEnabled } },
  input: {
    ...base.input,
    titleColor: own.grayScaleDarkGray,
    valueColor: own.grayScaleDarkestGray,
    errorColor: own.formfieldserror,
  },
  toggle: { ...base.toggle, backgroundColor: own.leftArrowColor, disabledBackgroundColor: own.buttonDiabled },
  giftCardColor: own.giftCardColor,
  loader: { enabled: own.primary, disabled: own.primary },
  gpayIconColor: own.primary,
  search: { border: own.buttonDiabled, textColor: own.disableButtonText },
  badges: {
    newBadgeColor: own.newBadgeColor,
    limitedTimeBadgeColor: own.limitedTimeBadgeColor,
    itsBackBadgeColor: own.itsBackBadgeColor,
    fanBadgeColor: own.fanBadgeColor,
  },
};

export type Theme = typeof theme;
