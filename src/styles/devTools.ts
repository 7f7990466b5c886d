/*
 * Gives the developer menu its look, from the page and its rows to the log of calls with their
 * details. Colours, heading and most fonts follow the theme.
 */
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The developer menu. */
export const envswitchstyles = sheet((theme) => {
  const { page, ink, subtle, line, error, heading } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  // wrong holds a colour only, so it must come after the text style it marks. record uses a fixed
  // monospace font instead of a brand font, which keeps columns and indentation aligned.
  return {
    pressed,
    page: { flex: 1, backgroundColor: page },
    content: { paddingHorizontal: 20, paddingBottom: 24 },
    heading: { ...heading, paddingTop: 28, paddingBottom: 8, fontSize: 20, lineHeight: 26, color: ink },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 56,
      borderBottomWidth: 1,
      borderColor: line,
    },
    text: { fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, color: ink },
    call: { borderBottomWidth: 1, borderColor: line },
    summary: { gap: 2, paddingVertical: 12 },
    address: { fontFamily: nunitoSansSemiBold, fontSize: 14, lineHeight: 20, color: ink },
    fact: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
    wrong: { color: error },
    record: { paddingBottom: 12, fontFamily: 'monospace', fontSize: 12, lineHeight: 16, color: ink },
  };
});
