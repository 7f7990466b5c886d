/*
 * Draws the translated "closed" label in the themed style of the search results; it checks no
 * opening hours, so the caller must render it only for a restaurant that is closed.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';

/** Marks a restaurant that is closed now. */
export const ClosedBadge = ({ testID }: { testID: string }) => {
  const { theme } = useTheme();
  const styles = qelsearchitemstyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.closedButtonView}>
      <QELText style={styles.closedText} testID={testID}>
        {t('listItem.closed')}
      </QELText>
    </View>
  );
};
