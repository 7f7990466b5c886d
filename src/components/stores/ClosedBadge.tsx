import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from '../QELText';

/** Beside the name of a restaurant that is not open now. */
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
