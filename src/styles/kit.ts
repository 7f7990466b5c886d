/*
 * Builds the styles of the shared controls: buttons, choices, switches, badges, steppers, the tab
 * bar and footers. The style sets are functions handed to sheet; inside them look supplies the
 * colours, corners and heading font of the current brand, and what differs beyond that stands in a
 * second argument keyed by brand. States such as mainOff or chosen replace colours and leave the
 * sizes alone, so a control does not move when its state changes. tabPill is a plain function: it
 * picks the colours for one tab and calls bottomnavbarstyles for the usual case.
 */
import { checkAppBrandName } from '@/config/brand';
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import type { TabName } from '@/types/routes';
import { look, pressed } from './look';
import { sheet } from './sheet';

/** Each kind has the border, so that all are equally large. */
const pill = {
  minHeight: 48,
  paddingHorizontal: 22,
  paddingVertical: 6,
  borderWidth: 2,
  borderColor: colorConstants.transparent,
  borderRadius: 24,
} as const;
/**
 * A link has neither border nor background, so link and linkOff can share this one object. The
 * const assertion keeps 'center' a literal type, which alignSelf needs.
 */
const link = { minHeight: 44, paddingHorizontal: 8, alignSelf: 'center' } as const;
/**
 * The padding has to stand after the spread, or link's 8 would win. With 0 the text starts right
 * at the edge of its box.
 */
const forward = { ...link, paddingHorizontal: 0 } as const;

/**
 * One title line of 24, twice 6 of padding and twice 2 of border make 40, so minHeight decides and
 * the radius of 24 gives round ends. With two lines the button grows to 48 + 12 + 4 = 64.
 */
export const qelbuttonstyle = sheet(
  (theme) => {
    // look asks for the brand whenever it runs, so it is called in here; at the top of the module
    // it would keep the brand of the moment of import.
    const { main, ink, inactive, heading } = look(theme);
    return {
      root: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
      main: { ...pill, backgroundColor: main },
      mainOff: { ...pill, backgroundColor: inactive },
      second: { ...pill, borderColor: ink },
      secondOff: { ...pill, borderColor: inactive },
      link,
      linkOff: link,
      forward,
      forwardOff: forward,
      pressed: { opacity: 0.75 },
      apart: { justifyContent: 'space-between' },

      titleText: { ...heading, fontSize: 19, lineHeight: 24, textAlign: 'center', flexShrink: 1 },
      linkText: {
        fontFamily: theme.fonts.brandFonts.nunitoSansBold,
        fontSize: 16,
        textTransform: 'none',
        letterSpacing: 0,
        textDecorationLine: 'underline',
      },
      /** Not underlined: its chevron shows that it can be pressed. */
      forwardText: { textDecorationLine: 'none' },
      /** The title still takes up its room behind the spinner. */
      hidden: { opacity: 0 },
      spinner: { position: 'absolute', left: 0, right: 0 },
    };
  },
  { doviks: () => ({ titleText: { fontSize: 18, lineHeight: 22, letterSpacing: 0.3 } }) },
);

/** One of several choices in a row. */
export const qeltabbuttonstyles = sheet((theme) => {
  // Two title lines of 20 and the border make 42, which still fits in the height of 44. The radius
  // of 28 keeps the ends round up to a height of 56.
  const { card, line, chosen, inactive, heading } = look(theme);
  return {
    buttonStyle: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
      minWidth: 44,
      paddingHorizontal: 20,
      /** Round ends, also with two lines of text. */
      borderRadius: 28,
      borderWidth: 1,
      borderColor: line,
      backgroundColor: card,
    },
    chosen: { borderColor: chosen, backgroundColor: chosen },
    off: { borderColor: inactive, backgroundColor: inactive },
    titleStyle: { ...heading, fontSize: 16, lineHeight: 20, textAlign: 'center' },
  };
});

/**
 * The sizes depend on each other: the track's height of 32 less twice 4 of padding is exactly the
 * circle's 24, and 52 - 8 - 24 = 20 is the way the circle can travel. The touch area is 12 higher
 * than the track.
 */
export const qelSwitch = sheet((theme) => {
  const { chosen } = look(theme);
  return {
    touchArea: { minWidth: 52, minHeight: 44, justifyContent: 'center', alignSelf: 'center' },
    trackBar: { width: 52, height: 32, borderRadius: 16, padding: 4, backgroundColor: colorConstants.placeHolderText },
    trackBarOn: { backgroundColor: chosen },
    disabledStyle: { opacity: 0.3 },
    circleStyle: { width: 24, height: 24, borderRadius: 12, backgroundColor: theme.toggle.ring },
  };
});

