/*
 * Styles the menu: dishes as large cards and as rows, categories, search, tabs, the promotion and
 * the shapes shown while loading. fill, note, price and unavailableOverlay are pieces that the
 * sheets share; they are often spread first and then overridden key by key, so the order inside
 * those objects matters. Two functions work out colours from content: dishTint reads a dish's
 * texts to find a background, and heroColours turns a promotion's variant into a set of five
 * colours. Both get the theme as an argument and keep no state.
 */
import { checkAppBrandName } from '@/config/brand';
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import type { ColourVariant } from '@/types/content';
import type { MenuProduct } from '@/types/menu';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * Holds all four edges to the parent. A style that spreads it can let go of one edge by setting it
 * to undefined, as allergenView does with top to sit at the bottom with the height of its content.
 */
const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/**
 * A function and not a constant, because the font and the colour depend on the theme and the
 * brand. Keys that differ go after the spread of its result.
 */
const note = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 13,
  lineHeight: 18,
  color: look(theme).subtle,
});

/**
 * Shared by the large card and the row, so that a dish's price looks the same in both.
 */
const price = (theme: Theme) => ({
  ...note(theme),
  fontFamily: theme.fonts.brandFonts.nunitoSansBold,
  fontSize: 15,
  lineHeight: 20,
  color: look(theme).ink,
});

/** Covers an unavailable dish. It can still be pressed. */
const unavailableOverlay = (theme: Theme) =>
  ({ ...fill, borderRadius: look(theme).cardCorner, backgroundColor: '#FFFFFF80', pointerEvents: 'none' }) as const;

/** The menu and the page of a category. */
export const qelMenuCategoryStyle = sheet((theme) => ({
  container: { flex: 1, backgroundColor: look(theme).page },
  top: { gap: 8, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 12 },
  list: { flex: 1 },
  listContent: { paddingTop: 4, paddingBottom: 24 },
}));

/** A dish with its picture above. The smoothie brand has two in a row, the grill brand one. */
export const qelLargeMenuCardStyle = sheet(
  (theme) => {
    // cell and cardContainer both grow, so two cards in a row are equally high even if one title
    // is longer. The card has no border, so the overlay for an unavailable dish, pinned to the
    // edges and with the same corner, covers the padding too.
    const { card, ink, heading, cardCorner, accent } = look(theme);
    return {
      row: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingBottom: 12 },
      cell: { flex: 1 },
      cardContainer: { flex: 1, padding: 12, borderRadius: cardCorner, backgroundColor: card },
      pressed,
      imageLargeCard: { width: '100%', height: 124 },
      textureContainer: { position: 'absolute', bottom: -1, left: 0, transform: [{ rotate: '180deg' }] },
      subTitleBox: { flex: 1, paddingTop: 10 },
      title: { ...heading, fontSize: 16, lineHeight: 20, color: ink },
      price: { ...price(theme), marginTop: 4 },
      subTitle: note(theme),
      footerTxt: { ...note(theme), fontFamily: theme.fonts.brandFonts.nunitoSansSemiBold, color: accent },
      allergenView: { ...fill, top: undefined, flexDirection: 'row', justifyContent: 'center', gap: 4, padding: 6 },
      allergenWrapper: {
        width: 28,
        height: 28,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 14,
        backgroundColor: card,
      },
      allergen: { width: 20, height: 20, borderRadius: 0, backgroundColor: 'transparent' },
      unavailableCard: unavailableOverlay(theme),
    };
  },
  {
    // With one card in a row there is room for a picture of 188 instead of 124 and a title of 22
    // instead of 16.
    doviks: () => ({
      imageLargeCard: { height: 188 },
      title: { fontSize: 22, lineHeight: 26 },
    }),
  },
);

/**
 * The background of a dish's picture. In the smoothie brand it is a pale tint of the first ingredient whose colour is
 * known; the grill brand has fixed colours.
 */
