/*
 * Styles the bar at the top of a page, with its buttons, title and filled cart, and the row of
 * tabs. The bar is a row of two ends of fixed width around a flexible middle, which is what keeps
 * the title centred. The tabs share the width equally, and the chosen one differs through small
 * modifiers added last.
 */
import { colorConstants } from '@/theme/palettes';
import { look, pressed } from './look';
import { sheet } from './sheet';

export const headerStyles = sheet((theme) => {
  const { ink, subtle, line, main, onMain, heading, named } = look(theme);
  // On a screen 375 wide, the row's padding leaves 359, and two ends of 72 leave 215 for the
  // title. With iconEnd added to both ends it gets 263; on one end alone, the title would move off
  // centre. tabCount is a circle for one digit and widens for longer numbers, as 24 is only its
  // minimum width. underline reaches 1 below its tab to cover the line under the tabs, and has no
  // colour until underlineChosen is added.
  return {
    row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 8 },
    /** Both ends have the same width, so that the title is centred. */
    end: { width: 72, alignItems: 'flex-start' },
    /** Icons need less room than texts. */
    iconEnd: { width: 48 },
    rightEnd: { alignItems: 'flex-end' },
    middle: { flex: 1, alignItems: 'center', paddingVertical: 4 },
    title: { ...heading, fontSize: 22, lineHeight: 26, color: ink, textAlign: 'center' },
    /** A long name can take two lines. */
    named: { ...named, fontSize: 18, lineHeight: 22 },
    /** A title for screen readers only. */
    spokenTitle: { width: 48, height: 24 },
    secondLine: { fontSize: 14, lineHeight: 18, color: subtle },

    iconButton: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
    pressed,
    filledCart: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      height: 44,
      marginRight: 8,
      /** The icon already has a margin. */
      paddingLeft: 8,
      paddingRight: 12,
      borderRadius: 22,
      backgroundColor: main,
    },
    cartItemNumberStyle: { ...heading, fontSize: 19, lineHeight: 24, color: onMain },

    tabs: { flexDirection: 'row', paddingHorizontal: 20, borderBottomWidth: 1, borderColor: line },
    tab: {
      flex: 1,
      flexDirection: 'row',
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingHorizontal: 4,
    },
    tabTitle: { ...heading, fontSize: 16, lineHeight: 20, color: subtle },
    tabTitleChosen: { color: ink },
    tabCount: {
      minWidth: 24,
      height: 24,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 4,
      borderRadius: 12,
      backgroundColor: colorConstants.tertiary,
    },
    tabCountText: { ...heading, fontSize: 14, lineHeight: 18, color: ink },
    underline: { position: 'absolute', left: 0, right: 0, bottom: -1, height: 4, borderRadius: 2 },
    underlineChosen: { backgroundColor: main },
  };
});
