import { look, pressed } from './look';
import { sheet } from './sheet';

/** The links below the main button of an invitation to sign up. */
export const accountPromptStyles = sheet((theme) => {
  const { ink } = look(theme);
  return {
    link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 },
    linkText: { ...theme.text.body1, fontFamily: theme.fonts.brandFonts.nunitoSansBold, flexShrink: 1, color: ink },
    pressed,
  };
});