export const dishTint = (
  theme: Theme,
  { ingredients, desc, name }: Pick<MenuProduct, 'ingredients' | 'desc' | 'name'>,
) => {
  // The grill brand's behindDishes holds other colours in an order that has nothing to do with
  // ingredients, so the names below would not fit them. Callers must cope with undefined.
  if (checkAppBrandName('doviks')) return undefined;
  // The order must be the one of behindDishes in smoothies. It is a plain list of strings there,
  // so the compiler does not notice when two are swapped.
  const [amber, green, pink, peach] = look(theme).behindDishes;
  // At most one of the three groups is set, and without a match the empty array leaves all of them
  // undefined. The word that comes first in the text decides, and the ingredients stand first:
  // 'Mango, strawberry' is amber, although the pattern lists berries before mangoes.
  const [, isPink, isGreen, isAmber] = COLOURED.exec(`${ingredients} ${desc} ${name}`.toLowerCase()) ?? [];
  // For 'Spinach, banana' the match is 'spinach', so isGreen is set and the tint is '#E3F1EA'. A
  // dish without a known word gets peach.
  return { backgroundColor: isPink ? pink : isGreen ? green : isAmber ? amber : peach };
};

/**
 * The groups stand for pink, green and amber, in the order in which dishTint unpacks them; a new
 * group has to be added there too. The fragments also match inside words, so 'berr' finds both
 * 'strawberry' and 'blueberries'. 'watermelon' is pink despite 'melon' in the green group, because
 * its match starts earlier in the text. The pattern is in lower case, so the text must be as well.
 * Without the g flag, exec starts at the beginning of the text on every call.
 */
const COLOURED =
  /(berr|cherr|plum|watermelon|beetroot)|(spinach|kale|kiwi|avocado|melon|matcha|pear|green|cucumber)|(orange|mango|pineapple|banana|lemon|ginger)/;

/** The round button that adds a dish to the cart. */
export const addIconStyles = sheet((theme) => {
  // The card colour is white, on which highlight is readable, so the ring stands out in both
  // brands.
  const { highlight, card } = look(theme);
  return {
    disc: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      borderWidth: 2,
      borderColor: highlight,
      backgroundColor: card,
    },
  };
});

/** A dish as a row: its name and price beside a small picture. */
export const qelMenuCard = sheet((theme) => {
  // The picture's 92 and twice 12 of padding make 116, so the minHeight of 108 only counts for a
  // row without a picture.
  const { card, ink, heading, cardCorner } = look(theme);
  return {
    container: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 108,
      padding: 12,
      borderRadius: cardCorner,
      backgroundColor: card,
    },
    pressed,
    menuCardInfoContainer: { flex: 1 },
    menuCardTitle: { ...heading, fontSize: 18, lineHeight: 22, color: ink },
    price: { ...price(theme), marginTop: 4 },
    menuCardSubtitle: note(theme),
    menuCardImage: { width: 92, height: 92 },
    textureContainer: { position: 'absolute', top: 0, left: -1 },
    unavailableCard: unavailableOverlay(theme),
  };
});

/** A category of the menu. */
export const categoryListStyles = sheet((theme) => {
  // The text takes the width that the picture's 132 leaves, and wraps there. rewardText2 holds
  // only a colour and has to be laid over rewardText.
  const { ink, line, sign, heading } = look(theme);
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      marginHorizontal: 20,
      paddingVertical: 12,
      borderBottomWidth: 1,
      borderColor: line,
    },
    pressed,
    rewardText: { ...heading, flex: 1, fontSize: 24, lineHeight: 28, color: ink },
    rewardText2: { color: sign },
    imageStyle: { width: 132, height: 100 },
  };
});

