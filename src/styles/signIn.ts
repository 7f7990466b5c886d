import { look, pressed } from './look';
import { sheet } from './sheet';

/** Apple and Facebook write their names with a capital. */
export const socialSignInStyles = sheet(() => ({ title: {} }), {
  pomelin: () => ({ title: { textTransform: 'none' } }),
});

export const signInFormStyles = sheet((theme) => {
  const { ink, line } = look(theme);
  return {
    pressed,
    form: { gap: 16 },
    forgotPassword: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center', marginVertical: -8 },
    link: {
      fontFamily: theme.fonts.brandFonts.nunitoSansBold,
      fontSize: 14,
      lineHeight: 20,
      color: ink,
      textDecorationLine: 'underline',
    },
    divider: { height: 1, marginVertical: 8, backgroundColor: line },
  };
});
