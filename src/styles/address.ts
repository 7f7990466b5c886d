/*
 * Builds the styles for finding a delivery address, listing saved addresses and search results,
 * confirming an address and giving the driver instructions. The themed sheets take their colours
 * from look and use size 14 on a line of 20 for small texts. The finder sheet holds only layout
 * and spacing, so it needs no theme.
 */
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The search for an address to deliver to. */
export const addressFinderStyles = sheet(() => ({
  finder: { flex: 1 },
  search: { gap: 8, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 8 },
  lists: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
}));

/** The saved addresses and the results of a search. */
export const addressListStyles = sheet(
  (theme) => {
    // line is a colour here and draws the border under a row, while the entry named line below is
    // a text style.
    const { ink, subtle, line, heading } = look(theme);
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    const text = { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle };
    // title may shrink and link keeps at least 44 by 44, so a long title gives way before the link
    // becomes hard to hit. name spreads text first and then replaces font, size and colour.
    return {
      pressed,
      head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 44 },
      title: { ...heading, flexShrink: 1, fontSize: 18, lineHeight: 24, color: ink },
      link: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
      linkText: { ...text, fontFamily: nunitoSansBold, color: ink, textDecorationLine: 'underline' },
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        minHeight: 64,
        paddingVertical: 8,
        borderBottomWidth: 1,
        borderColor: line,
      },
      texts: { flex: 1 },
      name: { ...text, fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
      line: text,
      add: { alignSelf: 'flex-start', marginTop: 20 },
      /** Below the list. */
      note: { ...text, paddingTop: 16 },
    };
  },
  { pomelin: () => ({ linkText: { textTransform: 'lowercase' } }) },
);

/** Asks whether the address is right. */
export const addressQuestionStyles = sheet((theme) => {
  const { ink, subtle } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  const text = { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle } as const;
  // fee aligns its children at the top, so they stay beside the first line when feeText wraps;
  // flexShrink lets that text wrap inside the row instead of running out of it.
  return {
    address: { ...theme.text.body1, color: ink, textAlign: 'center' },
    when: { ...text, fontFamily: nunitoSansSemiBold, textAlign: 'center' },
    field: { alignSelf: 'stretch', marginTop: 8 },
    fee: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
    feeText: { ...text, flexShrink: 1 },
    save: { alignSelf: 'stretch', minHeight: 44 },
    saveText: { ...text, flexShrink: 1, fontSize: 16, lineHeight: 22, color: ink },
  };
});

/** The instructions for the driver. */
export const instructionsStyles = sheet((theme) => {
  const { ink, subtle, heading } = look(theme);
  // flex: 1 gives the options equal widths, whatever the length of their labels.
  return {
    section: { gap: 12 },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    options: { flexDirection: 'row', gap: 8 },
    option: { flex: 1, paddingHorizontal: 4 },
    hint: { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    keep: { minHeight: 44 },
    keepText: {
      flexShrink: 1,
      fontFamily: theme.fonts.brandFonts.nunitoSans,
      fontSize: 14,
      lineHeight: 20,
      color: ink,
    },
  };
});
