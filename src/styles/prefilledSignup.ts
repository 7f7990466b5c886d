/*
 * Builds the styles for a guest's sign-up: the page with its form, the offer of points, the
 * summary of known details and the form of the sign-in sheet. Colours and corners come from look,
 * and fonts from the theme. Only the points offer differs by brand through overrides.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The sign-up after a guest's order, which fills in what is known. */
export const qelprefilledsignupstyle = sheet((theme) => {
  const { page, ink, line, heading } = look(theme);
  return {
    mainContainer: { flex: 1, backgroundColor: page },
    form: { gap: 16, paddingHorizontal: 20, paddingVertical: 24 },
    accountInfoText: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    line: { height: 1, marginVertical: 4, backgroundColor: line },
  };
});

/** The points for the order. A card in the smoothie brand, a banner in the grill brand. */
export const signupOfferStyles = sheet(
  (theme) => {
    const { ink, heading } = look(theme);
    const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
    const centred = { color: ink, textAlign: 'center' } as const;
    // The edge lies 1 point below the offer's bottom, and overflow cuts off that point, so no thin
    // line of background shows between the edge and the end of the offer. It is out of the layout
    // and takes no room from the texts.
    return {
      offer: { alignItems: 'center', gap: 4, paddingHorizontal: 20, paddingVertical: 24, overflow: 'hidden' },
      worth: { alignItems: 'center' },
      earnUpTo: { ...heading, ...centred, fontSize: 24, lineHeight: 30 },
      points: { flexDirection: 'row', alignItems: 'center', gap: 12 },
      pts180: { ...heading, ...centred, fontSize: 64, lineHeight: 72 },
      pts: { ...heading, fontSize: 24, lineHeight: 30 },
      joinRewards: { ...centred, marginTop: 12, fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22 },
      taxesFee: { ...centred, marginTop: 4, fontFamily: nunitoSans, fontSize: 12, lineHeight: 18 },
      edge: { position: 'absolute', left: 0, right: 0, bottom: -1 },
    };
  },
  {
    // The extra 8 points of bottom padding, 32 instead of 24, leave room for the edge, which is
    // drawn over the lower end.
    doviks: () => ({ offer: { paddingBottom: 32, backgroundColor: colorConstants.secondary } }),
    // Side margins and round corners make a card of the offer. The edge is hidden because it
    // belongs to a banner of full width.
    pomelin: (theme) => ({
      offer: { marginHorizontal: 20, borderRadius: look(theme).cardCorner },
      edge: { display: 'none' },
    }),
  },
);

/** A summary of the guest’s details. */
export const collapsedAccountStyles = sheet((theme) => {
  const { card, ink, subtle, line, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The right padding of 4 and the edit button's own 12 add up to 16, the same as on the left. The
  // touch area can so reach nearly to the border while the text lines up with the padding.
  return {
    enterAddressContainer: {
      flexDirection: 'row',
      gap: 12,
      paddingVertical: 8,
      paddingLeft: 16,
      paddingRight: 4,
      borderWidth: 1,
      borderColor: line,
      borderRadius: Math.min(cardCorner, 16),
      backgroundColor: card,
    },
    editAccountWrapper: { flex: 1, gap: 2, paddingVertical: 8 },
    name: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    enterAddressText: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    edit: { minWidth: 44, minHeight: 44, paddingHorizontal: 12, justifyContent: 'center', alignSelf: 'flex-start' },
    editText: {
      fontFamily: nunitoSansBold,
      fontSize: 14,
      lineHeight: 20,
      color: ink,
      textDecorationLine: 'underline',
    },
    pressed,
  };
});

/**
 * Needs nothing from the theme, as it only sets distances.
 */
export const signInSheetStyles = sheet(() => ({ form: { gap: 16, paddingHorizontal: 20, paddingTop: 24 } }));
