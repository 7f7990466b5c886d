import { look, pressed } from './look';
import { sheet } from './sheet';

export const signUpStyles = sheet((theme) => {
  const { page, ink, subtle, line, heading } = look(theme);
  return {
    page: { flex: 1, backgroundColor: page },
    form: { gap: 16, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
    /** Its footer stands at the end of the page, however short the form is. */
    entrance: { flexGrow: 1, justifyContent: 'space-between' },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    note: { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    divider: { height: 1, marginVertical: 8, backgroundColor: line },
  };
});

export const signUpFooterStyles = sheet(
  (theme) => {
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    const { ink } = look(theme);
    const note = { fontSize: 12, lineHeight: 18, color: ink };
    return {
      pressed,
      /** Paper torn off above. */
      tornEdge: { marginBottom: -1, transform: [{ scaleY: -1 }] },
      band: {
        alignItems: 'center',
        gap: 8,
        paddingHorizontal: 24,
        paddingTop: 12,
        backgroundColor: theme.footer.bgColor,
      },
      signIn: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
      signInText: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20, color: ink },
      note: { ...note, fontFamily: nunitoSans, textAlign: 'center' },
      number: { ...note, fontFamily: nunitoSansBold },
    };
  },
  { pomelin: () => ({ tornEdge: { display: 'none' } }) },
);
