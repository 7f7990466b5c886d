/*
 * Builds two sheets from the theme: one for the account's menu and its pages, one for the points
 * card on top. Both start their plain texts from note, the small subtle style, and replace size,
 * font or colour where a text needs more weight. The menu sheet also passes a pomelin entry with
 * its own rowTitle setting.
 */
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * A function rather than a constant, because font and colour depend on the theme. It is spread
 * before an entry's own keys, which then win.
 */
const note = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 14,
  lineHeight: 20,
  color: look(theme).subtle,
});

/** The account's menu and its pages. */
export const qelaccountstyles = sheet(
  (theme) => {
    // rowPlaceholder is 24 high, like the line of rowTitle, so it takes up the same height as the
    // title it holds the place of.
    const { page, ink, line, heading } = look(theme);
    const { nunitoSansBold, nunitoSansSemiBold } = theme.fonts.brandFonts;
    return {
      pressed,
      page: { flex: 1, backgroundColor: page },
      content: { paddingHorizontal: 20, paddingTop: 8 },
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        minHeight: 64,
        paddingVertical: 8,
        borderBottomWidth: 1,
        borderColor: line,
      },
      rowTexts: { flex: 1 },
      rowTitle: { ...heading, fontSize: 18, lineHeight: 24, color: ink },
      settingTitle: { ...note(theme), fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, color: ink },
      note: note(theme),
      mark: { width: 28, height: 28, borderRadius: 0, backgroundColor: 'transparent' },
      rowPlaceholder: { width: '70%', height: 24 },

      block: { gap: 12, paddingTop: 24 },
      /** A short text above the buttons. */
      invitation: { ...note(theme), fontSize: 16, lineHeight: 22, color: ink, textAlign: 'center' },
      policies: { ...heading, paddingTop: 28, paddingBottom: 4, fontSize: 20, lineHeight: 26, color: ink },
      policy: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
      policyText: { ...note(theme), fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, color: ink },

      small: { alignItems: 'center', paddingTop: 24 },
      trouble: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: 4 },
      link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
      middle: { alignSelf: 'center' },
      linkText: { ...note(theme), fontFamily: nunitoSansBold, color: ink, textDecorationLine: 'underline' },
    };
  },
  {
    // the texts already have the right capitals
    pomelin: () => ({ rowTitle: { textTransform: 'none' } }),
  },
);

/** The member's points, at the top of the account's menu. */
export const pointsCardStyles = sheet((theme) => {
  // numberPlaceholder takes 4 + 40 + 4 = 48, the line height of number, so the card does not jump
  // when the balance appears. balance aligns on the baseline, which puts the small unit on the
  // same line as the large number.
  const { heading, cardCorner, ink } = look(theme);
  const { nunitoSansBold } = theme.fonts.brandFonts;
  // Serves as an entry of its own and as the base of linkText, so a change here reaches both.
  const text = { ...note(theme), fontSize: 16, lineHeight: 22, color: ink };
  return {
    pressed,
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 152,
      marginBottom: 8,
      padding: 20,
      overflow: 'hidden',
      borderRadius: cardCorner,
    },
    texts: { flex: 1, gap: 2 },
    /** People write their own names with capitals. */
    name: { ...heading, fontSize: 18, lineHeight: 24, color: ink, textTransform: 'none' },
    text,
    balance: { flexDirection: 'row', alignItems: 'baseline', flexWrap: 'wrap', columnGap: 8 },
    number: { ...heading, fontSize: 40, lineHeight: 48, color: ink },
    numberPlaceholder: { width: 120, height: 40, marginVertical: 4 },
    unit: { ...heading, fontSize: 18, lineHeight: 24, color: ink },
    link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
    linkText: { ...text, fontFamily: nunitoSansBold },
  };
});
