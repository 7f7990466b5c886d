/*
 * Turns a flat palette of named colours into a nested record for texts, surfaces and controls.
 * `sharedTheme` builds a new object on each call and keeps no state. Sizes, border widths and
 * opacities are fixed numbers, so two palettes give records that differ in colour alone. Several
 * roles read the same palette entry: `tabbarIconselected` colours the selected tab icon, the
 * primary button's background and the checkmark, so changing that entry changes all three.
 */
import type { colorConstants, themePalette } from './palettes';

/**
 * As this is a union, `sharedTheme` can read only names that both palettes have. A colour needed
 * there must therefore be added to both, or the code no longer compiles; a colour of one palette
 * alone belongs in the record built from it.
 */
type Palette = typeof themePalette | typeof colorConstants;

/**
 * Gives the three states one colour, so `states('#FFFFFF')` has '#FFFFFF' for enabled, disabled
 * and pressed alike. A control that reads these groups shows no change of state by colour; the
 * buttons below carry a `disabledOpacity` for that instead. To vary one state, override it after
 * spreading the group, or the other two are lost.
 */
const states = (color: string) => ({ enabled: color, disabled: color, pressed: color });

/** What the two records have in common, each in the colours of its own palette. */
export const sharedTheme = (palette: Palette) => ({
  id: 'light',
  fontSizes: { h1: 24, h2: 17, h3: 22, h3Small: 14, h4: 16, h5: 14, h6: 15 },
  tabbar: { background: palette.tabbarBackground, icon: palette.white, iconSelected: palette.tabbarIconselected },
  colors: {
    background: palette.white,
    borderColor: palette.colorsBorderColor,
    textDisabledColor: palette.darkGrey,
    facebook: palette.facebook,
    brand: { primary: palette.primaryBorderEnabled, darkTextColor: palette.offblack },
    primary: states(palette.primary),
    secondary: states(palette.secondary),
    tertiary: states(palette.tertiary),
    quaternary: states(palette.quaternary),
    neutrals: {
      white: palette.white,
      offWhite: palette.offwhite,
      gray100: palette.gray100,
      gray110: palette.gray110,
      gray120: palette.gray120,
      gray200: palette.gray200,
      gray210: palette.gray210,
      gray220: palette.gray220,
      enabled: palette.enabled,
      disabled: palette.buttonDiabled,
      formfieldserror: palette.formfieldserror,
      subtleEnabled: palette.subtleEnabled,
      disableButtonText: palette.disableButtonText,
      alpha: palette.disableText,
      brandQuaternary: palette.brandQuaternary,
      iconSuccess: palette.iconSuccess,
      black: palette.black,
      lightOffWhite: palette.lightOffWhite,
      neutralBase: palette.neutralbase,
    },
    universal: { errorred: palette.errorred, safegreen: palette.safegreen, warning: palette.warning },
    grayScale: {
      white: palette.white,
      lightestGray: palette.whisper,
      lightGray: palette.grayScaleLightGray,
      mediumGray: palette.grayScaleMediumGray,
      darkGray: palette.grayScaleDarkGray,
      darkestGray: palette.grayScaleDarkestGray,
      borderGray: palette.grayScaleBorderGray,
    },
    ADA: { color1: palette.ADAColor1, color2: palette.tabbarBackground },
    foreground: {
      enabled: palette.enabled,
      content: { enabled: palette.enabled, subtle: { enabled: palette.subtleEnabled } },
    },
  },
  button: {
    primary: { background: palette.tabbarIconselected, label: palette.grayScaleDarkestGray, disabledOpacity: 0.3 },
    secondary: { background: palette.grayScaleDarkestGray, label: palette.white, disabledOpacity: 0.3 },
    tertiary: {
      background: 'transparent',
      label: palette.grayScaleDarkestGray,
      disabledOpacity: 0.3,
      borderColor: palette.grayScaleDarkestGray,
      borderWidth: 2,
    },
    textLink: {
      foreground: {
        enabled: palette.formfieldtext,
        content: { enabled: palette.formfieldtext, subtle: { enabled: palette.subtleEnabled } },
      },
    },
  },
  link: {
    textColor: palette.grayScaleDarkestGray,
    disabledTextColor: palette.grayScaleDarkGray,
    disabledOpacity: 0.5,
  },
  input: { titleSize: 15, valueSize: 15, errorSize: 15, helperColor: palette.grayScaleDarkGray, helperSize: 15 },
  toggle: { ring: palette.white, disabledRing: palette.white },
  checkbox: {
    borderColor: palette.checkboxBorderColor,
    borderWidth: 2,
    backgroundColor: palette.grayScaleDarkestGray,
    checkmarkColor: palette.tabbarIconselected,
  },
  radio: {
    borderColor: palette.grayScaleDarkestGray,
    borderWidth: 2,
    backgroundColor: palette.grayScaleDarkestGray,
    checkCircleColor: palette.radioCheckcircleColor,
  },
  mapView: { searchButtonShadow: palette.searchButtonShadow },
  favoriteIcon: { active: palette.primaryBorderEnabled, Inactive: palette.favoriteIconInactive },
  datePicker: {
    confirmBtnEnableText: palette.enableText,
    confirmBtnDisableText: palette.disableText,
    cancelBtnText: palette.cancelRed,
  },
  footer: { bgColor: palette.footerBgColor },
});
