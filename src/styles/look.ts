import type { ViewStyle } from 'react-native';
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import { checkAppBrandName } from '@/utils/brand';
import type { BadgeColors } from '@/utils/loyaltyBadges';

/** The brand's manner: the colours, corners and letters that its screens have in common. */
export const look = (theme: Theme) => {
  const { neutrals, divider, white } = theme.colors;
  return {
    /** Second texts, and lines between things. */
    subtle: neutrals.subtleEnabled,
    line: divider.neutral,
    card: white,
    error: neutrals.formfieldserror,
    /** What cannot be used now, and the text on it. */
    off: neutrals.disabled,
    onOff: neutrals.disableButtonText,
    sheetCorner: 24,
    ...(checkAppBrandName('doviks') ? grill : smoothies)(theme),
  };
};

interface BrandLook {
  /** The ground of a screen, and the text and icons on it. */
  page: string;
  ink: string;
  /** The main button, and the text on it: white on orange is read from 18.66 points on, in bold. */
  main: string;
  onMain: string;
  /** What is chosen, and the text on it; also the frame of the field that has the focus. */
  chosen: string;
  onChosen: string;
  /** Small texts and thin signs that stand out. They read on white and on the page. */
  highlight: string;
  /** The brand's own orange, for hearts and large signs. */
  sign: string;
  /** Ticks and links. */
  accent: string;
  badges: BadgeColors;
  behindDishes: readonly string[];
  cardCorner: number;
  pictureCorner: number;
  fieldCorner: number;
  /** Titles, names of dishes and buttons. */
  heading: { fontFamily: string; textTransform: 'lowercase' | 'uppercase' };
  /** Over such a title that names somebody: a name keeps its capitals. */
  named: { textTransform: 'none' | 'uppercase' };
}

const { offblack, dealCardBtn, primaryBG, secondary, tertiary, quaternary } = colorConstants;

const smoothies = ({ colors, badges, fonts }: Theme): BrandLook => ({
  page: colors.neutrals.lightOffWhite,
  ink: colors.neutrals.offBlack,
  main: colors.primary.enabled,
  onMain: colors.white,
  chosen: colors.brand.backgroundSecondary,
  onChosen: colors.white,
  highlight: dealCardBtn,
  sign: colors.brand.background,
  accent: colors.brand.backgroundSecondary,
  badges: { ...badges, limitedTimeBadgeColor: dealCardBtn },
  behindDishes: ['#FFF0D6', '#E3F1EA', '#F6E3EE', '#FBEADF'],
  cardCorner: 20,
  pictureCorner: 14,
  fieldCorner: 14,
  heading: { fontFamily: fonts.brandFonts.filsonSoftBold, textTransform: 'lowercase' },
  named: { textTransform: 'none' },
});

const grill = ({ colors, fonts }: Theme): BrandLook => ({
  page: colors.neutrals.offWhite,
  ink: offblack,
  main: secondary,
  onMain: offblack,
  chosen: offblack,
  onChosen: colors.white,
  highlight: offblack,
  sign: primaryBG,
  accent: dealCardBtn,
  badges: {
    fanBadgeColor: primaryBG,
    newBadgeColor: offblack,
    limitedTimeBadgeColor: dealCardBtn,
    itsBackBadgeColor: quaternary,
  },
  behindDishes: [quaternary, secondary, tertiary, primaryBG],
  cardCorner: 4,
  pictureCorner: 2,
  fieldCorner: 4,
  heading: { fontFamily: fonts.brandFonts.filsonSoftBold, textTransform: 'uppercase' },
  named: { textTransform: 'uppercase' },
});

/** The look of anything that is being pressed. */
export const pressed: ViewStyle = { opacity: 0.6 };
