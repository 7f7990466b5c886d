/*
 * Builds the styles for the amounts of an order: the price rows with the total, the offer with
 * what it saves, and the sheet with single taxes and fees. The rows put a text on the left and
 * push the amount to the right edge. Colours come from look, and there are no overrides by brand.
 */
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The price of a cart or an order. All amounts are in one column on the right. */
export const qelpricestyles = sheet((theme) => {
  const { ink, subtle, line, card, heading } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // Tabular figures give each digit the same width, so the digits of amounts below each other line
  // up. The value rows add only the font and the margin, so subtotals and the total keep the same
  // size.
  const amount = { color: ink, fontSize: 16, lineHeight: 22, fontVariant: ['tabular-nums'] } as const;
  // Negative margins let touch areas of 44 fit in lower rows. For addCode, 44 - 2 × 9 = 26, the
  // line height of the title, so the title row does not grow. For infoButton, 44 - 2 × 4 = 36, the
  // minimum of a price row, and its left margin of -12 cancels the row's gap, so the icon stays
  // close to its text. Change a row's height or gap together with these margins.
  return {
    mainContainer: { alignSelf: 'stretch' },
    itemTitleMainView: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 8 },
    titleStyle: { ...heading, fontSize: 20, lineHeight: 26, color: ink },

    addCode: { minWidth: 44, minHeight: 44, marginVertical: -9, marginLeft: 'auto', justifyContent: 'center' },
    addCodeText: {
      fontFamily: nunitoSansBold,
      fontSize: 14,
      lineHeight: 20,
      color: ink,
      textAlign: 'right',
      textDecorationLine: 'underline',
    },

    subTotalMainView: { flexDirection: 'row', alignItems: 'center', minHeight: 36, gap: 12 },
    appliedText: { flexShrink: 1, fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink },
    subTotalValue: { ...amount, marginLeft: 'auto', fontFamily: nunitoSans },
    /** The old amounts stay visible until the new ones are loaded. */
    updating: { opacity: 0.65 },
    infoButton: {
      width: 44,
      height: 44,
      marginVertical: -4,
      marginLeft: -12,
      alignItems: 'center',
      justifyContent: 'center',
    },
    pressed,

    /** The cards are below the title, because small phones have no room beside it. */
    paidView: { alignItems: 'flex-start', marginBottom: 12 },
    paidWith: { alignItems: 'flex-start', gap: 4 },

    divider: { height: 1, marginVertical: 8, backgroundColor: line },
    totalText: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    totalValue: { ...amount, marginLeft: 'auto', fontFamily: nunitoSansBold },

    contentPaymentSelected: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 6,
      paddingVertical: 4,
      borderWidth: 1,
      borderColor: line,
      borderRadius: 4,
      backgroundColor: card,
    },
    textEndingIn: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
  };
});

/** The offer of an order and the saved amount. */
export const offerLineStyles = sheet((theme) => {
  const { ink, subtle, line, error } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The title may shrink, so a long offer name wraps instead of pushing the amount out of the row.
  // The label leaves the last 72 points free, which keeps its text out of the column of amounts.
  // The refused style sets only a colour and must come after the text style it changes.
  return {
    container: { paddingVertical: 4 },
    titleRow: { flexDirection: 'row', alignItems: 'center', minHeight: 28, gap: 12 },
    title: { flexShrink: 1, fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    label: { paddingRight: 72, fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    refused: { color: error },
    saved: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      marginTop: 8,
      paddingTop: 12,
      borderTopWidth: 1,
      borderColor: line,
    },
    savedText: { flex: 1, fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: ink },
  };
});

/** The sheet with the single taxes and fees. */
export const qeltaxesstyles = sheet((theme) => {
  const { ink, subtle, line } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The left side takes the free width and wraps its texts there, with a gap of 24 before the
  // amount. The separator is a style of its own, so a row can go without the line.
  return {
    rows: { alignSelf: 'stretch', marginTop: 16 },
    taxtSubView: { flexDirection: 'row', gap: 24, paddingVertical: 12 },
    separatorView: { borderTopWidth: 1, borderColor: line },
    leftSideView: { flex: 1, gap: 2 },
    feeText: { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink },
    feeSubText: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 19, color: subtle },
    valueItemText: {
      fontFamily: nunitoSansBold,
      fontSize: 16,
      lineHeight: 22,
      color: ink,
      fontVariant: ['tabular-nums'],
    },
  };
});
