/*
 * Draws the facts of one choice as a fragment, so the parent decides on the layout around the
 * picture and the text column. It holds no state and handles no presses. Two conditions act
 * independently: `isDisabled` restyles the name and calories, while an unavailable choice gets a
 * restyled picture and a badge.
 */
import { View } from 'react-native';
import { Picture } from '@/components/Picture';
import { QELPdpBadge } from '@/components/QELPdpBadge';
import { QELText } from '@/components/QELText';
import { t } from '@/i18n/translate';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Allergen } from '@/types/customer';
import type { Modifier } from '@/types/product';
import { formatCalories } from '@/utils/calories';
import { tID } from '@/utils/testId';

interface Props {
  choice: Modifier;
  /**
   * Already filtered by the caller; an empty list leaves out the whole icon container.
   */
  avoidedAllergens: readonly Allergen[];
  hasPicture: boolean;
  isDisabled: boolean;
  /**
   * Without these, the calories fall back to a shared ID, but the badge gets none.
   */
  testIDs?: { calories: string; badge: string };
}

/** The picture, name, price and calories of a choice. */
export const ChoiceFacts = ({ choice, avoidedAllergens, hasPicture, isDisabled, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  // `||` also passes over 0: with 0 in `nutrition` and 250 on the choice, 250 is formatted.
  const calories = formatCalories(choice.nutrition.calories || choice.calories);
  // `!!calories` turns an empty result into false, because React Native cannot render a bare
  // string or number outside a text element.
  return (
    <>
      {hasPicture && (
        <Picture
          uri={choice.images[0]?.url}
          style={[styles.ingredientImage, !choice.isAvailable && styles.disabledIngredientImage]}
        />
      )}
      <View style={styles.ingredientTextContainer}>
        <QELText
          numberOfLines={2}
          style={[styles.ingredientTitle, isDisabled && styles.ingredientTitleDisabled]}
          testID={tID('PDPModifierSectionProps/itemName')}
        >
          {choice.name}
        </QELText>
        {!!calories && (
          <QELText
            style={[styles.caloriesText, isDisabled && styles.ingredientTitleDisabled]}
            testID={testIDs?.calories ?? tID('qelpdpmodifiersection/calories')}
          >
            {calories}
          </QELText>
        )}
        {avoidedAllergens.length > 0 && (
          <View style={styles.imageContainer}>
            {avoidedAllergens.map(({ id, icon }) => (
              <Picture key={id} uri={icon} style={styles.allergenImage} />
            ))}
          </View>
        )}
        {!choice.isAvailable && <QELPdpBadge text={t('productDetail.unavailable')} testID={testIDs?.badge} />}
      </View>
    </>
  );
};
