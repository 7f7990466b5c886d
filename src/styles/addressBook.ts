import { look, pressed } from './look';
import { sheet } from './sheet';

/** The forms for addresses and cars, and the choice of a car for an order. */
export const savedItemFormStyles = sheet((theme) => {
  const { ink, subtle, line, card, fieldCorner } = look(theme);
  const { nunitoSans, nunitoSansSemiBold } = theme.fonts.brandFonts;
  const text = { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink };
  return {
    pressed,
    field: { gap: 6 },
    /** Looks like a field, but opens the search that fills it. */
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 56,
      paddingHorizontal: 16,
      paddingVertical: 12,
      borderWidth: 1,
      borderColor: line,
      borderRadius: fieldCorner,
      backgroundColor: card,
    },
    boxText: { ...text, flex: 1, fontFamily: nunitoSansSemiBold },
    boxEmpty: { color: subtle },
    choice: { minHeight: 44 },
    choiceText: { ...text, flexShrink: 1 },

    sheet: { flexShrink: 1 },
    cars: { paddingHorizontal: 20 },
    car: { minHeight: 56, borderBottomWidth: 1, borderColor: line },
    foot: { padding: 20 },
  };
});
