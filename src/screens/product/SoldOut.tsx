import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';

/**
 * Replaces the options of a sold-out product. In a sheet there is no button to the menu, because the sheet must close
 * first.
 */
export const SoldOut = ({ inSheet = false }) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.soldOut}>
      <QELText style={styles.soldOutText}>{t('accessiblityLabel.productUnavailable')}</QELText>
      {!inSheet && <QELButton kind="second" title={t('home.exploreMenu')} onPress={() => navigateToTab('menu')} />}
    </View>
  );
};
