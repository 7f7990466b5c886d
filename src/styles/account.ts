/*
 * Builds the styles of the account forms from the theme: page and fields, the list of
 * requirements, the date and time wheels, consents and legal texts. Colours and corners come from
 * look, and a local helper gives texts their font, size and ink colour. The wheel's height, its
 * middle frame and its rows are all derived from wheelRow, so they change together.
 */
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/** The height of one choice on a date or time wheel. */
export const wheelRow = 44;

/**
 * Callers spread the result first and put their own fontFamily or color after it, because the
 * later key wins in an object literal. Swapped, requirementText would lose subtle and turn to ink.
 */
const text = (theme: Theme, fontSize: number, lineHeight: number) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize,
  lineHeight,
  color: look(theme).ink,
});

/** For all forms of an account. */
export const accountStyles = sheet((theme) => {
  // A wheel has room for five rows, 5 * 44 = 220, and its middle frame runs from 2 * 44 = 88 to
  // 132, exactly around the third. Two requirements share a line when 148 + 8 + 148 = 304 fits
  // between the paddings; otherwise each grows to a full line.
  const { page, ink, subtle, line, error, heading, fieldCorner } = look(theme);
  const { nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  return {
    pressed,
    page: { flex: 1, backgroundColor: page },
    top: { position: 'absolute', top: 0, left: 0, right: 0 },
    /** A disc on which its icon can be seen over the picture. */
    backButton: { alignSelf: 'flex-start', marginLeft: 8, borderRadius: 24, backgroundColor: page },
    form: { gap: 16, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 24 },
    fields: { gap: 16 },
    locked: { pointerEvents: 'none' },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },

    /** Two in a row, if there is room. */
    requirements: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 6, paddingHorizontal: 2 },
    requirementsTitle: { ...text(theme, 14, 20), fontFamily: nunitoSansSemiBold, width: '100%' },
    requirement: { flexDirection: 'row', alignItems: 'center', gap: 6, flexGrow: 1, flexBasis: 148 },
    requirementMark: { width: 18, height: 18, borderRadius: 9, borderWidth: 1, borderColor: line },
    requirementText: { ...text(theme, 12, 18), flexShrink: 1, color: subtle },
    requirementMet: { color: ink },
    wrong: { color: error },

    birthday: {
      ...text(theme, 16, 22),
      flex: 1,
      paddingHorizontal: 16,
      paddingTop: 24,
      paddingBottom: 8,
      fontFamily: nunitoSansSemiBold,
    },

    wheels: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginTop: 8 },
    wheel: { flex: 1, height: 5 * wheelRow },
    wheelMiddle: {
      position: 'absolute',
      left: 0,
      right: 0,
      top: 2 * wheelRow,
      height: wheelRow,
      borderWidth: 1,
      borderColor: line,
      borderRadius: fieldCorner,
    },
    wheelRow: { height: wheelRow, alignItems: 'center', justifyContent: 'center' },
    wheelText: { ...text(theme, 16, 22), color: subtle },
    wheelTextChosen: { fontFamily: nunitoSansBold, color: ink },

    extras: { gap: 24 },
    consents: { gap: 12 },
    consentTitle: { ...text(theme, 16, 22), flex: 1, fontFamily: nunitoSansSemiBold },
    consentTerms: { ...text(theme, 12, 16), color: subtle },

    legalTexts: { gap: 12 },
    legal: { ...text(theme, 12, 18), textAlign: 'center' },
    legalLink: { fontFamily: nunitoSansBold, textDecorationLine: 'underline' },
  };
});
