/*
 * Styles short messages that lie over the screen, lie over its title or take their own place in
 * the layout. A placement is meant to be combined with the shared `box` and with the colours for
 * success or error, which is why `box` itself sets no colours.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * Read once when the module loads, and not from `theme`: these four colours stay the same whatever
 * theme `sheet` passes.
 */
const { toastSuccess, iconSuccess, toastError, iconError } = colorConstants;

export const qeltoastmsgstyles = sheet((theme) => {
  const { nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  // Two lines of text in `toastView` fill `box` exactly: 2 × 20 for the lines, 2 × 12 for padding
  // and 2 × 2 for borders make 68, so one line and two lines give the same height.
  return {
    floating: { position: 'absolute', zIndex: 100, left: 20, right: 20 },
    /** Between the header's buttons. */
    overTitle: {
      position: 'absolute',
      zIndex: 100,
      left: 80,
      right: 80,
      minHeight: 56,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
    inFlow: { marginTop: 4, marginBottom: 8, marginHorizontal: 20 },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      /** High enough to cover the order bar. */
      minHeight: 68,
      paddingLeft: 16,
      gap: 12,
      borderWidth: 2,
      borderRadius: Math.min(look(theme).cardCorner, 16),
      boxShadow: '0 4px 16px #0000001A',
    },
    /** High enough to cover the logo. */
    note: { minHeight: 52, paddingHorizontal: 10, paddingVertical: 4, gap: 6 },
    noteText: { flexShrink: 1, lineHeight: 18 },
    toastContainer: { borderColor: iconSuccess, backgroundColor: toastSuccess },
    errorToastContainer: { borderColor: iconError, backgroundColor: toastError },
    toastView: { flex: 1, paddingVertical: 12 },
    toastText: { fontFamily: nunitoSansSemiBold, fontSize: 14, lineHeight: 20, color: iconSuccess },
    errorText: { fontFamily: nunitoSansSemiBold, fontSize: 14, lineHeight: 20, color: iconError },
    links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
    /** The links are high enough for a finger, but their lines are closer. */
    link: { minHeight: 44, marginVertical: -6, justifyContent: 'center' },
    linkText: { fontFamily: nunitoSansBold, textDecorationLine: 'underline' },
    close: { width: 48, minHeight: 48, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
    pressed,
  };
});
