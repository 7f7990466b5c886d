/*
 * Styles restaurants from the search field to the confirmation of an order: suggestions, list
 * items, the details with opening hours, and the notes around them. Each part has its own sheet,
 * computed from the theme when it is first used. They share second, the small subtle text for
 * addresses and hours, and many change its font or colour after the spread. Sizes in different
 * sheets depend on each other, such as the status dot and the indent of the weekdays.
 */
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * Returns a new object for each call, so a style can spread it and change a property without
 * touching the others. What differs must follow the spread.
 */
const second = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 14,
  lineHeight: 20,
  color: look(theme).subtle,
});

/** A restaurant in a list and on the map. Its details use parts of this. */
export const qelsearchitemstyles = sheet(
  (theme) => {
    const { ink, subtle, error, inactive, heading } = look(theme);
    const { nunitoSansBold } = theme.fonts.brandFonts;
    // A heart 24 wide, centred in its 44, has 10 free on each side; the margin of -10 takes that
    // away on the right, while the touch area stays whole. One line of hours needs 20 + 12 = 32
    // and fits the status row's 44; two lines need 52, and the row grows. statusIcon is a circle,
    // its corner being half its size. buttonText comes from doviks alone and is empty for pomelin.
    return {
      pressed,
      rowItemView: { paddingTop: 8, paddingBottom: 20 },
      itemSubView: { flexDirection: 'row', alignItems: 'flex-start' },
      storeNameFavView: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
      storeName: { minHeight: 44, justifyContent: 'center', flexShrink: 1 },
      storeNameText: { ...heading, fontSize: 18, lineHeight: 22, color: ink },
      /** The margin aligns the heart with what is below it. */
      favView: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
      closedButtonView: {
        marginVertical: 4,
        paddingHorizontal: 8,
        paddingVertical: 2,
        borderRadius: 4,
        borderWidth: 1,
        borderColor: error,
      },
      closedText: { fontFamily: nunitoSansBold, fontSize: 12, lineHeight: 16, color: error },

      addressDistView: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
      addressView: { flex: 1 },
      addressText: second(theme),
      distanceText: { ...second(theme), textAlign: 'right' },

      statusRow: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: 12,
        minHeight: 44,
      },
      /** The padding keeps two lines away from the buttons. */
      hours: { flexShrink: 1, paddingVertical: 6 },
      status: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
      statusIcon: { width: 10, height: 10, borderRadius: 5 },
      openText: { ...second(theme), flexShrink: 1 },
      moreInfoView: { minHeight: 44, justifyContent: 'center' },
      moreInfoText: { ...second(theme), fontFamily: nunitoSansBold, color: ink, textDecorationLine: 'underline' },

      buttonView: { flexDirection: 'row', gap: 12 },
      button: { flex: 1, minHeight: 44, paddingHorizontal: 4 },
      /** A text in the place of a button. */
      obstacle: {
        alignSelf: 'flex-start',
        marginTop: 8,
        paddingHorizontal: 12,
        paddingVertical: 6,
        borderRadius: 16,
        backgroundColor: inactive,
      },
      disableButtonText: { ...heading, fontSize: 14, lineHeight: 20, color: subtle },
    };
  },
  { doviks: () => ({ buttonText: { fontSize: 16, lineHeight: 20 } }) },
);

export const qelsearchliststyles = sheet((theme) => ({
  mainView: { paddingHorizontal: 20, paddingBottom: 20 },
  sepratorView: { height: 1, backgroundColor: look(theme).line },
  footer: { margin: 16 },
}));

/** The switch between pickup and delivery. */
export const qeltabmenustyles = sheet((theme) => {
  const { card, line } = look(theme);
  // The corner fits buttons 44 high: their own round end of 22, the padding of 4 and the border of
  // 1 make 27, so both curves run parallel. Change one of these and the others must follow.
  // notSelected clears colours only, so choosing a tab changes no size.
  return {
    container: {
      flexDirection: 'row',
      padding: 4,
      borderWidth: 1,
      borderColor: line,
      borderRadius: 27,
      backgroundColor: card,
    },
    buttonStyle: { flex: 1, paddingHorizontal: 8 },
    notSelected: { borderColor: colorConstants.transparent, backgroundColor: colorConstants.transparent },
  };
});

export const qelsearchbarstyles = sheet((theme) => {
  const { card, line, ink, chosen, error } = look(theme);
  // Focus and error add a ring of 1 outside the border with a shadow, which looks like a border of
  // 2 but moves nothing. Both set the same two properties, so the one applied last shows. minWidth
  // 0 lets the field shrink beside the icons in a browser, and paddingVertical 0 removes the
  // padding Android adds. The margin of -12 on clear cancels the frame's gap.
  return {
    pressed,
    container: { gap: 8 },
    frame: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 48,
      paddingLeft: 16,
      gap: 12,
      borderWidth: 1,
      borderColor: line,
      borderRadius: 24,
      backgroundColor: card,
    },
    frameFocused: { borderColor: chosen, boxShadow: `0 0 0 1px ${chosen}` },
    frameError: { borderColor: error, boxShadow: `0 0 0 1px ${error}` },
    textInput: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      paddingVertical: 0,
      fontFamily: theme.fonts.brandFonts.nunitoSans,
      fontSize: 16,
      color: ink,
      /** The frame shows the focus. */
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    clear: { width: 48, height: 48, marginLeft: -12, alignItems: 'center', justifyContent: 'center' },
  };
});

