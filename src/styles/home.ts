/*
 * Styles the home page and the modules on it: greeting, recent orders, deals, promotions and the
 * campaign, which also has a page of its own. Most colours come from the theme through look, but
 * the colours of a deal are worked out apart, by dealColours, because they depend on the deal's
 * style as well as on the brand. Brand differences are made in two ways: as variants passed to
 * sheet, or by asking checkAppBrandName when a value is needed.
 */
import { checkAppBrandName } from '@/config/brand';
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import type { SingleCardModule } from '@/types/content';
import { look, pressed } from './look';
import { heroColours } from './menu';
import { sheet } from './sheet';

/**
 * Covers the whole parent. It is used for pictures, gradients and overlays, which lie over or
 * under other content without taking up room.
 */
const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/**
 * The line height follows the size, rounded to a whole number: 13 gives 18, 14 gives 20, 15 gives
 * 21 and 16 gives 22. No colour is set, so the style that spreads this has to add one, or leave it
 * to the component.
 */
const text = ({ fonts }: Theme, fontSize = 14) => ({
  fontFamily: fonts.brandFonts.nunitoSans,
  fontSize,
  lineHeight: Math.round(fontSize * 1.4),
});

export const homeStyles = sheet((theme) => {
  const { page, subtle } = look(theme);
  // foot floats over the end of the page, which is why content ends with free space: without it
  // the last module could not be scrolled clear of the button. With box-none, foot itself lets
  // touches through while its children still receive them. With none, overlay and all that is in
  // it let them through.
  return {
    page: { flex: 1, backgroundColor: page },
    /** The page scrolls under it. */
    setup: { backgroundColor: page },
    /** Room for the button that floats over the page. */
    content: { paddingBottom: 96 },
    modules: { gap: 20, paddingTop: 8 },
    notice: { ...text(theme), paddingHorizontal: 20, paddingVertical: 8, color: subtle },
    foot: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      paddingTop: 24,
      paddingHorizontal: 20,
      /** What is visible behind it can be pressed. */
      pointerEvents: 'box-none',
    },
    overlay: { ...fill, pointerEvents: 'none' },
    start: { marginBottom: 12 },
  };
});

/**
 * The minimum height of 40 is two lines of 20, so a change of lineHeight needs a change there too.
 * ofMember is added to the first style and stacks the texts instead of letting them wrap.
 */
export const qelusersalutation = sheet((theme) => ({
  /** Always two lines high, so that the page does not move when the greeting appears. */
  salutationContent: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    columnGap: 4,
    minHeight: 40,
    marginHorizontal: 20,
    marginTop: 4,
  },
  ofMember: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'center' },
  salutationTextStyle: {
    fontFamily: theme.fonts.brandFonts.nunitoSansBold,
    fontSize: 14,
    lineHeight: 20,
    color: look(theme).ink,
    textAlign: 'center',
  },
}));

