/*
 * Builds style sheets from the theme for a row of tabs, a page with a list, and a header with a
 * picture and rows of label and text. The functions passed to `sheet` take their colours from
 * `look`, so a change there reaches these styles without an edit here.
 */
import { look } from './look';
import { sheet } from './sheet';

/** The tabs for the tacos of a pack. */
export const qelHorizontalTabs = sheet((theme) => {
  // `made` and `active` set nothing but the border's colour, so a tab keeps its height when its
  // state changes.
  const { ink, subtle, line, chosen, sign, heading } = look(theme);
  return {
    tabs: { flexDirection: 'row', gap: 8, marginTop: 16, paddingHorizontal: 20 },
    tab: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      minHeight: 48,
      borderBottomWidth: 6,
      borderColor: line,
    },
    made: { borderColor: chosen },
    active: { borderColor: sign },
    text: { ...heading, fontSize: 17, lineHeight: 20, color: subtle },
    activeText: { color: ink },
  };
});

/** The review of a taco pack before it is ordered. */
export const qeltacoreviewstyle = sheet((theme) => {
  const { page } = look(theme);
  return {
    container: { flex: 1, backgroundColor: page },
    list: { flex: 1 },
    listContent: { paddingBottom: 24 },
  };
});

/** The ingredients of a taco. */
export const qeltacoreviewheaderstyle = sheet((theme) => {
  // The picture's corner follows the card's up to a limit: a `cardCorner` of 12 gives 16, one of
  // 30 gives 24.
  const { ink, subtle, heading, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  const text = { fontSize: 15, lineHeight: 21 } as const;
  return {
    container: { paddingHorizontal: 20, gap: 8 },
    image: { height: 160, marginBottom: 8, borderRadius: Math.min(cardCorner + 4, 24) },
    titleText: { ...heading, fontSize: 28, lineHeight: 32, color: ink },
    description: { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: subtle },
    row: { flexDirection: 'row', gap: 12 },
    label: { ...text, width: '40%', fontFamily: nunitoSansBold, color: ink },
    text: { ...text, flex: 1, fontFamily: nunitoSans, color: subtle },
  };
});
