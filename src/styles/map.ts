import { look } from './look';
import { sheet } from './sheet';

/** The map of restaurants. */
export const mapstyles = sheet((theme) => {
  const { card, cardCorner } = look(theme);
  return {
    container: { flex: 1, overflow: 'hidden' },
    map: { flex: 1 },
    search: { position: 'absolute', top: 12, alignSelf: 'center' },
    searchButton: { minHeight: 44, boxShadow: '0 1px 6px #00000033', backgroundColor: card },
    card: {
      position: 'absolute',
      left: 12,
      right: 12,
      bottom: 12,
      paddingHorizontal: 16,
      borderRadius: cardCorner,
      backgroundColor: card,
      boxShadow: '0 2px 12px #00000033',
    },
    cardContent: { paddingBottom: 16 },
    group: {
      minWidth: 36,
      height: 36,
      paddingHorizontal: 8,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderColor: '#FFFFFF',
      borderRadius: 18,
      backgroundColor: '#10725B',
    },
    count: { fontFamily: theme.fonts.brandFonts.nunitoSansBold, fontSize: 14, lineHeight: 18, color: '#FFFFFF' },
  };
});