export const searchsuggetionstyles = sheet((theme) => {
  const { ink, line } = look(theme);
  // A name of 22 and an address of two lines, 40, make 62 and still fit the minimum of 64 with its
  // border of 1. A third line makes the item grow.
  return {
    pressed,
    searchSuggetionContainer: { paddingHorizontal: 20, paddingBottom: 20 },
    searchsuggetionListTextStyle: { ...second(theme), paddingVertical: 8 },
    searchItemStyle: { minHeight: 64, justifyContent: 'center', borderBottomWidth: 1, borderColor: line },
    locationNameStyle: {
      fontFamily: theme.fonts.brandFonts.nunitoSansBold,
      fontSize: 16,
      lineHeight: 22,
      color: ink,
    },
    addressStyle: second(theme),
  };
});

export const qelStoreDetailsModalStyles = sheet((theme) => {
  const { ink, line, heading, cardCorner } = look(theme);
  const { nunitoSansBold, nunitoSansSemiBold } = theme.fonts.brandFonts;
  // mainView may shrink, so when the details are taller than the sheet the list scrolls and
  // selectLocationView stays visible below it. React Native does not shrink views by default.
  // buttontitleStyle sets letterSpacing and textTransform back to neutral values, so that a
  // brand's button text does not bring its own. alignContent centres the lines when the name wraps
  // within its minimum of 44.
  return {
    mainView: { flexShrink: 1 },
    content: { gap: 16, paddingHorizontal: 20, paddingBottom: 24 },
    storeImage: { height: 168, borderRadius: cardCorner },
    itemSubView: { flexDirection: 'row', alignItems: 'flex-start' },
    leftSideView: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      columnGap: 12,
      minHeight: 44,
    },
    storeNameText: { ...heading, flexShrink: 1, fontSize: 24, lineHeight: 30, color: ink },
    tabButton: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    buttonView: { flexGrow: 1, gap: 6, minHeight: 44, paddingHorizontal: 6, borderWidth: 1 },
    buttontitleStyle: {
      fontFamily: nunitoSansBold,
      fontSize: 14,
      lineHeight: 20,
      letterSpacing: 0,
      textTransform: 'none',
    },
    workingHours: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: line, paddingVertical: 8 },
    orderTypeView: { gap: 8 },
    orderTypeLabel: { ...heading, fontSize: 18, lineHeight: 24, color: ink },
    orderTypeButtonsView: { flexDirection: 'row', gap: 8 },
    orderButton: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderWidth: 1,
      borderColor: line,
      borderRadius: Math.min(cardCorner, 12),
    },
    orderButtonText: { ...second(theme), fontFamily: nunitoSansSemiBold },
    /** Below the list, which scrolls. */
    selectLocationView: {
      paddingHorizontal: 20,
      paddingTop: 12,
      paddingBottom: 20,
      borderTopWidth: 1,
      borderColor: line,
    },
  };
});

export const qelworkinghourstyles = sheet((theme) => {
  const { ink, subtle } = look(theme);
  const { nunitoSans, nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  // The weekdays are indented by 22: a dot 10 wide, like statusIcon, and the gap of 12, so they
  // start below the title of the row above. today sets only font and colour; laid over
  // weekdayTitle or hours it keeps their size, so the current day's row does not change height.
  return {
    pressed,
    workingOpen: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
    statusRow: { flex: 1 },
    todayTitle: { fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 22, color: ink },
    hoursTitle: second(theme),
    dayRow: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 6, paddingLeft: 22 },
    weekdayTitle: { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: subtle },
    hours: { fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: ink },
    today: { fontFamily: nunitoSansBold, color: ink },
  };
});

export const qelconformordermodalstyles = sheet((theme) => {
  const { ink } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // Sets no font, so how and where must each add one; the shared size and colour leave weight as
  // their only difference.
  const text = { fontSize: 16, lineHeight: 22, color: ink, textAlign: 'center' } as const;
  return {
    order: { gap: 2, paddingVertical: 8 },
    how: { ...text, fontFamily: nunitoSansBold },
    where: { ...text, fontFamily: nunitoSans },
  };
});

/**
 * The text shrinks but does not grow: a short note stays centred together with its icon, and a
 * long one wraps.
 */
export const menuDependsOnSetupNoteStyles = sheet((theme) => ({
  disclaimer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  disclaimerText: { ...second(theme), flexShrink: 1 },
}));
