/*
 * Styles the sign-in pages: the form, the other ways to sign in, the biometric switch, the footer
 * and the password reset. The sheets share two pieces: link makes the bold text of a link from the
 * theme, and linkRow lays out its row. linkRow needs no theme, so it is one constant, while link
 * is called inside each sheet's function.
 */
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * The line height stays 20 for both sizes in use, 14 and 16, so a link's line is equally high in
 * the footer and on the reset page.
 */
const link = (theme: Theme, fontSize: number) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSansBold,
  fontSize,
  lineHeight: 20,
  color: look(theme).ink,
});

/** A text with a chevron. */
const linkRow = {
  flexDirection: 'row',
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 8,
  minHeight: 44,
} as const;

/** The other ways to sign in. */
export const socialSignInStyles = sheet(
  (theme) => ({
    divider: { height: 1, marginVertical: 8, backgroundColor: look(theme).line },
    button: { paddingHorizontal: 12 },
    title: { fontSize: 16, lineHeight: 20 },
  }),
  // Apple and Facebook are written with a capital
  { pomelin: () => ({ title: { textTransform: 'none' } }) },
);

/**
 * Both containers grow, so a short form fills the page and what follows formContent is pushed to
 * the bottom.
 */
export const qelsignin = sheet((theme) => ({
  mainContainer: { flex: 1, backgroundColor: look(theme).page },
  container: { flexGrow: 1 },
  formContent: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
}));

/**
 * The link to a forgotten password is 44 high for the finger, but its margins of -8 give back 16,
 * so it takes up 28. With the form's gap of 16, the space to its neighbours is 8.
 */
export const signInFormStyles = sheet((theme) => ({
  pressed,
  form: { gap: 16 },
  forgotPassword: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center', marginVertical: -8 },
  link: { ...link(theme, 14), textDecorationLine: 'underline' },
}));

export const enableBiometricStyles = sheet((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  title: {
    flex: 1,
    fontFamily: theme.fonts.brandFonts.nunitoSansSemiBold,
    fontSize: 16,
    lineHeight: 22,
    color: look(theme).ink,
  },
}));

/** The footer of the pages for sign-in and sign-up. */
export const signInFooterStyles = sheet(
  (theme) => {
    const { ink } = look(theme);
    const text = { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 12, lineHeight: 18, color: ink } as const;
    // The texture is flipped, and its margin of -1 pulls the container up under it, so no thin
    // line shows between them. number keeps the size and colour of text and replaces only the
    // font.
    return {
      pressed,
      /** Upside down, and without a gap below. */
      grayTopTexture: { transform: [{ scaleY: -1 }], marginBottom: -1 },
      viewContainer: { gap: 8, paddingHorizontal: 20, paddingTop: 12, backgroundColor: theme.footer.bgColor },
      link: linkRow,
      linkText: link(theme, 14),
      help: { ...text, textAlign: 'center' },
      number: { ...text, fontFamily: theme.fonts.brandFonts.nunitoSansBold },
    };
  },
  { pomelin: () => ({ grayTopTexture: { display: 'none' } }) },
);

/**
 * flexShrink lets a long link wrap beside its chevron instead of pushing it out of the row.
 */
export const qelresetpassword = sheet((theme) => ({
  pressed,
  container: { flex: 1, backgroundColor: look(theme).page },
  textContainer: { gap: 20, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
  text: { ...theme.text.body1, color: look(theme).ink, textAlign: 'center' },
  link: linkRow,
  signinButtonText: { ...link(theme, 16), flexShrink: 1, textAlign: 'center' },
}));