/** A recent order: its texts on the left, the dish on the right. */
export const qelrecentordersstyle = sheet(
  (theme) => {
    const { card, ink, subtle, heading, cardCorner, pictureCorner } = look(theme);
    // The picture takes 42% of the card up to 132: a card 300 wide gives it 126, while one 350
    // wide would give 147 and is held at 132. The radius of day is at most 12, half of its line
    // height of 24. off, alone and the link styles are modifiers to add last.
    return {
      card: {
        flexDirection: 'row',
        flexGrow: 1,
        minHeight: 144,
        overflow: 'hidden',
        borderRadius: cardCorner,
        backgroundColor: card,
      },
      texts: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', gap: 4, padding: 12, paddingLeft: 16 },
      off: { opacity: 0.5 },
      name: { ...heading, fontSize: 18, lineHeight: 22, color: ink },
      choices: { ...text(theme, 13), color: subtle },
      price: { ...text(theme, 15), fontFamily: theme.fonts.brandFonts.nunitoSansBold, color: ink },
      button: { minHeight: 44, marginTop: 4, paddingHorizontal: 12, paddingVertical: 4 },
      buttonTitle: { fontSize: 15, lineHeight: 20 },
      picture: { width: '42%', maxWidth: 132, borderRadius: pictureCorner },
      day: {
        position: 'absolute',
        top: 8,
        right: 8,
        paddingHorizontal: 10,
        borderRadius: Math.min(cardCorner, 12),
        backgroundColor: colorConstants.quaternary,
      },
      dayText: { fontFamily: theme.fonts.brandFonts.nunitoSansBold, fontSize: 12, lineHeight: 24, color: ink },
      note: { paddingHorizontal: 20 },
      /** A card that is not in a row. */
      alone: { marginHorizontal: 20 },
      textLink: { alignSelf: 'flex-start', paddingHorizontal: 0 },
      textLinkTitle: { textAlign: 'left' },
    };
  },
  {
    // The margin moves the picture 8 inwards, so day goes from 8 to 16 to stay at the same
    // distance from the picture's corner.
    pomelin: () => ({
      picture: { margin: 8 },
      day: { top: 16, right: 16 },
      dayText: { textTransform: 'lowercase' },
    }),
    // The zero radius replaces pictureCorner for this brand, and the price is left out of the
    // layout, so it takes no room.
    doviks: () => ({ price: { display: 'none' }, picture: { borderRadius: 0 } }),
  },
);

/** A promotion: its texts on the left, a picture on the right. */
export const dealsStyle = sheet(
  (theme) => {
    const { heading, cardCorner } = look(theme);
    const { nunitoSansBold } = theme.fonts.brandFonts;
    // The texts have no colour here, nor has the card a background: they depend on the deal and
    // come from dealColours. A fixed colour would suit one style and be unreadable on another.
    return {
      card: { gap: 6, marginHorizontal: 20, padding: 20, paddingBottom: 16, borderRadius: cardCorner },
      top: { flexDirection: 'row', gap: 12 },
      texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
      badge: { marginBottom: 4 },
      headerStyle: { ...text(theme), fontFamily: nunitoSansBold },
      textTitle: { ...heading, fontSize: 26, lineHeight: 30 },
      textMessagesPromotion: { ...text(theme, 15) },
      more: { alignSelf: 'flex-start', paddingHorizontal: 0 },
      icon: { width: 96, height: 80, borderRadius: 0, backgroundColor: 'transparent' },
      mark: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center' },
      actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, marginTop: 8 },
      button: { minHeight: 44, paddingHorizontal: 20 },
      buttonTitle: { fontSize: 17, lineHeight: 22 },
      link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
      pressed,
      linkText: { ...text(theme), fontFamily: nunitoSansBold },
    };
  },
  { pomelin: () => ({ linkText: { textTransform: 'lowercase' } }) },
);

/**
 * The as const gives find a result of these four literal names, so the variant can be passed on
 * without a cast.
 */
const variants = ['primary', 'secondary', 'tertiary', 'quaternary'] as const;

/** The colours of a deal's card. The grill brand has dark texts on yellow, and white ones on orange. */
export const dealColours = (theme: Theme, style: SingleCardModule['style']) => {
  // A style that is missing or not in the list counts as primary: 'quaternary' stays as it is,
  // while undefined becomes 'primary'.
  const variant = variants.find((name) => name === style) ?? 'primary';
  const colours = heroColours(theme, variant);
  // Other brands use the hero's colours unchanged. The cases below apply to the grill brand alone.
  if (!checkAppBrandName('doviks')) return colours;
  const { offblack } = colorConstants;
  // The spread makes a new object, so the one from heroColours is not altered, and the colours not
  // named here are kept.
  if (variant === 'primary') return { ...colours, titleText: offblack, button: offblack };
  if (variant === 'tertiary') return { ...colours, ground: look(theme).sign, text: theme.colors.white };
  // secondary and quaternary keep the hero's colours in this brand too.
  return colours;
};

