/*
 * Styles what a customer sees after placing an order: the status banner, the page around it, the
 * cards and dishes below, and placeholders for the time of loading. The sheets take colours and
 * corners from look(theme), apart from a few palette constants that stay the same whichever theme
 * is passed in. Only the banner lists brand variants here; the other sheets vary through the theme
 * and look. Modifiers such as stepDone hold just what they change, so they must follow their base
 * style in a style array.
 */
import { colorConstants } from '@/theme/palettes';
import { scale } from '@/theme/scale';
import { look } from './look';
import { sheet } from './sheet';

/**
 * These are plain colour strings. The pomelin variant below declares a white of its own, which
 * hides this one inside that function.
 */
const { secondary, tertiary, primaryBG, white } = colorConstants;

/** The status of an order, at the top of its page. Each status has its own background in the grill brand. */
export const confirmationStatusStyles = sheet(
  (theme) => {
    const { page, ink, subtle, line, chosen, heading } = look(theme);
    const { nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
    // Spread after heading, so that this colour and alignment win. The as const keeps 'center' a
    // literal, as the style types require.
    const centred = { color: ink, textAlign: 'center' } as const;
    // The container has no background itself: plain, cooking, moving or complete has to be added
    // to it. Its overflow cuts off the texture, which reaches 1 below the edge so that no gap
    // shows there. The scale of statusContainer is capped at 1, so if scale(1) gives 0.9 the words
    // shrink to 0.9, and if it gives 1.1 they keep their size. The steps share a width of 200
    // equally: four of them, with three gaps of 6, would be (200 - 18) / 4 = 45.5 wide each.
    return {
      orderBannerContainer: {
        minHeight: 396,
        alignItems: 'center',
        justifyContent: 'center',
        gap: 16,
        paddingHorizontal: 20,
        paddingBottom: 28,
        overflow: 'hidden',
      },
      plain: { backgroundColor: page },
      cooking: { backgroundColor: primaryBG },
      moving: { backgroundColor: secondary },
      complete: { backgroundColor: tertiary },
      headerIconContainer: { position: 'absolute', left: 0, right: 0, top: 0 },
      headerIconBottom: { position: 'absolute', left: 0, right: 0, bottom: 0, transform: [{ rotate: '180deg' }] },
      textureBottomContainer: { position: 'absolute', left: 0, right: 0, bottom: -1 },

      weGotTextStyle: { ...heading, ...centred, fontSize: 40, lineHeight: 48 },
      orderStatusContent: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
      /** Smaller on narrow phones, so that the longest word fits. */
      statusContainer: { alignItems: 'center', gap: 2, transform: [{ scale: Math.min(1, scale(1)) }] },
      blueCrownStyle: { transform: [{ scaleX: -1 }] },

      estimatedTextContainer: { alignItems: 'center', gap: 2 },
      estimatedTextStyle: { ...centred, fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22 },
      confirmDateStyle: { ...centred, fontFamily: nunitoSansBold, fontSize: 18, lineHeight: 24 },
      weGotTextStyleTime: { ...heading, ...centred, fontSize: 32, lineHeight: 40, fontVariant: ['tabular-nums'] },

      progressView: { alignItems: 'center', gap: 8 },
      steps: { flexDirection: 'row', gap: 6, width: 200 },
      step: { flex: 1, height: 6, borderRadius: 3, backgroundColor: line },
      stepDone: { backgroundColor: chosen },
      word: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20, color: subtle },
    };
  },
  {
    // iconView and light have no entry in the base styles, so this brand alone gives them
    // properties. The white here is the colour string from the palette.
    doviks: (theme) => ({ iconView: { display: 'none' }, light: { color: white }, word: { color: look(theme).ink } }),
    pomelin: (theme) => {
      // An object and not a colour. The four statuses share it, so in this brand the background
      // does not tell them apart.
      const white = { backgroundColor: theme.colors.white };
      // The drawings and the texture at the edges are hidden, and rounded lower corners end the
      // banner instead. The accent colour replaces ink for the time and chosen for the finished
      // steps.
      return {
        plain: white,
        cooking: white,
        moving: white,
        complete: white,
        orderBannerContainer: { borderBottomLeftRadius: 32, borderBottomRightRadius: 32 },
        estimatedTextStyle: { color: look(theme).subtle },
        weGotTextStyleTime: { color: look(theme).accent },
        stepDone: { backgroundColor: look(theme).accent },
        word: { textTransform: 'lowercase' },
        headerIconContainer: { display: 'none' },
        headerIconBottom: { display: 'none' },
        textureBottomContainer: { display: 'none' },
      };
    },
  },
);

/** The page around the status. */
export const confirmationPageStyles = sheet((theme) => {
  const { page, ink } = look(theme);
  // The mark is a circle because its radius of 44 is half of its side of 88. Change the two
  // together.
  return {
    page: { flex: 1, backgroundColor: page },
    content: { gap: 12, paddingHorizontal: 20, paddingTop: 16, paddingBottom: 40 },
    /** Replaces the status if the order was cancelled. */
    cancelled: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 24, paddingBottom: 16 },
    cancelledMark: {
      width: 88,
      height: 88,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 44,
      backgroundColor: theme.colors.brand.warningbackground,
    },
    number: {
      marginTop: 8,
      fontFamily: theme.fonts.brandFonts.nunitoSansBold,
      fontSize: 16,
      lineHeight: 22,
      color: ink,
      textAlign: 'center',
    },
  };
});

