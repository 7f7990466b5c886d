import type { IconTable } from './drawing';
import { arrowLeft, cart, close, dot, home, order, rewards, scan } from './glyphs';

/** What both brands draw alike. */
export const commonIcons = {
  'arrow-left': arrowLeft,
  close,
  doticon: dot,
  home,
  order,
  scan,
  rewards,
  cart,
} satisfies IconTable;
