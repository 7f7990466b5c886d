/*
 * Renders a titled list of the texts it is given, one label each, in the order of the array. A
 * text serves as React key, test ID and visible label at once, so the texts have to be distinct;
 * an empty array leaves the title alone.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { qelcheckoutstyle } from '@/styles/checkout';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The utensils of the order. */
export const QELIncludedWithOrder = ({ content }: { content: readonly string[] }) => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('qelincludedwithorder/title')}>
        {t('checkout.includedWithYourOrder')}
      </QELText>
      <View style={styles.labels}>
        {content.map((text) => (
          <QELText key={text} style={styles.label} testID={tID(`qelincludedwithorder/${text}`)}>
            {text}
          </QELText>
        ))}
      </View>
    </View>
  );
};
