import { look } from './look';
import { sheet } from './sheet';

/** A page with a picture that fills the room above its texts and buttons. */
export const qelmessageoverlay = sheet(
  (theme) => {
    const { page, ink, subtle, heading } = look(theme);
    return {
      mainContainer: { flex: 1, backgroundColor: page },
      content: { flexGrow: 1 },
      iconContainer: { flex: 1, minHeight: 160 },
      fill: { position: 'absolute' },
      texts: { gap: 12, paddingHorizontal: 20, paddingTop: 8 },
      titleTextStyle: { ...heading, fontSize: 30, lineHeight: 36, color: ink, textAlign: 'center' },
      subMessageTextStyle: { ...theme.text.body1, color: subtle, textAlign: 'center' },
      buttonContainer: { gap: 4, paddingHorizontal: 20, paddingTop: 20 },
      /** Without a second button, this keeps the main one in its place. */
      noSkip: { height: 44 },
    };
  },
  { doviks: () => ({ titleTextStyle: { fontSize: 32, lineHeight: 34 } }) },
);

/** The pages that introduce the app to a new member. */
export const qelonboarding = sheet(
  (theme) => {
    const { ink, subtle, line } = look(theme);
    const dot = { width: 8, height: 8, borderRadius: 4, backgroundColor: line } as const;
    return {
      obDetailsView: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
      redeemView: { ...theme.text.body1, flex: 1, color: subtle },
      reedemPoints: { color: ink, fontFamily: theme.fonts.brandFonts.nunitoSansBold },
      taxesApply: { ...theme.text.body2, color: subtle, textAlign: 'center' },
      dotContainer: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingTop: 8 },
      inactiveDot: dot,
      activeDot: { ...dot, width: 28, backgroundColor: ink },
    };
  },
  {
    pomelin: (theme) => ({
      reedemPoints: { fontFamily: theme.fonts.brandFonts.nunitoSans },
      activeDot: { backgroundColor: look(theme).main },
    }),
  },
);
