/*
 * Builds the styles for choosing where and when an order is picked up, from the order bar and its
 * set-up sheet to the times, the dishes that are gone and a restaurant offered instead. Each group
 * hands sheet a function of the theme, so nothing here holds a fixed theme. Colours and corners
 * come from look, and plain text sizes come from the local text helper. Only the order bar passes
 * a second argument, with overrides by brand.
 */
import { colorConstants } from '@/theme/palettes';
import { SCREEN_HEIGHT } from '@/theme/scale';
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * Ties the line height to the size, 6 points above it: the default 14 gives 20, and text(theme,
 * 16) gives 22. It sets no colour, so each entry adds its own. An entry that needs the bold font
 * must name it after the spread, because the later key wins.
 */
const text = ({ fonts }: Theme, fontSize = 14) => ({
  fontFamily: fonts.brandFonts.nunitoSans,
  fontSize,
  lineHeight: fontSize + 6,
});

/** The order bar, which shows where and when the guest gets the order. */
export const lastpickupstyles = sheet(
  (theme) => {
    const { ink, subtle, highlight, sign } = look(theme);
    const { nunitoSansBold } = theme.fonts.brandFonts;
    // Two text lines of 20 and the padding of 10 above and below make 60, so the minimum of 62
    // sets the bar's height. With a single line, oneLine lifts that minimum and the bar shrinks to
    // 40. Styles such as place, oneLine and graySubView hold one property each and must be applied
    // after the style they change.
    return {
      pressed,
      wrapperContainer: { gap: 8, paddingHorizontal: 20, paddingVertical: 8 },
      mainContainer: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        minHeight: 62,
        paddingVertical: 10,
        paddingHorizontal: 16,
      },
      oneLine: { minHeight: 0 },
      leftsideview: { flex: 1 },
      pickupText: { ...text(theme), color: ink },
      place: { fontFamily: nunitoSansBold },
      asapText: { ...text(theme), color: subtle },
      errorText: { color: colorConstants.iconError },
      selectLocationext: { ...text(theme), fontFamily: nunitoSansBold, color: highlight },

      progressMainView: { flexDirection: 'row', gap: 8, paddingHorizontal: 4 },
      grayMainView: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colorConstants.footerBgColor },
      graySubView: { backgroundColor: sign },
    };
  },
  {
    pomelin: (theme) => ({
      mainContainer: { borderRadius: 16, backgroundColor: theme.colors.white, boxShadow: '0 1px 3px #00000011' },
      selectLocationext: { textTransform: 'lowercase' },
    }),
    // The bar is dark here, so each text style that has a colour in the base gets a light one. A
    // new coloured text in the bar needs an entry here too.
    doviks: ({ colors }) => ({
      mainContainer: {
        borderRadius: 4,
        backgroundColor: colorConstants.offblack,
        /** Inside the bar: outside, the focus ring would be dark on dark. */
        outlineColor: colorConstants.tabbarIconselected,
        outlineOffset: -4,
      },
      pickupText: { color: colors.white },
      asapText: { color: colors.neutrals.gray120 },
      errorText: { color: colorConstants.ADAColor1 },
      selectLocationext: { color: colorConstants.tabbarIconselected },
    }),
  },
);