/** The menu's search field and its results. */
export const qelmenusearchstyle = sheet((theme) => {
  // The height of 48 less the border at top and bottom leaves 46, the height of textInput and
  // clear; change them together. On focus the ring is a shadow, which takes no room: a thicker
  // border would push the text aside. chosen is put into the shadow's string, so it must be a
  // colour that CSS can read.
  const { card, ink, line, highlight, chosen } = look(theme);
  // The note key further down does not hide the function of that name, so note(theme) still gives
  // the shared style and the key only swaps its colour for highlight.
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  return {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 48,
      paddingLeft: 16,
      borderWidth: 1,
      borderColor: line,
      borderRadius: 24,
      backgroundColor: card,
    },
    focused: { borderColor: chosen, boxShadow: `0 0 0 1px ${chosen}` },
    textInput: {
      flex: 1,
      // otherwise the browser gives the field a width of its own
      minWidth: 0,
      height: 46,
      padding: 0,
      fontFamily: nunitoSans,
      fontSize: 16,
      color: ink,
      // the frame shows the focus
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    clear: { width: 48, height: 46, alignItems: 'center', justifyContent: 'center' },
    pressed,

    subHeaderStyle: { ...note(theme), paddingHorizontal: 20, paddingBottom: 8 },
    contentContainer: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 74, marginHorizontal: 20 },
    seperatorView: { height: 1, marginHorizontal: 20, backgroundColor: line },
    imageStyle: { width: 50, height: 50, borderRadius: 25 },
    textContentWrapper: { flex: 1, gap: 2 },
    textPartition: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 21, color: ink },
    note: { ...note(theme), color: highlight },
    marks: { flexDirection: 'row', gap: 4 },

    allergnesButton: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 48,
      marginHorizontal: 20,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: line,
    },
    showAllergensText: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
  };
});

export const greatestHitsStyles = sheet((theme) => {
  // Only the heading depends on the brand; the band's colours are constants. The height is fixed
  // and the band clips, so three lines of 46 fit into 148 and a fourth would be cut off.
  const { heading } = look(theme);
  return {
    band: {
      height: 148,
      marginBottom: 20,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colorConstants.footerBgColor,
    },
    texture: { position: 'absolute', bottom: 0, left: 0 },
    lettering: {
      ...heading,
      fontSize: 40,
      lineHeight: 46,
      color: colorConstants.primaryBorderEnabled,
      textAlign: 'center',
    },
  };
});

/** The tabs of a category. */
export const qelmenusubcategorystyle = sheet((theme) => {
  // strip must not grow, or it would take height from the list below it, while tabs grows to fill
  // at least the strip's width. The underline lies over the bottom of the tab and takes no room,
  // so colouring it does not move the title.
  const { ink, subtle, main, heading, line } = look(theme);
  return {
    strip: { flexGrow: 0, marginBottom: 12, borderBottomWidth: 1, borderColor: line },
    tabs: { flexGrow: 1, gap: 24, paddingHorizontal: 20 },
    tab: { minHeight: 44, justifyContent: 'center' },
    tabTitle: { ...heading, fontSize: 18, lineHeight: 22, color: subtle },
    tabTitleChosen: { color: ink },
    underline: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 4, borderRadius: 2 },
    underlineChosen: { backgroundColor: main },
  };
});

/** The promotion at the top of the menu. */
export const qelmenupromotion = sheet(
  (theme) => {
    // The banner clips the picture to its rounded corners. Its minHeight equals the height of
    // banner in menuShimmerStyles; keep the two alike, so that the page does not jump once the
    // promotion has loaded.
    const { cardCorner, heading } = look(theme);
    const { nunitoSans } = theme.fonts.brandFonts;
    return {
      bannerContainer: {
        marginTop: 8,
        marginHorizontal: 20,
        marginBottom: 8,
        minHeight: 166,
        overflow: 'hidden',
        borderRadius: cardCorner,
      },
      picture: { ...fill, width: '100%', height: '100%', borderRadius: 0, backgroundColor: 'transparent' },
      overlay: fill,
      content: { flex: 1, justifyContent: 'center', alignItems: 'flex-start', gap: 8, width: '68%', padding: 16 },
      titleText: { ...heading, fontSize: 24, lineHeight: 28 },
      text: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 19 },
      buttonContainer: { minHeight: 44, paddingHorizontal: 20 },
    };
  },
  {
    // the badge's usual colour is that of the background
    doviks: () => ({ content: { width: '62%' }, badge: { backgroundColor: colorConstants.primaryBorderEnabled } }),
    // Here the picture stands beside the text: 38% and 62% fill the banner. Its left edge has to
    // be released, because with left, right and a width all set, the left edge would win and the
    // picture would lie under the text.
    pomelin: () => ({ picture: { left: undefined, width: '38%' }, content: { width: '62%', paddingRight: 8 } }),
  },
);

