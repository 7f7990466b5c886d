/*
 * Styles what stands in for content: a centred panel with texts and up to two buttons, and error
 * messages, either as a plain row or in a tinted box.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

/** Replaces a page or a list that is empty or could not be loaded. */
export const stateStyles = sheet((theme) => {
  const { page, ink, subtle, heading } = look(theme);
  // The panel grows to the free height, which centres its content. texts stops at 320: on a page
  // 390 wide, the padding leaves 350, and 30 stay unused. The buttons stretch themselves, because
  // the panel's centring would shrink them to their titles.
  return {
    page: { flex: 1, backgroundColor: page },
    back: { width: 48, height: 48, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
    pressed,

    panel: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 32 },
    texts: { maxWidth: 320, gap: 8, marginTop: 20 },
    title: { ...heading, fontSize: 24, lineHeight: 30, color: ink, textAlign: 'center' },
    message: { ...theme.text.body1, color: subtle, textAlign: 'center' },
    button: { alignSelf: 'stretch', marginTop: 32 },
    second: { alignSelf: 'stretch', marginTop: 12 },
  };
});

/**
 * box and errorTextStyles share the theme's error colour, so border and message match. The box's
 * corner follows cardCorner up to 12.
 */
export const qelerrorcontainerstyles = sheet((theme) => {
  const { error, cardCorner } = look(theme);
  return {
    viewContainer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    errorTextStyles: {
      flex: 1,
      fontFamily: theme.fonts.brandFonts.nunitoSansSemiBold,
      fontSize: 14,
      lineHeight: 20,
      color: error,
    },
    box: {
      gap: 12,
      padding: 16,
      borderWidth: 1,
      borderColor: error,
      borderRadius: Math.min(cardCorner, 12),
      backgroundColor: colorConstants.toastError,
    },
  };
});