/** The order set-up: the restaurant, and the button that confirms. */
export const qelpickuptabstyles = sheet((theme) => {
  const { ink, subtle, line, heading, cardCorner } = look(theme);
  const { nunitoSansBold } = theme.fonts.brandFonts;
  // A store row is at least 64 high: less 16 of padding and 1 of border, that leaves 47, the
  // height of the placeholder, so the row does not jump when the real text replaces it. The note
  // keeps a minimum of 20, one line of its text, so an empty note takes the same room as a short
  // one. With a screen of 800 the container is 720 high, and flexShrink lets it give way where
  // there is less room.
  return {
    /** Always the same height, so that the sheet does not move. */
    container: { height: SCREEN_HEIGHT - 80, flexShrink: 1 },
    viewContainer: { gap: 24, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
    addressContainer: { gap: 4 },
    titleText: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    storeRow: { minHeight: 64, paddingVertical: 8, borderBottomWidth: 1, borderColor: line },
    placeholder: { height: 47, borderRadius: 8 },
    addressView: { flex: 1 },
    orderInfoTextStyle: { ...text(theme, 16), fontFamily: nunitoSansBold, color: ink },
    textStyle: { ...text(theme), color: subtle },
    addressCardView: {
      flexDirection: 'row',
      alignItems: 'center',
      marginTop: 8,
      padding: 16,
      borderWidth: 1,
      borderColor: line,
      borderRadius: Math.min(cardCorner, 16),
    },
    confirmButtonView: { gap: 12, padding: 20, paddingTop: 12, borderTopWidth: 1, borderColor: line },
    note: { ...text(theme), minHeight: 20, color: subtle, textAlign: 'center' },
  };
});

/** As soon as possible, or at a time. */
export const sheduletimestyles = sheet((theme) => {
  const { ink, heading } = look(theme);
  return {
    container: { gap: 12 },
    title: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    options: { flexDirection: 'row', gap: 8 },
    /** As wide as its text needs: "asap (about 40 min)" stays in one line on phones of 320 points. */
    optionView: { flexGrow: 1 },
  };
});

/** The days and times for an order ahead. */
export const qeldatepickerstyles = sheet((theme) => {
  const { ink, subtle, line, card, chosen, onChosen, cardCorner } = look(theme);
  const { nunitoSansBold } = theme.fonts.brandFonts;
  // The shared look of a day and a time. The const assertion keeps values such as 'center' as
  // literal types, which the style types need after the spread.
  const slot = {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: line,
    borderRadius: Math.min(cardCorner, 12),
    backgroundColor: card,
  } as const;
  // The margin of -20 on days cancels the side padding of pickerBackground, so the row can scroll
  // to the edges of the sheet, and dayRow puts the 20 back inside. Four times of 22% take 88% and
  // leave 12% for three gaps of 8; a fifth would make 110% and wraps. An empty noTime has the same
  // basis and growth, so it can fill a last row without the real times stretching. With
  // oneOfThree, three of 30% fit instead.
  return {
    pressed,
    days: { flexGrow: 0, marginHorizontal: -20 },
    dayRow: { gap: 8, paddingHorizontal: 20 },
    day: { ...slot, minWidth: 64, minHeight: 56 },
    times: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    time: { ...slot, flexBasis: '22%', flexGrow: 1, minHeight: 44 },
    noTime: { flexBasis: '22%', flexGrow: 1 },
    oneOfThree: { flexBasis: '30%' },
    chosen: { borderColor: chosen, backgroundColor: chosen },
    text: { ...text(theme), fontFamily: nunitoSansBold, color: ink, textAlign: 'center' },
    date: { fontSize: 12, lineHeight: 16 },
    textChosen: { color: onChosen },

    content: { height: SCREEN_HEIGHT - 80, flexShrink: 1 },
    pickerBackground: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
    confirmBtn: { gap: 12, padding: 20, paddingTop: 12, borderTopWidth: 1, borderColor: line },
    selectedDateStyle: { ...text(theme), minHeight: 20, color: subtle, textAlign: 'center' },
  };
});

/** The dishes that are no longer available. */
export const qelcartvalidationmodalstyles = sheet((theme) => {
  const { ink, subtle, line } = look(theme);
  // The name takes all the free width and wraps there, which keeps the removed text at the right
  // edge.
  return {
    items: { alignSelf: 'stretch', marginTop: 8 },
    item: { flexDirection: 'row', gap: 12, paddingVertical: 12, borderBottomWidth: 1, borderColor: line },
    name: { ...text(theme, 16), flex: 1, color: ink },
    removed: { ...text(theme, 16), color: subtle },
  };
});

/** A restaurant that the app offers instead of a closed one. */
export const alternativeStoreStyles = sheet((theme) => {
  const { ink, line, heading, cardCorner } = look(theme);
  // The corner follows the brand up to 16: a cardCorner of 8 stays 8, and one of 24 becomes 16.
  return {
    store: {
      alignSelf: 'stretch',
      gap: 4,
      marginTop: 12,
      padding: 16,
      borderWidth: 1,
      borderColor: line,
      borderRadius: Math.min(cardCorner, 16),
    },
    name: { ...heading, fontSize: 18, lineHeight: 22, color: ink },
  };
});
