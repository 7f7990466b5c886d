/*
 * Styles the restaurant map: the map itself, a search button and a card floating over it, and the
 * markers for one restaurant, for a group and for a count of others. The two markers with a number
 * share the text style in count.
 */
import { look } from './look';
import { sheet } from './sheet';

/** The map of restaurants. */
export const mapStyles = sheet((theme) => {
  const { card, cardCorner, chosen, onChosen } = look(theme);
  const count = {
    overflow: 'hidden',
    textAlign: 'center',
    fontFamily: theme.fonts.brandFonts.nunitoSansBold,
    fontSize: 14,
  } as const;
  // one is a ring: 23 less twice 7.5 of border leaves a dot of 8. In group the line of 32 and the
  // border make 36, equal to minWidth, so a short number sits in a circle and a longer one widens
  // it to a pill.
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
    one: {
      width: 23,
      height: 23,
      borderWidth: 7.5,
      borderColor: '#242021',
      borderRadius: 12,
      backgroundColor: '#FFFFFF',
      boxShadow: '0 0 0 1.5px #FFFFFF',
    },
    group: {
      ...count,
      minWidth: 36,
      paddingHorizontal: 8,
      lineHeight: 32,
      borderWidth: 2,
      borderColor: '#FFFFFF',
      borderRadius: 18,
      color: onChosen,
      backgroundColor: chosen,
    },
    others: {
      ...count,
      position: 'absolute',
      top: 0,
      right: 0,
      minWidth: 24,
      paddingHorizontal: 4,
      lineHeight: 22,
      borderRadius: 11,
      color: '#242021',
      backgroundColor: '#FFFFFF',
      boxShadow: '0 1px 4px #00000044',
    },
  };
});
