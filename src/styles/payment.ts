/*
 * Builds the styles for paying: the checkout's payment section, the choice of a payment method,
 * the form for a new card, the tooltip and the account's list of cards. Two helpers, bold and
 * note, give the recurring texts, and the groups spread them and then replace single values.
 * Colours come from look for the theme in use. No group has overrides by brand, so differences
 * between brands come only through the theme.
 */
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * The strong text of this file, in the ink colour. It is used whole for names and totals, while
 * links spread it and then set 14 and 20, so a change of size here does not reach the links, but a
 * change of font or colour does.
 */
const bold = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSansBold,
  fontSize: 16,
  lineHeight: 22,
  color: look(theme).ink,
});

/**
 * The quieter text below or beside a bold one. Entries that change fontSize also set lineHeight,
 * because the 20 here does not follow the size.
 */
const note = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 14,
  lineHeight: 20,
  color: look(theme).subtle,
});

/** The payment section of the checkout. */
export const qelpayment = sheet((theme) => {
  const { card, line, ink, error, heading, cardCorner } = look(theme);
  // In wrong, the shadow has no blur and a spread of 1, so it draws a second line around the
  // border of 1 and the edge looks 2 thick. A wider border would take room from the content and
  // move it. The edit target is at least 44 in both directions although its text is 20 high, and
  // flex-end keeps that text at the right edge.
  return {
    pressed,
    qelPaymentWrapper: { gap: 8 },
    heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    edit: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    editLink: { ...bold(theme), fontSize: 14, lineHeight: 20, textDecorationLine: 'underline' },
    /** Leaves room for "Ending in 1111" and a price of three digits on phones of 320 points. */
    paymentView: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 64,
      paddingHorizontal: 12,
      paddingVertical: 12,
      borderWidth: 1,
      borderColor: line,
      borderRadius: Math.min(cardCorner, 16),
      backgroundColor: card,
    },
    wrong: { borderColor: error, boxShadow: `0 0 0 1px ${error}` },
    wrongText: { color: error },
    emptyText: { ...bold(theme), flex: 1 },
    paymentDetailContainer: { flex: 1 },
    paymentMethodText: bold(theme),
    paymentTotalText: bold(theme),
  };
});

/** The texts of a saved card. */
export const cardTextStyles = sheet((theme) => ({
  texts: { flexShrink: 1 },
  name: bold(theme),
  facts: { flexDirection: 'row', flexWrap: 'wrap' },
  fact: { ...note(theme), fontSize: 13, lineHeight: 18 },
  expired: { color: look(theme).error },
}));

export const qelPaymentInfoStyles = sheet((theme) => {
  const { page, ink, line, heading } = look(theme);
  // The body and noCards both grow, so with no cards the message can stand in the middle of the
  // free height, while longer content still scrolls. The width of 180 for takenCards holds three
  // items of 52 with two gaps of 12 in a row, and further ones wrap. The placeholders have fixed
  // sizes, which hold the room for what is still loading.
  return {
    pressed,
    container: { flex: 1, backgroundColor: page },
    body: { flexGrow: 1, gap: 20, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
    /** Like the button in the account's list of cards. */
    add: { alignSelf: 'flex-start' },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    cardContainer: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: line },
    radioViewContainer: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 72,
      paddingVertical: 8,
    },
    cardTextContainer: { flex: 1 },
    walletOptionText: bold(theme),
    /** Narrow, so that its two words are in two lines. */
    chargeText: { ...bold(theme), maxWidth: 60, fontSize: 14, lineHeight: 20, textAlign: 'right' },
    noteOpener: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
    radioPlaceholder: { width: 24, height: 24, borderRadius: 12 },
    logoPlaceholder: { width: 48, height: 31, borderRadius: 4 },
    textPlaceholder: { width: 140, height: 20, borderRadius: 4 },
    section: { gap: 12 },
    notNeeded: { opacity: 0.5 },
    noCards: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
    takenCards: { width: 180, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    noCardsText: { ...note(theme), fontSize: 16, lineHeight: 22, textAlign: 'center' },
    maxLimitContainer: { flexDirection: 'row', gap: 8 },
    maxLimitText: { ...note(theme), flex: 1 },
  };
});

export const qelToolTipStyle = sheet((theme) => {
  const { ink } = look(theme);
  // The container is taken out of the layout, so opening it moves nothing. Its bottom edge is at
  // 75% of the parent's height, so it overlaps the top quarter. It reaches 6 points past the
  // parent's right edge, and the pointer's margin of 9 brings the tip back to 3 points inside. Of
  // the 264 in width, the close button takes 44 and the padding 16, which leaves 204 for the
  // message.
  return {
    pressed,
    container: { position: 'absolute', right: -6, bottom: '75%', width: 264, alignItems: 'flex-end' },
    bubble: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 16,
      borderRadius: 8,
      backgroundColor: ink,
    },
    close: { width: 44, minHeight: 60, alignItems: 'center', justifyContent: 'center' },
    message: { ...note(theme), flex: 1, color: theme.colors.white },
    pointer: { marginRight: 9 },
  };
});

export const qelAddCardStyle = sheet((theme) => {
  const { page, ink } = look(theme);
  // The picture of the card kind lies over the field and lets touches through, so a tap on it
  // still reaches the input. On a phone of 320 points, the expiry field gets 320 - 40 - 8 - 124 =
  // 148.
  return {
    addCardMainContainer: { flex: 1, backgroundColor: page },
    addCardInnerContainer: { gap: 16, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
    /** At the end of the card number’s field. */
    cardKind: { position: 'absolute', top: 15, right: 16, pointerEvents: 'none' },
    expiryCvvStyle: { flexDirection: 'row', gap: 8 },
    expiry: { flex: 1 },
    /** Wide enough for four digits and the eye, and narrow enough for the other field's label on small phones. */
    cvv: { width: 124 },
    switchContainer: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
    defaultPaymentTextStyle: {
      flex: 1,
      fontFamily: theme.fonts.brandFonts.nunitoSansSemiBold,
      fontSize: 16,
      lineHeight: 22,
      color: ink,
    },
  };
});

/** The account's cards and gift cards. */
export const accountCardStyles = sheet((theme) => {
  const { page, card, ink, line, heading, cardCorner } = look(theme);
  // The automatic left margin of change keeps the link on the right even when a long title makes
  // the heading wrap and the link gets a line of its own. The spread of note comes first in the
  // entries that build on it, so that their own values win.
  return {
    pressed,
    page: { flex: 1, backgroundColor: page },
    content: { paddingHorizontal: 20, paddingTop: 12 },
    /** As high as its link, which is missing while there are no cards. */
    heading: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: 12,
      minHeight: 44,
    },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    change: { marginLeft: 'auto', paddingHorizontal: 0 },
    apart: { paddingTop: 36, paddingBottom: 8 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 72,
      borderBottomWidth: 1,
      borderColor: line,
    },
    texts: { flex: 1 },
    name: bold(theme),
    fact: note(theme),
    remove: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    removeText: { ...bold(theme), fontSize: 14, lineHeight: 20, textDecorationLine: 'underline' },
    /** The card that the question is about. */
    removed: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
    add: { alignSelf: 'flex-start', marginTop: 20 },
    note: { ...note(theme), paddingTop: 16 },
    empty: { alignItems: 'center', padding: 20, borderRadius: Math.min(cardCorner, 16), backgroundColor: card },
    emptyText: { ...note(theme), textAlign: 'center' },
  };
});
