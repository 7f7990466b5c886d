import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

const text = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 14,
  lineHeight: 20,
  color: look(theme).subtle,
});

const section = { gap: 12 } as const;
const row = { flexDirection: 'row', gap: 8 } as const;
/** One of several of the same width. */
const choice = { flex: 1, paddingHorizontal: 4 } as const;

const title = (theme: Theme) => {
  const { heading, ink } = look(theme);
  return { ...heading, fontSize: 20, lineHeight: 26, color: ink };
};

export const qelcheckoutstyle = sheet((theme) => {
  const { page } = look(theme);
  return {
    page: { flex: 1, backgroundColor: page },
    content: { paddingHorizontal: 20, paddingTop: 12, paddingBottom: 24, gap: 28 },
    banner: { ...title(theme), fontSize: 26, lineHeight: 32 },
    section,
    title: title(theme),
    text: text(theme),
    row,
    choice,
    note: { flexDirection: 'row', gap: 8 },
    noteText: { ...text(theme), flex: 1, fontSize: 12, lineHeight: 16 },
    secured: { ...text(theme), fontSize: 11, lineHeight: 14, textAlign: 'center' },
    disclaimer: { alignSelf: 'center' },
  };
});

export const qeltipstyle = sheet((theme) => {
  const { ink, line } = look(theme);
  return {
    section,
    title: title(theme),
    text: text(theme),
    row,
    choice,
    pressed,
    other: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 48,
      borderBottomWidth: 1,
      borderColor: line,
    },
    otherText: { ...text(theme), fontSize: 16, lineHeight: 22, color: ink },
    otherChosen: { fontFamily: theme.fonts.brandFonts.nunitoSansBold },
    sheetText: { ...text(theme), marginTop: 12, textAlign: 'center' },
  };
});