/** A promotion's colours. On a picture its texts are always light. */
export const heroColours = ({ colors }: Theme, variant?: ColourVariant) => {
  const { white, neutrals, brandBackground } = colors;
  // These four are the theme's brand backgrounds, not the entries of the same names in
  // colorConstants.
  const { primary, secondary, tertiary, quaternary } = brandBackground;
  const dark = neutrals.offBlack;
  // The ground is dark, so the white texts stay readable while the picture is still loading.
  const onPicture = { ground: colorConstants.offblack, titleText: white, text: white, button: white, onButton: dark };
  const variants = {
    primary: { ground: primary, titleText: secondary, text: dark, button: secondary, onButton: white },
    secondary: { ground: secondary, titleText: white, text: white, button: primary, onButton: dark },
    tertiary: { ground: tertiary, titleText: white, text: dark, button: white, onButton: dark },
    quaternary: { ground: quaternary, titleText: white, text: white, button: primary, onButton: dark },
  };
  // No variant means that the texts lie on a picture. For 'primary' the ground is primary, the
  // title and button are secondary, and the button's text is white.
  return variant ? variants[variant] : onPicture;
};

/**
 * The smaller size comes after the spread, or note's 13 and 18 would win. flex lets the text wrap
 * beside the icon.
 */
export const qelinformationproductcategory = sheet((theme) => ({
  informationProductCategoryView: { flexDirection: 'row', gap: 6, paddingHorizontal: 20, paddingVertical: 24 },
  icon: { marginTop: 2 },
  informationProductCategoryText: { ...note(theme), flex: 1, fontSize: 12, lineHeight: 16 },
}));

/** A dish that was ordered before. */
export const qelMenuRecentsItemStyle = sheet((theme) => {
  // buttonStyle and titleStyle hold only sizes; the colours and the font have to come from the
  // button they are laid over.
  const { card, ink, heading, cardCorner } = look(theme);
  return {
    list: { paddingTop: 12, paddingBottom: 24 },
    container: { paddingHorizontal: 20, paddingBottom: 12 },
    dateOrderText: { ...heading, paddingBottom: 8, fontSize: 18, lineHeight: 24, color: ink },
    mainContainer: { padding: 12, borderRadius: cardCorner, backgroundColor: card },
    foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, marginTop: 8 },
    calorieView: note(theme),
    buttonStyle: { minHeight: 44, paddingHorizontal: 16 },
    titleStyle: { fontSize: 16, lineHeight: 20 },
  };
});

/**
 * The negative margin takes 10 from each side, so the heart needs only 24 in the layout, and its
 * press area reaches over its neighbours.
 */
export const heartStyles = sheet((theme) => ({
  // larger than the icon, so that it is easy to press
  heart: { width: 44, height: 44, margin: -10, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: look(theme).line,
    backgroundColor: look(theme).card,
  },
  off: { opacity: 0.5 },
  pressed,
}));

/**
 * field repeats the height and radius of the search field, so the real one can take its place
 * without a shift.
 */
export const menuShimmerStyles = sheet((theme) => ({
  picture: { borderRadius: look(theme).pictureCorner },
  field: { height: 48, borderRadius: 24 },
  banner: { height: 166 },
  title: { width: '70%', height: 24 },
  name: { width: '80%', height: 18 },
  price: { width: '40%', height: 14, marginTop: 10 },
  dish: { height: 128, marginHorizontal: 20, marginBottom: 12, borderRadius: look(theme).cardCorner },
}));