/** A promotion with its texts below the picture. */
export const qelWrapperFooterPromotionStyle = sheet((theme) => {
  const { card, ink, heading, cardCorner } = look(theme);
  // The container clips the picture to its rounded corners, so the image needs no radius of its
  // own. Without overflow its upper corners would stick out.
  return {
    container: {
      alignItems: 'center',
      marginHorizontal: 20,
      overflow: 'hidden',
      borderRadius: cardCorner,
      backgroundColor: card,
    },
    image: { width: '100%', borderRadius: 0 },
    texts: { alignItems: 'center', gap: 8, padding: 20, paddingBottom: 12 },
    badge: { alignSelf: 'center' },
    textTitle: { ...heading, fontSize: 24, lineHeight: 28, color: ink, textAlign: 'center' },
    textBody: { ...text(theme, 15), color: ink, textAlign: 'center' },
    button: { minHeight: 44, marginTop: 4 },
    textFooter: { textAlign: 'center' },
  };
});

/** The campaign's card, with light texts on its picture. */
export const qelcampaignpromotionalstyle = sheet((theme) => {
  const { heading, cardCorner } = look(theme);
  // The texts keep to the left 72% so that the rest of the picture stays visible. On a screen 375
  // wide the card is 335 and content 241, of which its padding leaves 201 for the texts.
  return {
    container: { minHeight: 164, marginHorizontal: 20, overflow: 'hidden', borderRadius: cardCorner },
    imageRadius: { ...fill, borderRadius: 0 },
    linearGradient: fill,
    content: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', gap: 8, width: '72%', padding: 20 },
    textTimeLine: { ...heading, fontSize: 24, lineHeight: 28, color: theme.colors.white },
    btnTimeLine: { minHeight: 44, paddingHorizontal: 20, backgroundColor: theme.colors.white },
    btnTitleTimeLine: { fontSize: 17, lineHeight: 22, color: theme.colors.neutrals.offBlack },
    textTermsConditions: { color: theme.colors.white },
  };
});

/** The colour from which the campaign's picture fades in. */
export const campaignBackground = (theme: Theme) =>
  checkAppBrandName('doviks') ? colorConstants.offblack : theme.colors.brandBackground.secondary;

/**
 * The placeholders take the corner radius of the real cards, so that their shape hardly changes
 * when the content arrives.
 */
export const homeShimmer = sheet((theme) => ({
  container: { gap: 16, paddingHorizontal: 20, paddingTop: 16 },
  heading: { width: '50%', height: 24 },
  row: { height: 200, borderRadius: look(theme).cardCorner },
  card: { height: 240, borderRadius: look(theme).cardCorner },
}));

/** The campaign on a page of its own. Its texts are at the bottom, where the picture is dark. */
export const qelcampaignpromotionalbanerstyle = sheet((theme) => {
  const { white } = theme.colors;
  const { nunitoSansSemiBold } = theme.fonts.brandFonts;
  // The picture is transparent where it has nothing to draw, so the page's campaign colour shows
  // through. viewContentBtm uses flexGrow: short content fills the page and sits at the bottom,
  // while long content can grow past it. descriptionContent must come after textDescription, whose
  // 16 and 22 it replaces with 32 and 39. The round button sets its distance from the right but
  // none from the top, so that has to be given where it is used.
  return {
    page: { flex: 1, backgroundColor: campaignBackground(theme) },
    picture: { ...fill, borderRadius: 0, backgroundColor: 'transparent' },
    linearGradient: fill,
    viewContentBtm: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 12, paddingHorizontal: 40 },
    textTitle: { ...look(theme).heading, fontSize: 40, lineHeight: 48, color: white, textAlign: 'center' },
    /** A campaign without a button has a larger text. */
    descriptionContent: { fontSize: 32, lineHeight: 39 },
    textDescription: { ...text(theme, 16), fontFamily: nunitoSansSemiBold, color: white, textAlign: 'center' },
    textDate: { ...text(theme), color: white, textAlign: 'center' },
    btnContent: { minWidth: 165, marginTop: 8 },
    textTremsConditions: { color: white, textAlign: 'center' },
    viewTouchBurgerBtn: {
      position: 'absolute',
      right: 12,
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: colorConstants.offblack,
    },
    pressed,
  };
});
