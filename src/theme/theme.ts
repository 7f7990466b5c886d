/*
 * Holds the literal colours of the theme together with the imported font names and text styles.
 * `ThemeContext` uses this constant as its default value, and every reader shares the one object.
 */
import { families } from './fonts';
import { typeRamp } from './typeRamp';

/** The colours and texts that both brands share. What differs between them is in `styles/look.ts`. */
export const theme = {
  fonts: { brandFonts: families },
  text: typeRamp,
  tabbar: { background: '#1C1C1C', icon: '#FFFFFF', iconSelected: '#4ADBE6' },
  colors: {
    white: '#FFFFFF',
    brandBackground: {
      primary: '#F7B144',
      secondary: '#10725B',
      tertiary: '#F5592C',
      quaternary: '#B52725',
    },
    brand: {
      background: '#F5592C',
      backgroundSecondary: '#10725B',
      warningbackground: '#FFF4ED',
    },
    primary: { enabled: '#F5592C' },
    neutrals: {
      offWhite: '#F4F1EC',
      gray120: '#FFFFFFA6',
      gray200: '#0000001A',
      disabled: '#E5E5E5',
      formfieldserror: '#B91C1C',
      subtleEnabled: '#525252',
      disableButtonText: '#737373',
      lightOffWhite: '#FAF9F5',
      offBlack: '#0C1B2B',
    },
    divider: { neutral: '#D4D4D4' },
  },
  toggle: {
    ring: '#FFFFFF',
  },
  footer: { bgColor: '#DCDAD4' },
  badges: {
    newBadgeColor: '#10725B',
    limitedTimeBadgeColor: '#F5592C',
    itsBackBadgeColor: '#F7B044',
    fanBadgeColor: '#B52725',
  },
};

/**
 * Follows the value: removing a key above breaks its readers at compile time. The colours written
 * there are typed as plain `string`, so another theme may change them but needs the same keys.
 */
export type Theme = typeof theme;
