/*
 * Styles the swapping of ingredients in three places: the summary on a smoothie's page, the page
 * with its introduction and list, and the rows of that list. The texts beside pictures and marks
 * take the remaining width, so long names wrap and the marks stay in view.
 */
import { look, pressed } from './look';
import { sheet } from './sheet';

/** On a smoothie's page: the swapped ingredients, and whether the cup is split. */
export const swapStyles = sheet((theme) => {
  const { ink, card, heading, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  // The names are lowercase only on the screen; the text itself is unchanged. splitCup brings its
  // own side margin of 20, so its parent must not add one, and with the padding of 16 its text
  // starts 36 from the edge.
  return {
    heading: { ...heading, fontSize: 18, lineHeight: 23, color: ink },
    swap: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
    swapText: { flex: 1, fontFamily: nunitoSans, fontSize: 15, lineHeight: 21, color: ink, textTransform: 'lowercase' },
    marks: { flexDirection: 'row', gap: 4 },
    splitCup: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      minHeight: 56,
      marginTop: 24,
      marginHorizontal: 20,
      paddingHorizontal: 16,
      borderRadius: cardCorner,
      backgroundColor: card,
    },
    splitCupText: { flex: 1, fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, color: ink },
  };
});

/** The ingredients that can be swapped, and the alternatives for one. */
export const qelsubingredientviewstyle = sheet((theme) => {
  const { page, subtle } = look(theme);
  const { nunitoSans } = theme.fonts.brandFonts;
  // The side padding is on listContent and not on list, so the list scrolls over the full width
  // and its scroll bar stays at the edge.
  return {
    container: { flex: 1, backgroundColor: page },
    list: { flex: 1 },
    listContent: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 24 },
    intro: { ...theme.text.body1, marginBottom: 12, color: subtle },
    note: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 16 },
    noteText: { flex: 1, fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
  };
});

export const qelingredientcardstyle = sheet((theme) => {
  const { ink, subtle, line, card } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  // The picture needs 40 + 2 × 10 and the border 1, together 61, so the minimum of 64 decides the
  // height. A title of one line and the replaced ingredient need 21 + 18 = 39 and fit beside the
  // picture; marks or a second line make the row grow. The corner of 20 makes the picture a
  // circle, and its card colour shows where the image is transparent.
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 64,
      paddingVertical: 10,
      borderBottomWidth: 1,
      borderColor: line,
    },
    pressed,
    picture: { width: 40, height: 40, borderRadius: 20, backgroundColor: card },
    texts: { flex: 1 },
    title: { fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 21, color: ink },
    replaced: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
    marks: { flexDirection: 'row', gap: 4, marginTop: 4 },
  };
});
