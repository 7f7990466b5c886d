/*
 * Styles the cards, carousels and sheets of rewards and deals, and picks text colours that fit a
 * card's state. The brands are opposites: the grill brand's cards are dark until selected, the
 * smoothie brand's are light until selected. inkOnOffer therefore compares the two flags: if both
 * are true or both false the card is light and the text takes ink, otherwise it is white. The card
 * styles leave out text colours, so a card has to combine them with inkOnOffer and inkOnBadge,
 * using the same isSelected.
 */
import { checkAppBrandName } from '@/config/brand';
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * overlayHighlight is the smoothie brand's colour for badges and selected cards; secondary,
 * tertiary and offblack play those parts for the grill brand.
 */
const { white, secondary, tertiary, offblack, overlayHighlight } = colorConstants;

/** The colour of texts and icons on an offer's card. The grill brand's cards are dark until they are selected. */
export const inkOnOffer = (theme: Theme, isSelected = false) =>
  checkAppBrandName('doviks') === isSelected ? look(theme).ink : white;

/** The colour of the text on the badge with the offer's price. */
export const inkOnBadge = (theme: Theme, isSelected = false) => {
  // Goes with the badge backgrounds in offerCardStyles: ink on secondary, and white on offblack
  // once selected. Change both places together.
  if (checkAppBrandName('doviks')) return isSelected ? white : look(theme).ink;
  // Selection swaps the two colours: white on overlayHighlight becomes overlayHighlight on white.
  return isSelected ? overlayHighlight : white;
};

/** The cards of rewards and deals. */
export const offerCardStyles = sheet(
  (theme) => {
    // The card grows to the height of its row, and the automatic top margin of rewardPicture takes
    // up the free space, so pictures line up at the bottom under titles of different length.
    const { heading, card, line, cardCorner } = look(theme);
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    return {
      /** As high as the other cards. */
      card: {
        flexGrow: 1,
        overflow: 'hidden',
        borderWidth: 1,
        borderColor: line,
        borderRadius: cardCorner,
        backgroundColor: card,
      },
      pressed,

      reward: { gap: 8, padding: 12 },
      pointsRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
      badge: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        gap: 4,
        paddingHorizontal: 8,
        paddingVertical: 4,
        borderRadius: Math.min(cardCorner, 12),
      },
      badgeText: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20 },
      /** The badge can have the card's own background. */
      badgeOnDark: { borderWidth: 1, borderColor: white },
      title: { ...heading, fontSize: 17, lineHeight: 21 },
      rewardPicture: { alignSelf: 'center', width: 96, height: 96, marginTop: 'auto', backgroundColor: 'transparent' },
      outOfReach: { opacity: 0.4 },

      deal: { flexDirection: 'row' },
      dealMain: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
      dealPicture: { width: 72, height: 72 },
      dealTexts: { flex: 1, alignItems: 'flex-start', gap: 2 },
      note: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18 },
      more: { width: 48, alignItems: 'center', justifyContent: 'center' },
    };
  },
  {
    // A selected card has the colour of the normal badge, which would vanish on it, so
    // badgeSelected turns white. The border takes the card's colour too, but keeps its width and
    // with it the card's size.
    pomelin: () => ({
      selected: { borderColor: overlayHighlight, backgroundColor: overlayHighlight },
      badge: { backgroundColor: overlayHighlight },
      badgeSelected: { backgroundColor: white },
    }),
    // In framed, a border of 4 and a padding of 9 make 13, as do the card's border of 1 and
    // reward's padding of 12, so the content stays in place when the frame appears.
    doviks: () => ({
      card: { borderColor: colorConstants.subtleEnabled, backgroundColor: offblack },
      /** The member has enough points for it. */
      framed: { borderWidth: 4, borderColor: secondary, padding: 9 },
      selected: { borderColor: tertiary, backgroundColor: tertiary },
      badge: { backgroundColor: secondary },
      badgeSelected: { backgroundColor: offblack },
    }),
  },
);

/** The title and links of a carousel of offers. */
export const offerCarouselStyles = sheet((theme) => {
  // The side padding is on the texts and not on block, so a row of cards in it can reach the edges
  // of the screen.
  const { ink, subtle } = look(theme);
  const { nunitoSans } = theme.fonts.brandFonts;
  return {
    block: { gap: 4 },
    note: { paddingHorizontal: 20, paddingBottom: 8, fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink },
    small: { paddingHorizontal: 20, fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
  };
});

/** The sheets with the details and the code of an offer. */
export const offerSheetStyles = sheet((theme) => {
  // points has the colours of a badge that is not selected: inkOnBadge is called without
  // isSelected, and the background makes the same choice by brand as badge does in
  // offerCardStyles.
  const { ink, subtle, line, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  return {
    picture: { width: 112, height: 112, marginBottom: 8 },
    badge: { alignSelf: 'center' },
    points: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: Math.min(cardCorner, 12),
      backgroundColor: checkAppBrandName('doviks') ? secondary : overlayHighlight,
    },
    pointsText: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: inkOnBadge(theme) },
    buttons: { alignSelf: 'stretch', gap: 12, marginTop: 16 },
    description: { ...theme.text.body1, marginTop: 8, color: subtle, textAlign: 'center' },
    small: { marginTop: 8, fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle, textAlign: 'center' },

    /** The code and its number. It has the same size while the code loads. */
    code: {
      alignItems: 'center',
      gap: 8,
      marginTop: 8,
      padding: 8,
      borderWidth: 1,
      borderColor: line,
      borderRadius: 16,
    },
    codePlaceholder: { width: 230, height: 230, borderRadius: 8 },
    codeText: {
      fontFamily: nunitoSansBold,
      fontSize: 18,
      lineHeight: 24,
      letterSpacing: 1.5,
      color: ink,
      fontVariant: ['tabular-nums'],
    },
    failure: { ...theme.text.body1SemiBold, marginVertical: 16, color: ink, textAlign: 'center' },
    field: { alignSelf: 'stretch', marginTop: 8 },
  };
});
