/*
 * Builds the styles for a dish's page: its header and sold-out state, the sizes, the groups of
 * options, the nutrition facts, the allergens and the shapes shown while it loads. Groups take
 * their colours and corners from look, and states such as chosen, disabled or inset are small
 * styles to be laid over a full one. Only the page itself has overrides by brand.
 */
import { colorConstants } from '@/theme/palettes';
import type { Theme } from '@/theme/theme';
import { look, pressed } from './look';
import { sheet } from './sheet';

/**
 * The quiet text of this page. Its line height of 19 stays when only the size is replaced, as in
 * chipText, which is 13 on 19.
 */
const note = (theme: Theme) => ({
  fontFamily: theme.fonts.brandFonts.nunitoSans,
  fontSize: 14,
  lineHeight: 19,
  color: look(theme).subtle,
});

/** A dish's page with its header and footer. */
export const qelproductdetail = sheet(
  (theme) => {
    const { page, ink, line, heading, cardCorner, pictureCorner } = look(theme);
    const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
    // The small header turns the same container into a row, so its gap of 16 then separates
    // picture and texts. The small styles must come after the normal ones: smallPicture replaces
    // the height of 200 with 112, and smallTitle replaces the size of the title. The chips' title
    // is 100% wide, so in the wrapping row it takes a line of its own and the chips start below
    // it. A chip is 19 + 6 + 2 = 27 high, so a corner of 14 makes its ends fully round, and a
    // brand with a smaller cardCorner keeps its own.
    return {
      mainContainer: { flex: 1, backgroundColor: page },
      scroller: { flex: 1 },
      content: { paddingBottom: 24 },

      headerContainer: { paddingHorizontal: 20, gap: 16 },
      headerTexts: { gap: 8 },
      smallHeader: { flexDirection: 'row' },
      smallPicture: { width: 116, height: 112 },
      smallTexts: { flex: 1, gap: 4 },
      smallTitle: { fontSize: 26, lineHeight: 32 },
      picture: { height: 200, borderRadius: pictureCorner },
      productTitle: { ...heading, fontSize: 32, lineHeight: 39, color: ink },
      primaryText: { ...note(theme), fontSize: 16, lineHeight: 22 },
      descriptionText: { fontFamily: nunitoSans, fontSize: 15, lineHeight: 21, color: ink },
      ingredientHeader: { ...heading, fontSize: 18, lineHeight: 23, color: ink },
      chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
      chipsTitle: { width: '100%', fontFamily: nunitoSansBold, fontSize: 15, lineHeight: 20, color: ink },
      chip: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 6,
        paddingHorizontal: 10,
        paddingVertical: 3,
        borderWidth: 1,
        borderColor: line,
        borderRadius: Math.min(cardCorner, 14),
      },
      chipText: { ...note(theme), fontSize: 13 },

      soldOut: { gap: 16, marginTop: 24, paddingHorizontal: 20 },
      soldOutText: { ...theme.text.body1, color: look(theme).subtle },

      links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 32, marginTop: 20 },
      link: { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', gap: 4, minHeight: 44 },
      pressed,
      nutritionalText: { fontFamily: nunitoSansBold, fontSize: 15, lineHeight: 20, color: ink },
      disclaimerContainer: { justifyContent: 'center', marginTop: 8 },
    };
  },
  {
    // Larger letters on a slightly tighter line than the base, 34 on 38 instead of 32 on 39. The
    // small title sets both values itself, so it stays at 26 on 32 when applied last.
    doviks: () => ({ productTitle: { fontSize: 34, lineHeight: 38 } }),
    pomelin: () => ({ picture: { borderRadius: 24 }, descriptionText: { textTransform: 'lowercase' } }),
  },
);

/** The sizes of a smoothie. */
export const qelselectsizesstyles = sheet((theme) => {
  const { chosen, onChosen, card, heading } = look(theme);
  // The border and the texts have the chosen colour from the start, on a card background. Choosing
  // a size fills the background with that colour, so the texts must change to onChosen at the same
  // time or they would vanish into it. The border is there in both states, so the button keeps its
  // 68 points and nothing moves.
  return {
    container: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginVertical: 8 },
    buttonStyleContainer: {
      width: 68,
      height: 68,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderColor: chosen,
      borderRadius: 16,
      backgroundColor: card,
    },
    filledMainContainer: { backgroundColor: chosen },
    disabledSizes: { opacity: 0.5 },
    textContainer: { ...heading, textTransform: 'uppercase', fontSize: 22, lineHeight: 26, color: chosen },
    calories: { fontFamily: theme.fonts.brandFonts.nunitoSansBold, fontSize: 12, lineHeight: 16, color: chosen },
    filledTextContainer: { color: onChosen },
  };
});

