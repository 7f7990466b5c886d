/*
 * Styles dishes offered in addition: cards with a picture and price, the page or sheet where a
 * suggested dish gets its options, and the rows on a dish's page. The cards have fixed measures
 * that add up, so their placeholders can have the same height, and a brand that changes one must
 * change the other.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

export const suggestionStyles = sheet(
  (theme) => {
    const { card, ink, subtle, heading, cardCorner } = look(theme);
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    const tint = { paddingVertical: 12, backgroundColor: colorConstants.toastSuccess };
    // The title's 57 is three lines of 19; being a minimum, it does not cut longer titles. The
    // placeholder adds up a card: padding 8, picture 104, margin 8, title 57, foot 44 and padding
    // 8 make 229.
    return {
      inCart: tint,
      card: { flex: 1, padding: 8, borderRadius: cardCorner, backgroundColor: card },
      pressed,
      picture: { width: '100%', height: 104 },
      /** Always three lines high, so that all cards have the same height. */
      title: { ...heading, marginTop: 8, minHeight: 57, fontSize: 15, lineHeight: 19, color: ink },
      foot: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, minHeight: 44 },
      facts: { flex: 1 },
      price: { fontFamily: nunitoSansBold, fontSize: 15, lineHeight: 20, color: ink },
      calories: { fontFamily: nunitoSans, fontSize: 12, lineHeight: 16, color: subtle },
      note: { paddingHorizontal: 20 },

      /** A placeholder as high as a card. */
      placeholder: { height: 229, borderRadius: cardCorner },
    };
  },
  {
    // Two lines of title here: 2 × 19 = 38. That is 19 less than above, so the placeholder goes
    // from 229 to 210. inCart replaces both properties of tint.
    doviks: () => ({
      inCart: { paddingVertical: 8, backgroundColor: colorConstants.quaternary },
      title: { minHeight: 38 },
      placeholder: { height: 210 },
    }),
  },
);

/** The options of a suggested dish, on a page or in a sheet. */
export const addOnStyles = sheet((theme) => {
  const { page, ink, subtle } = look(theme);
  const { nunitoSans } = theme.fonts.brandFonts;
  // list both grows and shrinks: on a page it fills the height and keeps foot at the bottom, and
  // in a sheet, which only shrinks, it gives way and scrolls when the options do not fit.
  return {
    page: { flex: 1, backgroundColor: page },
    sheet: { flexShrink: 1 },
    list: { flexShrink: 1, flexGrow: 1 },
    listContent: { paddingTop: 8, paddingBottom: 24 },
    header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20 },
    picture: { width: 92, height: 92 },
    texts: { flex: 1, gap: 4 },
    description: { fontFamily: nunitoSans, fontSize: 15, lineHeight: 21, color: ink },
    facts: { fontFamily: nunitoSans, fontSize: 15, lineHeight: 20, color: subtle },
    foot: { paddingHorizontal: 20, paddingTop: 12, paddingBottom: 16 },
  };
});

/** The grill brand's suggestions on a dish's page. */
export const qelsuggestedsellstyle = sheet((theme) => {
  const { card, ink, subtle, line, heading, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The picture sets a row's height: 60 + 2 × 10 = 80. A name of one line and the facts need 21 +
  // 19 = 40 and fit beside it; with two lines they need 61, and the row grows by 1. divider is
  // separate from card, so a row can go without the line.
  return {
    container: { marginTop: 24, marginHorizontal: 20, padding: 16, borderRadius: cardCorner, backgroundColor: card },
    title: { ...heading, marginBottom: 4, fontSize: 20, lineHeight: 26, color: ink },
    card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
    divider: { borderTopWidth: 1, borderColor: line },
    pressed,
    picture: { width: 60, height: 60 },
    texts: { flex: 1 },
    name: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 21, color: ink },
    facts: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 19, color: subtle },
  };
});
