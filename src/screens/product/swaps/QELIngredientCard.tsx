/*
 * Draws one ingredient row that can be pressed, showing the replacement in place of the ingredient
 * once there is one. It holds no swap state: the parent passes both modifiers and handles the
 * press. The spoken label is put together from the same name, replacement text and allergen titles
 * that the row shows.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { AllergenIcons } from '@/components/menu/AllergenIcons';
import { Picture } from '@/components/Picture';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelingredientcardstyle } from '@/styles/swaps';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { tID } from '@/utils/testId';
import { useAvoidedAllergens } from '../useAvoidedAllergens';

interface Props {
  ingredient: Modifier;
  /** Its replacement. */
  substitute?: Modifier;
  onPress: () => void;
}

/** An ingredient or its replacement; a press shows the alternatives. */
export const QELIngredientCard = ({ ingredient, substitute, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = qelingredientcardstyle(theme);
  const { t } = useTranslation();
  // Name, picture and allergens come from the same modifier, so the allergen marks fit what the
  // guest will get and not what was taken out.
  const { name, images, allergens } = substitute ?? ingredient;
  const avoidedAllergens = useAvoidedAllergens(allergens);
  // Stays undefined without a substitute, which hides the second text and drops it from the spoken
  // label. The translation is joined on directly, so any space between the two has to be part of
  // it.
  const replacedText = substitute && ingredient.name + t('productDetail.wasReplaced');
  return (
    <Pressable
      role="button"
      aria-label={[name, replacedText, ...avoidedAllergens.map(({ title }) => title)].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={tID('qelcarddetail/card-view')}
    >
      <Picture uri={images[0]?.url} style={styles.picture} />
      <View style={styles.texts}>
        <QELText style={styles.title} testID={tID('qelcarddetail/title')}>
          {name}
        </QELText>
        {replacedText && <QELText style={styles.replaced}>{replacedText}</QELText>}
        <AllergenIcons allergens={avoidedAllergens} style={styles.marks} />
      </View>
      <Icon
        name="chevron-right"
        width={24}
        height={24}
        fill={look(theme).highlight}
        testID={tID('qelcarddetail/chevron-right')}
      />
    </Pressable>
  );
};
