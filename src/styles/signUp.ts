import { look } from './look';
import { sheet } from './sheet';

export const signUpStyles = sheet((theme) => {
  const { page, ink, subtle, heading } = look(theme);
  return {
    page: { flex: 1, backgroundColor: page },
    form: { gap: 16, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
    /** Its footer stands at the end of the page, however short the form is. */
    entrance: { flexGrow: 1, justifyContent: 'space-between' },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    note: { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
  };
});
