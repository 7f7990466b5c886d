/*
 * Renders a translated text in a themed frame; it keeps no state and does not look at opening
 * hours, so the caller decides when it appears and names its test ID.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from '../QELText';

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
