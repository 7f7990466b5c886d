/*
 * Styles the list of past orders, grouped by day, and the page that shows one of them. Both use
 * the same page background and text styles, and each has placeholders with the card's corners for
 * the time of loading. States of an order are modifiers of a common tag.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The list of past orders, and the page of one order. */
export const qelorderdetailsstyle = sheet((theme) => {
  const { page, card, ink, subtle, line, heading, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The radius of tag is at most 11, half of its height of 20 + 2 for the borders. With a card
  // corner of 4 it is 4, and with 24 it is 11, which gives round ends. active sets border and text
  // to the same colour, so it must come after tag. The items of row wrap when they do not fit,
  // with less space between lines than between items.
  return {
    page: { flex: 1, backgroundColor: page },
    content: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 40 },
    day: { gap: 8 },
    dayText: { ...heading, fontSize: 18, lineHeight: 24, color: ink },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 16,
      borderRadius: cardCorner,
      backgroundColor: card,
    },
    pressed,
    cardTexts: { flex: 1, gap: 2 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
    strong: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink, fontVariant: ['tabular-nums'] },
    text: { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink },
    note: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
    tag: {
      paddingHorizontal: 8,
      borderWidth: 1,
      borderColor: line,
      borderRadius: Math.min(cardCorner, 11),
      fontFamily: nunitoSansBold,
      fontSize: 12,
      lineHeight: 20,
      color: subtle,
    },
    active: { borderColor: colorConstants.iconSuccess, color: colorConstants.iconSuccess },
    canceled: { backgroundColor: line },
    cardShimmer: { height: 98, borderRadius: cardCorner },

    parts: { gap: 12, paddingHorizontal: 20, paddingBottom: 40 },
    partShimmer: { height: 200, borderRadius: cardCorner },
    /** The picture above a past order. */
    meal: { alignItems: 'center', gap: 12, paddingVertical: 16 },
    mealTitle: { ...heading, fontSize: 32, lineHeight: 38, color: ink, textAlign: 'center' },
    restaurant: { flexDirection: 'row', gap: 6, marginTop: 4 },
    restaurantTexts: { flex: 1 },
  };
});
