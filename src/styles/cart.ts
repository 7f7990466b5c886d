/*
 * Builds the styles of the cart, of its switches for straws, utensils and a bag, and of the
 * placeholders for its dishes. Colours, corners and headings come from look, the fonts from the
 * theme. Within a dish, the picture and its texts stand side by side, with the number and the
 * links below them. Some measures depend on each other, so a padding and the margin that undoes it
 * have to change together.
 */
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The cart: its dishes, and the checkout button below. */
export const cartstyles = sheet((theme) => {
  const { page, card, ink, subtle, error, heading, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  // suggestions and offers use a margin of -20 to cancel the 20 of listContent, which lets them
  // reach both screen edges. The dish card needs only 6 at the bottom, since action buttons 44
  // high around a line of 18 already leave (44 - 18) / 2 = 13 of air.
  return {
    viewContainer: { flex: 1, backgroundColor: page },
    listContent: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
    row: { paddingTop: 12 },
    foot: { gap: 12, paddingTop: 12 },
    editItem: { paddingHorizontal: 20, paddingTop: 8, gap: 12 },
    titleStyle: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    nothing: { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: subtle },

    foodcardinfocontainer: { padding: 12, paddingBottom: 6, borderRadius: cardCorner, backgroundColor: card },
    /** A dish that is being removed. */
    leaving: { opacity: 0.4, pointerEvents: 'none' },
    foodcardheadcontainer: { flexDirection: 'row', gap: 12 },
    foodcardinfoimage: { width: 84, height: 84 },
    /** In the corner of the picture. */
    heart: { position: 'absolute', top: 0, left: 0 },
    nameField: { alignSelf: 'stretch', marginTop: 8 },
    /** Without further texts, the name is beside the middle of the picture. */
    foodcardrightcontainer: { flex: 1, justifyContent: 'center', gap: 4 },
    nameRow: { flexDirection: 'row', gap: 8 },
    foodcarditemtitle: { ...heading, flex: 1, fontSize: 17, lineHeight: 22, color: ink },
    priceStyle: {
      fontFamily: nunitoSansBold,
      fontSize: 16,
      lineHeight: 22,
      color: ink,
      fontVariant: ['tabular-nums'],
    },
    choice: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
    choiceTitle: { fontFamily: nunitoSansSemiBold },
    errorFoodDetails: { color: error, textDecorationLine: 'line-through' },
    errorMessageContainer: { marginTop: 12, padding: 12 },

    /** On small phones the links move below the number. */
    buttonDetails: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 4 },
    buttonContainer: { flexDirection: 'row', gap: 12, marginLeft: 'auto' },
    actionButton: { minWidth: 28, minHeight: 44, justifyContent: 'center', alignItems: 'center' },
    pressed,
    textStyle: {
      fontFamily: nunitoSansSemiBold,
      fontSize: 14,
      lineHeight: 18,
      color: ink,
      textDecorationLine: 'underline',
    },
    disableTextStyle: { color: theme.colors.neutrals.disableButtonText, textDecorationLine: 'none' },

    /** As wide as the screen. */
    suggestions: { marginHorizontal: -20 },
    offers: { marginHorizontal: -20, gap: 8 },

    notice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    noticeText: { flex: 1 },
    disclamierContainerStyle: { alignSelf: 'center' },
  };
});

/** Straws, utensils and a bag. */
export const qelincludeincartstyle = sheet((theme) => {
  const { card, ink, subtle, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  // A row is at least 52 high, so a single line of 22 leaves 15 below it. additionalTextContanier
  // moves up by 12 into that space, which keeps its text close to the switch above.
  return {
    container: { gap: 8 },
    switchContainerStyle: { paddingHorizontal: 16, borderRadius: cardCorner, backgroundColor: card },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52, gap: 12 },
    additionalTextContanier: { minHeight: 44, marginTop: -12 },
    switchTextStyle: { flex: 1, fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, color: ink },
    strawsCount: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    additionalInfoText: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
    modifyStrawsContainer: { marginTop: 16, marginLeft: 0 },
  };
});

/**
 * The choice bar takes 4 + 14 = 18, the line height of choice in the cart, so little moves when
 * the real text replaces it. The widths are shares of the parent, so the bars fit a card of any
 * width.
 */
export const cartShimmerStyles = sheet((theme) => ({
  picture: { borderRadius: look(theme).pictureCorner },
  name: { width: '70%', height: 20 },
  choice: { width: '50%', height: 14, marginTop: 4 },
}));
