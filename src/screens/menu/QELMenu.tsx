import { StyleSheet, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { useTheme } from '@/theme/ThemeProvider';

/** Its title, for now. */
export const QELMenu = () => {
  const { t } = useTranslation();
  const { theme } = useTheme();
  return (
    <View style={styles.page}>
      <QELText style={theme.text.headLine2_bold} accessibilityRole="header">
        {t('bottomNavigationMenus.menu')}
      </QELText>
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, paddingHorizontal: 20, paddingTop: 48 } });
