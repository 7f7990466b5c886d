/*
 * Styles pages made of a headline, text blocks divided by thin lines, tier badges, a card of rows
 * and a dark banner with a button. Page colours, corners and the heading font come from
 * look(theme), so they follow the theme, while the badges and the banner use fixed palette
 * colours. sheet lays the pomelin changes over the shared styles, property by property.
 */
import { colorConstants } from '@/theme/palettes';
import { look } from './look';
import { sheet } from './sheet';

/** Pages that explain the rewards programme. */
export const programmeStyles = sheet(
  (theme) => {
    const { page, ink, subtle, line, card, cardCorner, heading } = look(theme);
    const { nunitoSansBold } = theme.fonts.brandFonts;
    // Sizes and colours stand after the spread heading or body1 because the later property wins.
    // The badge's corner is capped: a cardCorner of 20 gives 12, one of 8 stays 8.
    return {
      page: { flex: 1, backgroundColor: page },
      content: { gap: 20, paddingHorizontal: 20, paddingVertical: 20 },
      headline: { ...heading, fontSize: 32, lineHeight: 38, color: ink },
      intro: { ...theme.text.body1, color: ink },
      block: { gap: 8, paddingTop: 20, borderTopWidth: 1, borderColor: line },
      heading: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
      text: { ...theme.text.body1, color: subtle },

      tier: { gap: 8, marginTop: 8 },
      badge: {
        alignSelf: 'flex-start',
        paddingHorizontal: 12,
        paddingVertical: 4,
        borderRadius: Math.min(cardCorner, 12),
        backgroundColor: colorConstants.secondary,
      },
      goldBadge: { backgroundColor: colorConstants.quaternary },
      badgeText: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20, color: colorConstants.offblack },
      goldText: { color: colorConstants.offblack },

      card: { gap: 16, padding: 20, borderRadius: cardCorner, backgroundColor: card },
      row: { flexDirection: 'row', gap: 12 },
      rowTexts: { flex: 1 },
      rowTitle: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 24, color: ink },

      banner: { gap: 12, padding: 20, paddingBottom: 8, backgroundColor: colorConstants.offblack },
      bannerText: { ...heading, fontSize: 24, lineHeight: 30, color: 'white', textAlign: 'center' },
      bannerButton: { alignSelf: 'stretch' },
    };
  },
  {
    // Padding, corner and font of the badge stay as above. goldText repeats the shared badgeText
    // colour, but laid over the white text here it brings offblack back.
    pomelin: () => ({
      badge: { backgroundColor: colorConstants.overlayHighlight },
      badgeText: { color: colorConstants.white, textTransform: 'lowercase' },
    }),
  },
);
