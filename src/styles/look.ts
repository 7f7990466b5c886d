import type { ViewStyle } from 'react-native';
import { checkAppBrandName } from '@/config/brand';
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import type { BadgeColors } from '@/utils/loyaltyBadges';

/** The brand's look: the colours, corners and fonts that most styles use. */
export const look = (theme: Theme) => {
  const { neutrals, divider, white } = theme.colors;
  return {
    /** Less important texts, and the lines between sections. */
    subtle: neutrals.subtleEnabled,
    line: divider.neutral,
    card: white,
    error: neutrals.formfieldserror,
    /** Disabled buttons, and the text on them. */
    inactive: neutrals.disabled,
    onInactive: neutrals.disableButtonText,
    sheetCorner: 24,
    ...(checkAppBrandName('doviks') ? grill : smoothies)(theme),
  };
};

interface BrandLook {
  /** The background of a page, and the texts and icons on it. */
  page: string;
  ink: string;
  /** The main button and its text. White on orange is only readable in bold and from 18.66 points on. */
  main: string;
  onMain: string;
  /** A selected choice and its text. Also the frame of the focused field. */
  chosen: string;
  onChosen: string;
  /** Highlighted small texts and thin icons. Readable on white and on the page. */
  highlight: string;
  /** The brand's orange, for hearts and large icons. */
  sign: string;
  /** Ticks and links. */
  accent: string;
  badges: BadgeColors;
  behindDishes: readonly string[];
  cardCorner: number;
  pictureCorner: number;
  fieldCorner: number;
  /** For titles, names of dishes and buttons. */
  heading: { fontFamily: string; textTransform: 'lowercase' | 'uppercase' };
  /** For a title that contains a person’s name: it keeps its capitals. */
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

/** For anything while it is pressed. */
export const pressed: ViewStyle = { opacity: 0.6 };
