import { look, pressed } from './look';
import { sheet } from './sheet';

/** What a member has saved, one entry a line. */
export const savedliststyles = sheet((theme) => {
  const { page, ink, subtle, line } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  const text = { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle };
  return {
    pressed,
    page: { flex: 1, backgroundColor: page },
    content: { paddingHorizontal: 20, paddingTop: 8 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 72,
      paddingVertical: 12,
      borderBottomWidth: 1,
      borderColor: line,
    },
    texts: { flex: 1 },
    name: { ...text, fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    line: text,
    edit: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    editText: { ...text, fontFamily: nunitoSansBold, color: ink, textDecorationLine: 'underline' },
    add: { alignSelf: 'flex-start', marginTop: 20 },
    note: { ...text, paddingTop: 16 },
  };
});

/** The forms of the address book, and the choice of a car for an order. */
export const entryformstyles = sheet((theme) => {
  const { ink, subtle, line, card, heading, fieldCorner } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  const text = { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink };
  return {
    pressed,
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    /** Looks like a field, and opens what fills it. */
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 56,
      paddingHorizontal: 16,
      paddingVertical: 12,
      borderWidth: 1,
      borderColor: line,
      borderRadius: fieldCorner,
      backgroundColor: card,
    },
    boxText: { ...text, flex: 1, fontFamily: nunitoSansSemiBold },
    boxEmpty: { color: subtle },
    choice: { minHeight: 44 },
    choiceText: { ...text, flexShrink: 1 },

    sheet: { flexShrink: 1 },
    cars: { paddingHorizontal: 20 },
    car: { minHeight: 56, borderBottomWidth: 1, borderColor: line },
    add: { alignSelf: 'flex-start', marginTop: 16 },
    note: { ...text, paddingTop: 16, fontSize: 14, lineHeight: 20, color: subtle },
    foot: { padding: 20 },
  };
});