/** A group of options. */
export const qelPDPModifierSectionStyle = sheet((theme) => {
  const { ink, subtle, line, card, error, heading, onInactive, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold, nunitoSansSemiBold } = theme.fonts.brandFonts;
  // An inset group must clear the container's side margins first: marginHorizontal 0 removes the
  // 20 on the right, and the more specific marginLeft then sets 36 on the left. The title takes
  // the free width, which pushes the required mark to the right. That mark is 16 + 8 = 24 high, so
  // with a cardCorner of 12 or more its ends are fully round. The disabled styles change only the
  // opacity of the picture and the colour of the title, so a row keeps its height when an option
  // cannot be chosen.
  return {
    container: { marginTop: 24, marginHorizontal: 20 },
    /** A group that belongs to an option. */
    inset: { marginTop: 0, marginHorizontal: 0, marginLeft: 36, marginBottom: 8 },
    styleAccordian: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
    proteinText1: { ...heading, flex: 1, fontSize: 20, lineHeight: 24, color: ink },
    insetTitle: { fontSize: 16, lineHeight: 20 },
    subText: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 19, color: subtle },
    requiredText: {
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: Math.min(cardCorner, 14),
      backgroundColor: theme.colors.brand.warningbackground,
      fontFamily: nunitoSansBold,
      fontSize: 12,
      lineHeight: 16,
      color: colorConstants.dealCardBtn,
    },
    errorTextStyle: { fontFamily: nunitoSansSemiBold, fontSize: 14, lineHeight: 20, color: error, marginBottom: 4 },

    ingredientContainer: { minHeight: 60, paddingVertical: 8, borderBottomWidth: 1, borderColor: line },
    ingredientImage: { width: 40, height: 40, borderRadius: 20, backgroundColor: card },
    disabledIngredientImage: { opacity: 0.4 },
    ingredientTextContainer: { flex: 1 },
    ingredientTitle: { fontFamily: nunitoSansSemiBold, fontSize: 16, lineHeight: 21, color: ink },
    ingredientTitleDisabled: { color: onInactive },
    caloriesText: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle },
    imageContainer: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 4 },
    allergenImage: { width: 24, height: 24, borderRadius: 12, backgroundColor: theme.colors.brand.warningbackground },
    price: { fontFamily: nunitoSans, fontSize: 15, lineHeight: 20, color: subtle },

    comboIngredientContainer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    clear: { alignSelf: 'flex-end' },

    secondProteinContainer: { marginTop: 16, marginHorizontal: 20 },
  };
});

/** The nutrition facts of a product. */
export const qelNutritionModel = sheet((theme) => {
  const { ink, subtle, heading } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  // Aligning on the baseline keeps names and values of different sizes on one line of writing, for
  // example calories at 24 beside text at 15.
  const row = { flexDirection: 'row', alignItems: 'baseline', gap: 6 } as const;
  // The dotted line has no height of its own, only a bottom border, and takes the width left
  // between a name and its value. Where a row has no such line, end pushes the value to the right
  // with its automatic margin. The bold style holds only the font, so it has to be combined with
  // text.
  return {
    tacos: { alignSelf: 'stretch', marginBottom: 8 },
    row: { ...row, alignSelf: 'stretch', paddingVertical: 6 },
    subRow: { paddingLeft: 20 },
    rule: { alignSelf: 'stretch', height: 2, marginVertical: 4, backgroundColor: ink },
    text: { fontFamily: nunitoSans, fontSize: 15, lineHeight: 20, color: ink },
    bold: { fontFamily: nunitoSansBold },
    end: { marginLeft: 'auto' },
    daily: { alignSelf: 'flex-end' },
    caloriesText: { ...heading, fontSize: 24, lineHeight: 30, color: ink },
    dotStyle: { flex: 1, height: 0, borderBottomWidth: 1, borderStyle: 'dotted', borderColor: subtle },
    footnote: { fontFamily: nunitoSans, fontSize: 13, lineHeight: 18, color: subtle, marginTop: 8 },
  };
});

/** The allergens that the guest avoids and the dish contains. */
export const allergenStyles = sheet((theme) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 44 },
  pressed,
  list: { alignSelf: 'stretch', marginTop: 8 },
  titleText: {
    fontFamily: theme.fonts.brandFonts.nunitoSansBold,
    fontSize: 15,
    lineHeight: 20,
    color: look(theme).ink,
  },
  mark: { width: 28, height: 28, borderRadius: 14, backgroundColor: theme.colors.brand.warningbackground },
}));

/**
 * Sizes for the grey shapes follow the page, so that little moves when the dish arrives: 42 is two
 * description lines of 21, and the title's 24 with 24 above it matches the title line and top
 * margin of an option group. A change to those styles should be repeated here. No theme is needed,
 * as there are no colours.
 */
export const productShimmerStyles = sheet(() => ({
  name: { width: '70%', height: 36 },
  price: { width: '40%', height: 20 },
  text: { height: 42 },
  title: { width: '45%', height: 24, marginTop: 24, marginBottom: 4 },
  option: { height: 44, marginVertical: 4 },
}));
