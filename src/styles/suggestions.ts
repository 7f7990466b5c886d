import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

/** Dishes that are offered beside others. */
export const suggestionStyles = sheet(
  (theme) => {
    const { card, ink, subtle, heading, cardCorner } = look(theme);
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    const tint = { paddingVertical: 12, backgroundColor: colorConstants.toastSuccess };
    return {
      inCart: tint,
      card: { flex: 1, padding: 8, borderRadius: cardCorner, backgroundColor: card },
      pressed,
      picture: { width: '100%', height: 104 },
      /** Room for two lines: all cards are as high, and their place can be kept. */
      title: { ...heading, marginTop: 8, minHeight: 38, fontSize: 15, lineHeight: 19, color: ink },
      foot: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, minHeight: 44 },
      facts: { flex: 1 },
      price: { fontFamily: nunitoSansBold, fontSize: 15, lineHeight: 20, color: ink },
      calories: { fontFamily: nunitoSans, fontSize: 12, lineHeight: 16, color: subtle },
      note: { paddingHorizontal: 20 },

      /** Keeps the place until the dishes have come. */
      place: { height: 330 },
    };
  },
  {
    doviks: () => ({
      inCart: { paddingVertical: 0, backgroundColor: 'transparent' },
      place: { height: 306 },
    }),
  },
);