/** Check boxes and radio buttons with their labels. */
export const choiceStyles = sheet(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, minWidth: 44 },
  alone: { justifyContent: 'center' },
}));

/**
 * The badge styles set no colours, so whoever uses them has to add the background and the text
 * colour.
 */
export const kitStyles = sheet(
  (theme) => {
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    // A badge's corner follows the card's but stops at 12: a cardCorner of 20 gives 12, one of 4
    // stays 4. On cornerBadge the two single corners override borderRadius 0, so the other two
    // stay square. named goes on top of sectionTitle to replace its textTransform.
    const { ink, subtle, heading, named, cardCorner } = look(theme);
    return {
      accordian: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
      accordianTexts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
      sectionTitle: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
      named,
      note: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },

      badge: {
        alignSelf: 'flex-start',
        paddingHorizontal: 10,
        paddingVertical: 4,
        borderRadius: Math.min(cardCorner, 12),
      },
      badgeText: { fontFamily: nunitoSansBold, fontSize: 12, lineHeight: 16 },
      /** In the corner of a card. */
      cornerBadge: {
        position: 'absolute',
        zIndex: 1,
        top: 0,
        left: 0,
        borderRadius: 0,
        borderTopLeftRadius: cardCorner,
        borderBottomRightRadius: Math.min(cardCorner, 12),
      },

      noteRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    };
  },
  { pomelin: () => ({ badgeText: { textTransform: 'lowercase' } }) },
);

/** A number with a minus and a plus button. */
export const stepperStyles = sheet((theme) => {
  // The digits are equally wide and number has a minimum width, so the plus button stays in place
  // while the text fits in 24. wrong holds only a colour and needs number beneath it.
  const { ink } = look(theme);
  return {
    quantityContainer: { flexDirection: 'row', alignItems: 'center', marginLeft: -6 },
    touchArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed,
    number: {
      minWidth: 24,
      fontFamily: theme.fonts.brandFonts.nunitoSansBold,
      fontSize: 16,
      lineHeight: 22,
      color: ink,
      textAlign: 'center',
      fontVariant: ['tabular-nums'],
    },
    wrong: { color: look(theme).error },
  };
});

/** The tab bar. */
export const bottomnavbarstyles = sheet(
  (theme) => {
    // iconView takes 52 by 32 whether the tab is focused or not; iconViewFocused only adds a
    // background.
    const { background, icon } = theme.tabbar;
    return {
      tabBarStyle: {
        paddingTop: 8,
        borderTopWidth: 0,
        borderTopLeftRadius: 16,
        borderTopRightRadius: 16,
        backgroundColor: background,
      },
      tabBarLabelStyle: { ...theme.text.body2Bold, color: icon },
      iconView: { width: 52, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
      iconViewFocused: { backgroundColor: look(theme).main },
    };
  },
  {
    // tabPill reads this iconViewFocused for the tabs other than rewards. belowRewards is given
    // for this brand only.
    doviks: () => ({
      iconViewFocused: { backgroundColor: colorConstants.primaryBorderEnabled },
      /** The rewards page is as dark as the bar: round corners would be light spots. */
      belowRewards: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
    }),
  },
);

/** The active tab's icon and the pill behind it. The grill brand highlights its rewards. */
export const tabPill = (theme: Theme, tab: TabName) => {
  // Both conditions must hold for the highlight. With doviks, 'rewards' gets a pill in
  // iconSelected and an offblack icon; its other tabs, and all tabs of the other brand, get the
  // sheet's pill and the normal icon colour.
  const { icon, iconSelected } = theme.tabbar;
  return tab === 'rewards' && checkAppBrandName('doviks')
    ? { pill: { backgroundColor: iconSelected }, icon: colorConstants.offblack }
    : { pill: bottomnavbarstyles(theme).iconViewFocused, icon };
};

export const footerStyles = sheet((theme) => {
  // The line colour shows at the top only, as no other side has a border width. The sheet sets no
  // bottom padding, so that room is up to the user of the style.
  const { page, line } = look(theme);
  return {
    footer: {
      gap: 12,
      paddingHorizontal: 20,
      paddingTop: 12,
      borderTopWidth: 1,
      borderColor: line,
      backgroundColor: page,
    },
  };
});

/**
 * Takes an element out of the layout and out of sight without removing it. Unlike display: 'none',
 * this leaves it in the browser's accessibility tree.
 */
export const spokenStyles = sheet(() => ({
  spoken: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
}));

/**
 * The small text of 16 sits in the middle of a 44 high area, which leaves 14 to press above and
 * below it.
 */
export const promotionTermsStyles = sheet((theme) => ({
  link: { minHeight: 44, justifyContent: 'center' },
  pressed,
  text: { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 12, lineHeight: 16, color: look(theme).subtle },
}));