/** The cards below the status. */
export const qelconfirmstyle = sheet((theme) => {
  const { card, ink, subtle, line, heading, named, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The common look of card and section, which differ in padding: section has none above or below,
  // and sectionContent adds the 16 at the bottom.
  const box = { borderRadius: cardCorner, backgroundColor: card } as const;
  // partAbove puts a line between two parts, with 16 on either side of it, so the last part has to
  // go without it. In buttonTitle, letterSpacing and textTransform have neutral values, which
  // cancel those of a style that lies beneath.
  return {
    card: { ...box, padding: 16 },
    part: { gap: 4 },
    partAbove: { marginBottom: 16, paddingBottom: 16, borderBottomWidth: 1, borderColor: line },
    section: { ...box, paddingHorizontal: 16 },
    sectionContent: { paddingBottom: 16 },
    locationTitle: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    strong: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    text: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    apart: { marginTop: 12 },
    member: { ...heading, ...named, fontSize: 17, lineHeight: 22, paddingVertical: 8 },
    /** For a member of a group order who has chosen nothing. */
    nothing: {
      padding: 12,
      fontFamily: nunitoSans,
      fontSize: 14,
      lineHeight: 20,
      color: subtle,
      backgroundColor: line,
    },
    pleaseNote: {
      alignSelf: 'flex-start',
      marginBottom: 4,
      paddingHorizontal: 10,
      paddingVertical: 2,
      borderRadius: 4,
      backgroundColor: tertiary,
      fontFamily: nunitoSansBold,
      fontSize: 14,
      lineHeight: 20,
      color: ink,
    },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
    button: { flexGrow: 1, gap: 6, minHeight: 44, paddingHorizontal: 6, borderWidth: 1 },
    buttonTitle: {
      fontFamily: nunitoSansBold,
      fontSize: 14,
      lineHeight: 20,
      letterSpacing: 0,
      textTransform: 'none',
    },
  };
});

/** A dish of a placed order. */
export const foodOrderCardStyles = sheet((theme) => {
  const { ink, subtle, line, heading } = look(theme);
  const { nunitoSans, nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  // label sets a font family only, so its size, line height and colour must come from the text it
  // is combined with or nested in. texts takes the width that the picture and the gap leave, and
  // name does the same beside the price. With tabular-nums all digits are equally wide, so prices
  // line up.
  return {
    row: { flexDirection: 'row', gap: 12 },
    dividerStyle: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderColor: line },
    picture: { width: 64, height: 64 },
    unavailable: { opacity: 0.5 },
    /** The badge has the card's own background, so it needs a frame. */
    badge: { alignSelf: 'flex-start', marginTop: 4, borderWidth: 1, borderColor: line },
    texts: { flex: 1, justifyContent: 'center', gap: 2 },
    nameRow: { flexDirection: 'row', gap: 8 },
    name: { ...heading, flex: 1, fontSize: 17, lineHeight: 22, color: ink },
    price: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink, fontVariant: ['tabular-nums'] },
    choice: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
    label: { fontFamily: nunitoSansSemiBold },
  };
});

export const rewardCardStyles = sheet((theme) => {
  const { ink, heading, cardCorner } = look(theme);
  // The container rounds its corners and clips its content to them, but sets no background, so the
  // card's colour or picture has to come from elsewhere.
  return {
    container: {
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 20,
      paddingVertical: 24,
      borderRadius: cardCorner,
      overflow: 'hidden',
    },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink, textAlign: 'center' },
    points: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    number: { ...heading, fontSize: 40, lineHeight: 48, color: ink },
    summary: { ...theme.text.body1SemiBold, color: ink, textAlign: 'center' },
    button: { marginTop: 8 },
  };
});

export const feedbackCardStyles = sheet((theme) => {
  const { ink, subtle, heading } = look(theme);
  // body1 is spread first, so that subtle replaces any colour it has. The maximum width keeps the
  // centred message in short lines on a wide screen.
  return {
    mainViewFeed: { alignItems: 'center', gap: 4, paddingTop: 20 },
    deliverText: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    message: { ...theme.text.body1, maxWidth: 280, color: subtle, textAlign: 'center' },
    buttonViewStyle: { marginTop: 12 },
  };
});

/** Placeholders while the confirmation loads. */
export const qelshimmer = sheet((theme) => {
  const { cardCorner } = look(theme);
  // The drawing is a circle, with a radius of half its side. content centres its children, so
  // card, which has no width, needs alignSelf to fill the row.
  return {
    content: { alignItems: 'center', gap: 20, paddingHorizontal: 20, paddingTop: 24 },
    drawing: { width: 120, height: 120, borderRadius: 60 },
    title: { width: 220, height: 72 },
    time: { width: 120, height: 32 },
    card: { alignSelf: 'stretch', height: 168, borderRadius: cardCorner },
  };
});
