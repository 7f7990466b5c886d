/*
 * Styles the rewards tab from its header and points down to the list, the rank card with its
 * progress bar, the benefits and the button at the foot. The shared function gives the layout and
 * the theme's colours; each brand's function then replaces single properties or adds keys of its
 * own. sheet gives a key that only one brand defines an empty style in the other, so a component
 * can use it without asking for the brand. Some texts leave their colour open, because the ground
 * behind them differs by brand.
 */
import { colorConstants } from '@/theme/palettes';
import { look } from './look';
import { sheet } from './sheet';

const { white, offblack, overlayHighlight, quaternary, gray200, clusterMarker } = colorConstants;

/** The rewards tab: a header, a torn paper edge, and the list. The grill brand's list has a dark background. */
export const rewardsStyles = sheet(
  (theme) => {
    const { page, ink, subtle, line, card, accent, heading, cardCorner } = look(theme);
    const { nunitoSans, nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
    // Without "as const" the value would have the type string, which TextStyle does not accept for
    // textAlign. It is spread after heading, so the centring wins over an alignment set there.
    const middle = { textAlign: 'center' } as const;
    // title, text, small and learnTitle name no colour here; onBody supplies it for the list's
    // ground. barFill has no width, so the progress must be set where it is used, and the bar's
    // hidden overflow clips the fill to the round ends. sparkles is centred on its badge if the
    // drawing is 281 wide: 160 + 2 × 60.5. Neighbouring digits move 4 closer, 2 from each side.
    // overlay ends exactly where its parent begins, 24 above it, and lets touches through to the
    // list.
    return {
      page: { flex: 1, backgroundColor: page },
      scroller: { flexGrow: 1 },
      head: { alignItems: 'center', gap: 8, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 16 },
      headGround: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
      /** Upside down: the torn side is at the top. */
      edge: { width: '100%', height: 8, marginBottom: -1, transform: [{ scaleY: -1 }] },
      body: { flexGrow: 1, gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 32 },

      line: { ...heading, ...middle, fontSize: 18, lineHeight: 24, color: ink },
      title: { ...heading, ...middle, fontSize: 24, lineHeight: 30, marginTop: 8 },
      text: { ...theme.text.body1, ...middle },
      small: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, ...middle },
      /** Texts on the background of the list. */
      onBody: { color: ink },

      points: { minHeight: 96, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
      pointsNumber: { ...heading, ...middle, color: ink, fontVariant: ['tabular-nums'] },
      digits: { flexDirection: 'row' },
      digit: { marginHorizontal: -2 },
      pointsPlaceholder: { width: 220, height: 72, borderRadius: 16 },
      pill: { alignSelf: 'center', marginTop: 4, paddingHorizontal: 24 },

      row: { flexDirection: 'row', gap: 12 },
      list: { gap: 12 },
      cell: { flex: 1 },
      cardPlaceholder: { flex: 1, height: 196, borderRadius: cardCorner },
      linePlaceholder: { height: 96, borderRadius: cardCorner },

      dealsHead: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      dealsTitle: { ...heading, flex: 1, fontSize: 36, lineHeight: 44, color: ink },
      more: { gap: 12, marginTop: 24, alignItems: 'center' },
      rewardCard: { alignSelf: 'stretch', alignItems: 'center', gap: 8, padding: 20, borderRadius: cardCorner },

      /** Around a badge that is 160 wide. */
      sparkles: { position: 'absolute', left: -60.5 },
      rank: { ...heading, ...middle, fontSize: 40, lineHeight: 48, color: ink },
      rankCard: {
        alignSelf: 'stretch',
        gap: 10,
        marginTop: 8,
        padding: 16,
        borderRadius: cardCorner,
        backgroundColor: card,
      },
      badge: {
        alignSelf: 'flex-start',
        paddingHorizontal: 10,
        paddingVertical: 4,
        borderRadius: Math.min(cardCorner, 12),
        backgroundColor: overlayHighlight,
      },
      badgeText: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20, color: white },
      gold: { backgroundColor: quaternary },
      goldText: { color: ink },
      bar: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: gray200 },
      barFill: { height: '100%', borderRadius: 4, backgroundColor: accent },
      ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
      goal: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20, color: ink },
      count: { fontFamily: nunitoSansSemiBold, fontSize: 14, lineHeight: 20, color: subtle },
      status: { alignItems: 'center', gap: 8, paddingVertical: 12 },
      learn: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: 12,
        paddingTop: 16,
        borderTopWidth: 1,
        borderColor: line,
      },
      learnTitle: { ...heading, flexShrink: 1, fontSize: 18, lineHeight: 24 },

      welcome: { ...heading, ...middle, fontSize: 32, lineHeight: 39, color: ink },
      welcomeDrawing: { width: '100%', height: 120 },
      benefits: { paddingHorizontal: 20, paddingBottom: 20 },
      benefit: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
      benefitBelow: { borderTopWidth: 1, borderColor: line },
      benefitMark: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 28 },
      benefitTexts: { flex: 1, gap: 2 },
      benefitTitle: { ...heading, fontSize: 17, lineHeight: 22, color: ink },
      benefitText: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
      foot: { paddingHorizontal: 20, paddingVertical: 12 },
      /** The list fades out above the button. */
      overlay: { position: 'absolute', top: -24, left: 0, right: 0, height: 24, pointerEvents: 'none' },
    };
  },
  {
    // The dark ground and the white onBody belong together: with the shared ink, texts would lose
    // their contrast on offblack. badge and badgeText also change as a pair, to dark text on
    // clusterMarker. dark, lightPill, lightPillText and guestHead exist only here and are empty
    // for pomelin. rewardCard is hidden but keeps its key.
    doviks: () => ({
      dark: { backgroundColor: offblack },
      onBody: { color: white },
      /** The second button there. */
      lightPill: { borderColor: white },
      lightPillText: { color: white },
      badge: { backgroundColor: clusterMarker },
      badgeText: { color: offblack },
      barFill: { backgroundColor: offblack },
      benefitMark: { backgroundColor: offblack },
      guestHead: { backgroundColor: clusterMarker },
      rewardCard: { display: 'none' },
    }),
    // sheet calls this function for doviks too, to learn its keys, so it must work with either
    // brand's theme. Of dealsText and cardButton doviks then gets only empty styles. The edge is
    // hidden, which also takes away its height of 8 and its overlap of 1. The badge keeps the
    // shared white text and overlayHighlight ground; only the case changes.
    pomelin: (theme) => ({
      edge: { display: 'none' },
      /** Aligned with the heading. */
      dealsText: { alignSelf: 'stretch', textAlign: 'left' },
      rewardCard: { backgroundColor: '#FAC53C' },
      cardButton: { marginTop: 4, paddingHorizontal: 32, backgroundColor: overlayHighlight },
      benefitMark: { backgroundColor: look(theme).sign },
      badgeText: { textTransform: 'lowercase' },
    }),
  },
);
