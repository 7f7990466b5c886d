/*
 * Styles a screen with three faces: a card with a code to show, an invitation for guests, and a
 * camera view with a frame to aim at. The first two take their text colours from the theme, while
 * the camera's hint and frame are plain white whatever the theme.
 */
import { look } from './look';
import { sheet } from './sheet';

export const scanStyles = sheet((theme) => {
  const { page, ink, subtle, card, cardCorner, heading } = look(theme);
  const { nunitoSans, nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  // Holds the colour as well as the centring, so it must follow heading or body1 in a spread to
  // win over their values.
  const middle = { color: ink, textAlign: 'center' } as const;
  // codeCard has a corner of at least 16: a cardCorner of 8 becomes 16, one of 24 stays. noCode
  // takes up 230 across (15 + 200 + 15) and 252 down (15 + 200 + 37); change these sums together
  // with the code's own size. guest centres its children at their natural width, so wide and field
  // stretch themselves to fill it.
  return {
    page: { flex: 1, backgroundColor: page },
    scroller: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 12, paddingBottom: 24 },
    body: { gap: 12 },
    notice: { ...theme.text.body1, ...middle, marginTop: 12 },

    codeCard: {
      alignItems: 'center',
      paddingBottom: 20,
      borderRadius: Math.max(cardCorner, 16),
      backgroundColor: card,
    },
    code: { ...middle, fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, letterSpacing: 1 },
    /** As large as the code, so that nothing moves when it appears. */
    noCode: { width: 200, height: 200, marginHorizontal: 15, marginTop: 15, marginBottom: 37, borderRadius: 8 },
    hint: { ...heading, ...middle, fontSize: 24, lineHeight: 30, marginTop: 12, marginHorizontal: 16 },

    forgotten: { gap: 4, marginVertical: 12 },
    question: { ...middle, fontFamily: nunitoSansBold, fontSize: 18, lineHeight: 24 },
    explanation: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle, textAlign: 'center' },

    guest: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    invitation: { ...heading, ...middle, fontSize: 32, lineHeight: 38 },
    wide: { alignSelf: 'stretch' },
    field: { alignSelf: 'stretch', marginTop: 12 },

    cameraHead: { backgroundColor: page },
    cameraFrame: { flex: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 32 },
    cameraHint: { fontFamily: nunitoSansBold, fontSize: 18, lineHeight: 24, color: 'white', textAlign: 'center' },
    frame: { height: 180, borderWidth: 3, borderColor: 'white', borderRadius: 16 },
  };
});
