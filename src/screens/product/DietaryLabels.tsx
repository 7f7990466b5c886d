/*
 * Draws a titled row of chips, one for each label. The text alone picks the icon: `eco` if it
 * contains "plant" in any letter case, otherwise `stop`. It is also the React key, so the labels
 * of one product must be distinct.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** Labels such as "vegan" and "gluten free". Only the smoothie brand shows them. */
export const DietaryLabels = ({ labels = [] }: { labels?: readonly string[] }) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  // This return has to stay below the hooks, which React must see in the same order on every
  // render. Without labels the title is left out too.
  if (labels.length === 0 || !checkAppBrandName('pomelin')) return null;
  return (
    <View style={styles.chips}>
      <QELText style={styles.chipsTitle}>{`${t('dietary.dietaryLifestyleHighlights')}:`}</QELText>
      {labels.map((label) => (
        <View key={label} style={styles.chip} testID={tID('pdp/dietary')}>
          <Icon name={label.toLowerCase().includes('plant') ? 'eco' : 'stop'} />
          <QELText style={styles.chipText}>{label}</QELText>
        </View>
      ))}
    </View>
  );
};
