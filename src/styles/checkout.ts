/*
 * Turns the theme into two style sheets, one for the checkout page and one for choosing a tip. The
 * builders and constants at the top are used in both, so a change to one of them shows in both.
 * Properties after a spread win, which is how variants depart from the shared text and title. The
 * second argument of sheet holds, under a brand's name, just the properties that differ for that
 * brand.
 */
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * A function and not a constant, because the font and the colour come from the theme that the
 * sheet receives.
 */
const text = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 14,
  lineHeight: 20,
  color: look(theme).subtle,
});

const section = { gap: 12 } as const;
/**
 * Without as const the direction would widen to string, which React Native's style types do not
 * accept.
 */
const row = { flexDirection: 'row', gap: 8 } as const;
/** One of several choices of equal width. */
const choice = { flex: 1, paddingHorizontal: 4 } as const;

/**
 * The spread comes first, so that the size, line height and colour given here replace any that
 * heading brings.
 */
const title = (theme: Theme) => {
  const { heading, ink } = look(theme);
  return { ...heading, fontSize: 20, lineHeight: 26, color: ink };
};

export const qelcheckoutstyle = sheet(
  (theme) => {
    const { page, line, ink } = look(theme);
    return {
      page: { flex: 1, backgroundColor: page },
      /** Nothing can be changed while the order is being placed. */
      placing: { pointerEvents: 'none' },
      resting: { opacity: 0.5 },
      content: { paddingHorizontal: 20, paddingTop: 12, paddingBottom: 24, gap: 28 },
      banner: { flexDirection: 'row', alignItems: 'center', gap: 8 },
      bannerText: { ...title(theme), fontSize: 26, lineHeight: 32, flexShrink: 1 },
      section,
      title: title(theme),
      text: text(theme),
      restaurant: { ...text(theme), fontFamily: theme.fonts.brandFonts.nunitoSansBold, color: ink },
      row,
      choice,
      pleaseNote: {
        ...text(theme),
        fontFamily: theme.fonts.brandFonts.nunitoSansBold,
        fontSize: 12,
        alignSelf: 'flex-start',
        overflow: 'hidden',
        paddingHorizontal: 10,
        paddingVertical: 2,
        borderRadius: 4,
        backgroundColor: colorConstants.tertiary,
        color: ink,
      },
      note: { flexDirection: 'row', gap: 8 },
      noteText: { ...text(theme), flex: 1, fontSize: 12, lineHeight: 16 },
      labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
      label: {
        ...text(theme),
        paddingHorizontal: 12,
        paddingVertical: 4,
        borderRadius: 4,
        borderWidth: 1,
        borderColor: line,
        textTransform: 'lowercase',
        color: ink,
      },
      secured: { ...text(theme), fontSize: 11, lineHeight: 14, textAlign: 'center' },
      disclaimer: { alignSelf: 'center' },
    };
  },
  {
    // Both radii are half the height of one line, which gives round ends: the note is 20 + 2 + 2 =
    // 24 high, and the label is 20 + 4 + 4 + 2 for its borders = 30.
    pomelin: (theme) => ({
      pleaseNote: {
        borderRadius: 12,
        backgroundColor: colorConstants.overlayHighlight,
        color: theme.colors.white,
        textTransform: 'lowercase',
      },
      label: { borderRadius: 15 },
    }),
  },
);

export const qeltipstyle = sheet(
  (theme) => {
    // One line of text in other needs 22 + 16 + 2 = 40, so minHeight decides the height of 44, and
    // the radius of 22 gives round ends. otherChosen and otherChosenText hold just what changes,
    // so they must come after the styles they alter.
    const { ink, line, card, chosen, onChosen } = look(theme);
    return {
      section,
      title: title(theme),
      subTitle: text(theme),
      text: text(theme),
      row,
      choice,
      pressed,
      other: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        minHeight: 44,
        paddingHorizontal: 20,
        paddingVertical: 8,
        borderRadius: 22,
        borderWidth: 1,
        borderColor: line,
        backgroundColor: card,
      },
      otherChosen: { borderColor: chosen, backgroundColor: chosen },
      otherText: { ...text(theme), fontSize: 16, lineHeight: 22, color: ink },
      otherChosenText: { fontFamily: theme.fonts.brandFonts.nunitoSansBold, color: onChosen },
      /** A new amount is being loaded. */
      due: { opacity: 0.5 },
      sheetText: { ...text(theme), marginTop: 12, textAlign: 'center' },
    };
  },
  { pomelin: () => ({ subTitle: { display: 'none' } }) },
);
