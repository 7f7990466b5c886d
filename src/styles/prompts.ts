import { look, pressed } from './look';
import { sheet } from './sheet';

/** What stands below the main button of an invitation to get an account. */
export const accountPromptStyles = sheet((theme) => {
  const { ink } = look(theme);
  return {
    link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 },
    linkText: { ...theme.text.body1, fontFamily: theme.fonts.brandFonts.nunitoSansBold, flexShrink: 1, color: ink },
    pressed,
  };
});
