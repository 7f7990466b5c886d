/*
 * Styles the pages of a group order and the cards on them, from the welcome and the spending limit
 * to the members' parts. The pages share one side margin of 20, which some blocks cancel and their
 * children restore. Text variants are made by spreading a common style and then replacing its
 * colour or adding a box.
 */
import { look } from './look';
import { sheet } from './sheet';

/** The pages and cards of group orders. */
export const groupStyles = sheet((theme) => {
  const { page, ink, subtle, line, card, cardCorner, heading, named, error } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // The base of late and memberLeft too, so a change to its size or font reaches all three.
  const small = { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle };
  // wide has a margin of -20, which cancels the padding of content and lets a row reach the
  // screen's edges. card and limit then bring 20 of their own, so that their content lines up with
  // the rest of the page. If the padding of content changes, these values must change with it.
  return {
    page: { flex: 1, backgroundColor: page },
    content: { gap: 20, padding: 20 },
    field: { alignSelf: 'stretch', marginTop: 12 },
    texts: { gap: 8 },
    /** These two can contain the group's name. */
    title: { ...heading, ...named, fontSize: 24, lineHeight: 30, color: ink },
    headline: { ...heading, ...named, fontSize: 28, lineHeight: 34, color: ink },
    text: { ...theme.text.body1, color: subtle },
    centred: { ...theme.text.body1, color: subtle, textAlign: 'center' },
    small,
    late: { ...small, color: error },
    strong: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    value: { fontFamily: nunitoSansBold, fontSize: 14, lineHeight: 20, color: ink },
    wide: { gap: 16, marginHorizontal: -20 },
    catering: { alignItems: 'center', marginTop: 8 },
    welcome: { alignItems: 'center', gap: 16, paddingTop: 24 },
    welcomeTitle: { ...heading, fontSize: 28, lineHeight: 34, color: ink, textAlign: 'center' },
    account: { gap: 8, marginTop: 12, paddingTop: 20, borderTopWidth: 1, borderColor: line },

    limit: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
    limitTexts: { flex: 1, gap: 2 },
    limitLink: { alignSelf: 'flex-end', paddingHorizontal: 0 },

    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginHorizontal: 20,
      padding: 16,
      borderRadius: cardCorner,
      backgroundColor: card,
    },
    cardTexts: { flex: 1, gap: 2 },
    invite: { minHeight: 44, paddingHorizontal: 20 },
    subTotal: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 12 },
    members: { marginHorizontal: 0 },
    memberLeft: { ...small, padding: 12, backgroundColor: line },
  };
});
