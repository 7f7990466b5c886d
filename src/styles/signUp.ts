import { look } from './look';
import { sheet } from './sheet';

export const signUpStyles = sheet((theme) => {
  const { page, ink, subtle, heading } = look(theme);
  return {
    page: { flex: 1, backgroundColor: page },
    form: { gap: 16, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
    /** The footer is at the bottom of the page, even if the form is short. */
    content: { flexGrow: 1, justifyContent: 'space-between' },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    note: { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
  };
});
