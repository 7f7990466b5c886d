/*
 * Styles a horizontal row of cards with its heading, link, arrows and dots, and gives doviks and
 * pomelin their own variants.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

export const carouselStyles = sheet(
  (theme) => {
    const { heading, ink, main } = look(theme);
    // Without as const the literal 'row' would widen to string, which the style types do not
    // accept.
    const row = { flexDirection: 'row', alignItems: 'center', minHeight: 44 } as const;
    // A mark is a 6 by 6 disc, since its radius 3 is half its side; markInFront stretches it to a
    // bar 20 wide.
    return {
      /** As wide as the screen: the cards have their own margins. */
      block: { gap: 4 },
      ends: { ...row, gap: 8, paddingLeft: 20, paddingRight: 8 },
      heading: { ...heading, flex: 1, fontSize: 20, lineHeight: 26, color: ink },
      row: { gap: 12, paddingHorizontal: 20 },

      link: { ...row, gap: 4, paddingHorizontal: 12 },
      linkText: { fontFamily: theme.fonts.brandFonts.nunitoSansBold, fontSize: 14, lineHeight: 20, color: ink },
      arrows: { flexDirection: 'row' },
      arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
      pressed,

      dots: { flex: 1, flexDirection: 'row', alignItems: 'center' },
      dot: { height: 24, paddingHorizontal: 4, justifyContent: 'center' },
      mark: { width: 6, height: 6, borderRadius: 3, backgroundColor: colorConstants.placeHolderText },
      markInFront: { width: 20, backgroundColor: main },
    };
  },
  {
    doviks: (theme) => ({
      markInFront: { width: 20, backgroundColor: look(theme).ink },
      linkText: { textTransform: 'capitalize' },
    }),
    pomelin: () => ({ linkText: { textTransform: 'lowercase' } }),
  },
);
