/*
 * Lists search results below a heading and marks the ones that contain allergens the customer
 * avoids. The list reads those allergens from the store once and gives them to each row, along
 * with the full product looked up by the result's id. A row combines both: the result supplies
 * name, pictures, allergens and availability, the product adds the tint and whether allergens can
 * be substituted.
 */
import { FlashList } from '@shopify/flash-list';
import { memo } from 'react';
import { Keyboard, Pressable, View } from 'react-native';
import { AllergenIcons } from '@/components/menu/AllergenIcons';
import { Picture } from '@/components/Picture';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { thumbnailOf } from '@/store/menu/products';
import type { LoadedMenu } from '@/store/menu/slice';
import { dishTint, qelmenusearchstyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { Allergen } from '@/types/customer';
import type { MenuProduct, MenuSearchResult } from '@/types/menu';
import { allergenIntersect } from '@/utils/allergens';
import { tID } from '@/utils/testId';

interface Props {
  /** The products of the menu. */
  products: LoadedMenu['products'];
  /**
   * The product ids must be unique, because they are the keys of the list.
   */
  results: readonly MenuSearchResult[];
  /** How many there are. */
  heading: string;
  /**
   * Receives the search result and not the product, which may be missing from the menu.
   */
  onOpen: (result: MenuSearchResult) => void;
}

/** The results of a search. */
export const QELMenuSearchList = ({ products, results, heading, onOpen }: Props) => {
  const { theme } = useTheme();
  const styles = qelmenusearchstyle(theme);
  const avoidedAllergens = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  return (
    <>
      <QELText style={styles.subHeaderStyle} testID={tID('qelmenusearchlist/total-count-view')}>
        {heading}
      </QELText>
      <FlashList
        data={results}
        keyExtractor={({ productId }) => productId}
        renderItem={({ item }) => (
          <Result
            result={item}
            product={products[item.productId]?.product}
            avoidedAllergens={avoidedAllergens}
            onOpen={onOpen}
          />
        )}
        ItemSeparatorComponent={() => <View style={styles.seperatorView} />}
        onScrollBeginDrag={Keyboard.dismiss}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        testID={tID('qelmenusearchlist/menu-card-list')}
      />
    </>
  );
};

interface ResultProps extends Pick<Props, 'onOpen'> {
  result: MenuSearchResult;
  /**
   * Undefined if the menu has no entry for the result. The row still works, but without a tint and
   * without the note on substitutions.
   */
  product?: MenuProduct;
  avoidedAllergens: readonly Allergen[];
}

/**
 * With memo a row is skipped only if all four props are identical to the last ones, so a new
 * onOpen function renders the rows again.
 */
const Result = memo(({ result, product, avoidedAllergens, onOpen }: ResultProps) => {
  const { theme } = useTheme();
  const styles = qelmenusearchstyle(theme);
  const { t } = useTranslation();
  const { name, images, allergens, availability } = result;
  // These are used for the icons as well as the spoken label, so a screen reader names the same
  // allergens that are drawn.
  const foundAllergens = allergenIntersect(avoidedAllergens, allergens);
  // Needs an avoided allergen in the dish, an available dish and a known product whose allergens
  // can all be substituted.
  const canBeReplaced = foundAllergens.length > 0 && availability && product?.allAllergensAreSubstitutable;
  // At most one note remains, since a substitution requires availability. For an unavailable dish
  // with one avoided allergen, canBeReplaced is false and only the unavailable note is left after
  // the filter.
  const notes = [
    !availability && t('productDetail.unavailable'),
    canBeReplaced && t('productDetail.substitutionsAvailable'),
  ].filter(Boolean);
  return (
    <Pressable
      role="button"
      aria-label={[name, ...foundAllergens.map(({ title }) => title), ...notes].join(', ')}
      onPress={() => onOpen(result)}
      style={({ pressed }) => [styles.contentContainer, pressed && styles.pressed]}
      testID={tID(`qelmenusearchlist/item/${name}`)}
    >
      <Picture uri={thumbnailOf(images)} isDish style={[styles.imageStyle, product && dishTint(theme, product)]} />
      <View style={styles.textContentWrapper}>
        <QELText style={styles.textPartition} testID={tID('qelmenusearchlist/title')}>
          {name}
        </QELText>
        <AllergenIcons allergens={foundAllergens} style={styles.marks} />
        {notes.length > 0 && <QELText style={styles.note}>{notes.join(', ')}</QELText>}
      </View>
    </Pressable>
  );
});
