/*
 * Styles what stands in for content that is still loading or absent: a spinner on a layer over the
 * window, the frame of a picture and shimmering boxes. Corners come from look, so they follow the
 * brand.
 */
import { colorConstants } from '@/theme/palettes';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@/theme/scale';
import { look } from './look';
import { sheet } from './sheet';

export const qelloadingstyle = sheet((theme) => {
  const { card, sheetCorner } = look(theme);
  return {
    /** Covers the whole window, not only its parent. */
    wrapper: {
      position: 'absolute',
      zIndex: 1,
      top: 0,
      left: 0,
      width: SCREEN_WIDTH,
      height: SCREEN_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.colors.neutrals.gray200,
    },
    spinner: {
      width: 80,
      height: 80,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: sheetCorner,
      backgroundColor: card,
    },
  };
});

/**
 * The frame has to clip its content, or the picture's square corners would stick out over the
 * rounded ones.
 */
export const pictureStyles = sheet((theme) => ({
  frame: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: look(theme).pictureCorner,
    backgroundColor: theme.colors.neutrals.disabled,
  },
  /** Replaces the background that the picture would have had. */
  empty: { backgroundColor: theme.colors.neutrals.disabled },
  note: { fontFamily: theme.fonts.brandFonts.nunitoSans, fontSize: 12, lineHeight: 16, color: look(theme).ink },
}));

/**
 * The corner is at most 8: a cardCorner of 20 gives 8, one of 4 stays 4.
 */
export const shimmerStyles = sheet((theme) => ({
  box: {
    overflow: 'hidden',
    borderRadius: Math.min(look(theme).cardCorner, 8),
    backgroundColor: colorConstants.footerBgColor,
  },
}));
