/*
 * Draws a titled row of chips, one for each word, in the same styles and under the same test id
 * for every chip. A word is shown exactly as given; lower case is used only to pick the icon, so
 * "Plant-Based" gets `eco` and "Vegan" gets `stop`.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { brandNames } from '@/config/appConstants';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';

/** Labels such as "vegan" and "gluten free". Only the smoothie brand shows them. */
export const DietaryWords = ({ words = [] }: { words?: readonly string[] }) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  // An omitted `words` becomes an empty list by its default, so both end here; the hooks above
  // have run by then, as React requires.
  if (words.length === 0 || !checkAppBrandName(brandNames.pomelin)) return null;
  return (
    <View style={styles.chips}>
      <QELText style={styles.chipsTitle}>{`${t('dietary.dietaryLifestyleHighlights')}:`}</QELText>
      {words.map((word) => (
        <View key={word} style={styles.chip} testID={tID('pdp/dietary')}>
          <Icon name={word.toLowerCase().includes('plant') ? 'eco' : 'stop'} />
          <QELText style={styles.chipText}>{word}</QELText>
        </View>
      ))}
    </View>
  );
};
