/*
 * Shows an info icon beside a fixed, translated sentence. The test id goes to the text, not to the
 * box around it.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { disclaimerStyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { QELText } from './QELText';

/** Says that menu and prices depend on the restaurant and the handoff. */
export const Disclaimer = ({ testID }: { testID?: string }) => {
  const { theme } = useTheme();
  const styles = disclaimerStyles(theme);
  // The key is spelled `disclimer`; renaming it here alone would lose the translation.
  const { t } = useTranslation();
  return (
    <View style={styles.disclaimer}>
      <Icon name="info-icon" width={18} height={18} fill={look(theme).subtle} />
      <QELText style={styles.disclaimerText} testID={testID}>
        {t('confirmOrderModal.disclimer')}
      </QELText>
    </View>
  );
};
